/*
 * Draws the SMS step from props alone: the code field, the verdict above it, the countdown below
 * it and the button for another code at the foot. Typing and presses go up through the two
 * callbacks, and what they change comes back as new props. It holds no state, so the text in the
 * field is whatever `code` says.
 */
import { StyleSheet, View } from 'react-native';
import { ERROR_OCCURED } from '@/api/requestParts';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { TextInputDynamic } from '@/components/fields/TextInputDynamic';
import { FormPage } from '@/components/page/FormPage';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { StepFrame } from '../frame/StepFrame';
import { getWaitTimeText } from './waitTime';

const ID = 'SmsScreen';

interface SmsScreenComponentProps {
  code: string;
  /**
   * True while a request for a code runs and while seconds of the wait remain.
   */
  isSendCodeDisabled: boolean;
  /** The request for a code was refused. */
  isCodeError: boolean;
  /**
   * Whole seconds left. At 0 the message goes away.
   */
  waitingTime: number;
  /**
   * Shows the small loader in the verdict's place above the field.
   */
  isVerificationLoading: boolean;
  /**
   * Colours the field as an error and wins over `isUnchecked` in the choice of text, so only one
   * message is shown at a time.
   */
  isWrongCode: boolean;
  /** Nobody has said whether the code is right. */
  isUnchecked: boolean;
  /**
   * Gets the text of the field after each change. The mask has six places, the same number that
   * SmsScreen waits for before it checks a code.
   */
  onCodeChange: (code: string) => void;
  onSendCodePress: () => void;
}

export const SmsScreenComponent = (props: SmsScreenComponentProps) => (
  <StepFrame
    headerTitle="Подтверждение номера"
    hideBackButton
    mainTitle="Проверь номер телефона клиента"
    step={9}
    testID={ID}
  >
    <FormPage
      foot={
        <ButtonOneTap
          disabled={props.isSendCodeDisabled}
          onPress={props.onSendCodePress}
          testID={testId(ID, 'SendCode')}
          title="Запросить код повторно"
        />
      }
    >
      <View style={styles.verdict}>
        <Loader showLoader={props.isVerificationLoading} size="small" />
        {(props.isWrongCode || props.isUnchecked) && (
          <TextStyled role="alert" style={styles.wrong}>
            {props.isWrongCode ? 'Неверный код' : ERROR_OCCURED}
          </TextStyled>
        )}
      </View>
      <TextInputDynamic
        fieldTitle="Код из SMS"
        isError={props.isWrongCode}
        mask="[000000]"
        onChangeText={props.onCodeChange}
        testID={testId(ID, 'Code')}
        value={props.code}
      />
      <WaitTimeMessage isCodeError={props.isCodeError} waitingTime={props.waitingTime} />
      <TextStyled style={styles.help}>
        Для завершения операции необходимо подтверждение от клиента. Попроси абонента назвать
        SMS-код.
      </TextStyled>
    </FormPage>
  </StepFrame>
);

/**
 * Below 1 this yields `false`, which React draws as nothing. With 75 seconds left it reads 01:15,
 * and `isCodeError` only changes the words before the time.
 */
const WaitTimeMessage = ({
  isCodeError,
  waitingTime,
}: Pick<SmsScreenComponentProps, 'isCodeError' | 'waitingTime'>) =>
  waitingTime >= 1 && (
    <TextStyled style={styles.wait} testID={testId(ID, 'WaitTimeMessage')}>
      {getWaitTimeText(isCodeError, waitingTime)}
    </TextStyled>
  );

/**
 * The countdown uses digits of equal width, so the centred line does not shake as the seconds
 * change.
 */
const styles = StyleSheet.create({
  // It keeps its place, so that the field does not move under the finger.
  verdict: { minHeight: 22, marginBottom: -8 },
  wrong: { color: colors.red, textAlign: 'center' },
  wait: { fontVariant: ['tabular-nums'], textAlign: 'center' },
  help: { color: colors.gray, textAlign: 'center' },
});
