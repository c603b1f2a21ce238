/*
 * Draws the screen on which the code from the SMS is typed, and keeps no state of its own. Number,
 * code, error flag and countdown come in as props, and typing or pressing goes back out through
 * the three callbacks. Whether a code is complete, when it is checked and when another may be
 * asked for is left to the caller; here the props only choose what is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber, unbroken } from '@/components/text/textFormatters';
import { CancelAuthPopup } from '../popups/CancelAuthPopup';
import { PasswordRecoveryPopup } from '../popups/PasswordRecoveryPopup';
import type { CodeType } from '../routes';
import { AutoinputSMS } from './AutoinputSMS';

interface ConfirmationCodeComponentProps {
  phoneNumber: string;
  SMSCode: string;
  onSMSCodeChange: (code: string) => void;
  isSMSCodeError: boolean;
  /**
   * Can be called with an empty or incomplete code, since the button is not disabled here.
   */
  onContinueButtonPress: () => void;
  /** The wait is over, and another code may be asked for. */
  showSendAgain: boolean;
  /**
   * Can be called only while showSendAgain is true, as the button is not drawn otherwise.
   */
  onGetCodeButtonPress: () => void;
  /** How long that still takes. */
  seconds: number;
  screenType: CodeType;
  testID?: string;
}

export function ConfirmationCodeComponent({
  phoneNumber,
  SMSCode,
  onSMSCodeChange,
  isSMSCodeError,
  onContinueButtonPress,
  showSendAgain,
  onGetCodeButtonPress,
  seconds,
  screenType,
  testID,
}: ConfirmationCodeComponentProps) {
  // Popup and popup name are chosen together and spread into ScreenWrapper as a pair, so a change
  // to one has to be matched in the other. RECOVERY gets PasswordRecoveryPopup, any other type
  // CancelAuthPopup.
  const breakingOff =
    screenType === 'RECOVERY'
      ? {
          closingPopup: <PasswordRecoveryPopup testID={testId(testID, 'PasswordRecoveryPopup')} />,
          closingPopupName: POPUP_NAMES.RECOVERY_PASSWORD,
        }
      : {
          closingPopup: <CancelAuthPopup testID={testId(testID, 'CancelAuthPopup')} />,
          closingPopupName: POPUP_NAMES.CANCEL_AUTHORIZATION,
        };

  // The seconds are drawn only while showSendAgain is false. A value below zero, which countDown
  // gives once the wait is over, stays hidden as long as the caller switches the flag at that
  // moment.
  return (
    <ScreenWrapper
      {...breakingOff}
      disableTouchable
      headerTitle="Вход"
      hideBackButton
      mainTitle="Введи код подтверждения"
      testID={testID}
    >
      <FormPage
        foot={
          <>
            <ButtonOneTap
              onPress={onContinueButtonPress}
              testID={testId(testID, 'ContinueButton')}
              title="Далее"
            />
            <View style={styles.sendAgain}>
              {showSendAgain ? (
                <ButtonOneTap
                  onPress={onGetCodeButtonPress}
                  testID={testId(testID, 'GetCodeButton')}
                  title="Получить новый код"
                  type="secondary"
                />
              ) : (
                <TextStyled style={styles.countdown} testID={testId(testID, 'Countdown')}>
                  {`Новый код можно получить через ${seconds} сек.`}
                </TextStyled>
              )}
            </View>
          </>
        }
      >
        <TextStyled style={styles.centered} testID={testId(testID, 'PhoneNumber')}>
          {`Код отправлен на номер ${unbroken(formatToPhoneNumber(phoneNumber))}`}
        </TextStyled>
        <AutoinputSMS
          isError={isSMSCodeError}
          onChangeText={onSMSCodeChange}
          testID={testId(testID, 'AutoinputSMS')}
          value={SMSCode}
        />
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  // The button takes the place of the countdown, and nothing moves.
  sendAgain: { minHeight: 63, justifyContent: 'center' },
  countdown: { marginBottom: 15, textAlign: 'center' },
});
