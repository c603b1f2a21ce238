/*
 * Proves the client's number by SMS: a code is requested on opening, a typed code is sent for
 * checking once it is full, and a positive verdict leads on to the visit step. The states of both
 * requests live in the order store; only the typed text and the countdown are local. The verdict
 * comes back through the store, where the effect picks it up.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useQuestionBeforeBack } from '@/app/navigation/useQuestionBeforeBack';
import { usePelorinContext, usePelorinState } from '../../store/PelorinContext';
import { useOnOpening } from '../frame/useOnOpening';
import { saveDraft } from '../order';
import { useGoOnForGood } from '../routes';
import { SmsScreenComponent } from './SmsScreenComponent';
import { useWaitTime } from './waitTime';

const CODE_LENGTH = 6;

/** The client proves by a code that the order's number is theirs. */
export function SmsScreen() {
  useQuestionBeforeBack(POPUP_NAMES.CANCEL_PELORIN_SELLING);
  const order = usePelorinContext();
  const goOnForGood = useGoOnForGood();
  const Msisdn = usePelorinState(({ orderState }) => orderState.Msisdn ?? '');
  const sending = usePelorinState(({ getSmsCodeState }) => getSmsCodeState);
  const verification = usePelorinState(({ verifySmsCodeState }) => verifySmsCodeState);
  const [code, setCode] = useState('');
  const { waitingTime, startWait } = useWaitTime();

  // The wait is read from the store after the await, because `sending` here still belongs to the
  // render that made this function. Without an answer the wait is 0, which leaves the button free.
  const sendCode = async () => {
    await order.getSmsCode({ Msisdn, data: { templateId: 1 } });
    startWait(order.getState().getSmsCodeState.data?.waitingTime ?? 0);
  };
  useOnOpening(sendCode);

  // Takes the text as an argument, since `code` changes only with the next render.
  const check = (token: string) => {
    if (token.length === CODE_LENGTH) order.verifySmsCode({ Msisdn, data: { token } });
  };
  const isFull = code.length === CODE_LENGTH;
  // `null` means that the check failed without a verdict, while `false` means a wrong code.
  const isUnchecked = isFull && verification.isError && verification.isSuccess === null;
  useConnectionReturn(() => isUnchecked && check(code));

  const goOn = useEffectEvent(() => {
    Keyboard.dismiss();
    saveDraft(order);
    goOnForGood('PelorinTimeslots');
  });
  // Depends on the verdict alone, so that other renders do not navigate again.
  useEffect(() => {
    if (verification.isSuccess) goOn();
  }, [verification.isSuccess]);

  return (
    <SmsScreenComponent
      code={code}
      isCodeError={sending.isError}
      isSendCodeDisabled={sending.isLoading || waitingTime > 0}
      isUnchecked={isUnchecked}
      isVerificationLoading={verification.isLoading}
      isWrongCode={isFull && verification.isSuccess === false}
      onCodeChange={(token) => {
        setCode(token);
        check(token);
      }}
      onSendCodePress={sendCode}
      waitingTime={waitingTime}
    />
  );
}
