import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { withExitOnBack } from '@/app/navigation/withExitOnBack';
import { store, useAppSelector } from '@/app/store/store';
import { useSignInNavigation, useSignInParams } from '../routes';
import { ConfirmationCodeComponent } from './ConfirmationCodeComponent';
import { checkCode, sendCodeAgain } from './codeSteps';
import { useCountdown } from './countdown';

const CODE_LENGTH = 5;
/** So long a complete code is seen before it is sent by itself. */
const MOMENT = 250;

/** Proves with the code from an SMS that the phone number is the seller's own. */
export const ConfirmationCode = withExitOnBack(function ConfirmationCode() {
  const { replace } = useSignInNavigation();
  const { phoneNumber = '', sentTime = 0, type = 'ENTER' } = useSignInParams<'ConfirmationCode'>();
  const confirmation = { phoneNumber, type, replace };

  const lastRequestTime = useAppSelector(({ user }) => user.time);
  const seconds = useCountdown(sentTime, lastRequestTime);
  const [SMSCode, setSMSCode] = useState('');
  const [isSMSCodeError, setSMSCodeError] = useState(false);

  const sending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(sending.current), []);

  const submit = (code: string) => {
    clearTimeout(sending.current);
    // While one code is being checked, or another one sent, nothing else goes out.
    if (store.getState().app.isLoading) return;
    trackEvent('Auth', 'approve_verification_code');
    if (!code) {
      setSMSCodeError(true);
      return;
    }
    Keyboard.dismiss();
    checkCode(code, confirmation);
  };

  const changeCode = (code: string) => {
    clearTimeout(sending.current);
    setSMSCode(code);
    setSMSCodeError(false);
    if (isSMSCodeError || code.length < CODE_LENGTH) return;
    Keyboard.dismiss();
    sending.current = setTimeout(() => {
      // Who is just being asked whether to break off is not led on.
      if (!store.getState().app.popup) submit(code);
    }, MOMENT);
  };

  const sendAgain = async () => {
    const isSent = await sendCodeAgain(confirmation);
    // The former code is good for nothing any more.
    if (isSent) changeCode('');
  };

  return (
    <ConfirmationCodeComponent
      isSMSCodeError={isSMSCodeError}
      onContinueButtonPress={() => submit(SMSCode)}
      onGetCodeButtonPress={sendAgain}
      onSMSCodeChange={changeCode}
      phoneNumber={phoneNumber}
      SMSCode={SMSCode}
      screenType={type}
      seconds={seconds}
      showSendAgain={seconds < 0}
      testID="ConfirmationCode"
    />
  );
});
