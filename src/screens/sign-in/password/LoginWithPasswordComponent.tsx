/*
 * Lays out the password sign-in without any state of its own: the value, the error mark and the
 * handlers come in as props. Typed text goes up through `setPassword` and returns as `password`,
 * so the field shows what the parent holds. The back button is hidden, and leaving goes through
 * the closing popup, which must be confirmed.
 */
import { StyleSheet } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { PasswordInput } from '@/components/fields/PasswordInput';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { CancelAuthPopup } from '../popups/CancelAuthPopup';

interface LoginWithPasswordComponentProps {
  password: string;
  setPassword: (password: string) => void;
  /**
   * Marks the field only; the message itself is shown by the parent as a banner.
   */
  isPasswordError: boolean;
  /**
   * Called by the button and by the keyboard's "go" key, so it has to cope with a second call
   * while the first is still running.
   */
  submitPasswordHandler: () => void;
  remindPasswordHandler: () => void;
  /**
   * Runs when the popup is confirmed, not when the closing button opens it.
   */
  signOutHandler: () => void;
  /**
   * Stem for the ids of the parts: `testId` joins it with names such as 'SubmitButton'.
   */
  testID?: string;
}

export function LoginWithPasswordComponent({
  password,
  setPassword,
  isPasswordError,
  submitPasswordHandler,
  remindPasswordHandler,
  signOutHandler,
  testID,
}: LoginWithPasswordComponentProps) {
  return (
    <ScreenWrapper
      closingPopup={
        <CancelAuthPopup
          onConfirmCancelAction={signOutHandler}
          testID={testId(testID, 'CancelAuthPopup')}
        />
      }
      closingPopupName={POPUP_NAMES.CANCEL_AUTHORIZATION}
      headerTitle="Вход"
      hideBackButton
      mainTitle="Введи пароль"
      testID={testID}
    >
      <FormPage
        foot={
          <>
            <ButtonOneTap
              onPress={submitPasswordHandler}
              testID={testId(testID, 'SubmitButton')}
              title="Далее"
            />
            <ButtonOneTap
              onPress={remindPasswordHandler}
              testID={testId(testID, 'RemindButton')}
              title="Не помню пароль"
              type="secondary"
            />
          </>
        }
      >
        <TextStyled style={styles.centered} testID={testId(testID, 'Hint')}>
          Для входа в учетную запись требуется ввести постоянный пароль.
        </TextStyled>
        <PasswordInput
          autoComplete="current-password"
          autoFocus
          fieldTitle="Пароль"
          isPasswordError={isPasswordError}
          onChangeText={setPassword}
          onSubmitEditing={submitPasswordHandler}
          returnKeyType="go"
          testID={testId(testID, 'PasswordInput')}
          value={password}
        />
      </FormPage>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ centered: { textAlign: 'center' } });
