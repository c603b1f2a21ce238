import { useEffect, useRef, useState } from 'react';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { useSignInNavigation } from '../routes';
import { checkOutlet, type OutletCheck, type SalesChannel } from './outletCheck';

interface RunningCheck {
  code: string;
  /** Nothing when the code was changed, or the screen left, before the answer came. */
  result?: Promise<OutletCheck | undefined>;
}

const noChannel: SalesChannel = { needsPortalAccount: false, paysDealerBonus: false };

/** What is known about the outlet whose code stands in the form. */
export function useOutletCheck(phoneNumber: string) {
  const dispatch = useAppDispatch();
  const navigation = useSignInNavigation();
  const [address, setAddress] = useState<string>();
  const [isWrong, setWrong] = useState(false);
  const [channel, setChannel] = useState(noChannel);
  const running = useRef<RunningCheck>(undefined);

  useEffect(
    () => () => {
      running.current = undefined;
    },
    [],
  );

  const take = (answer: OutletCheck) => {
    setAddress(answer.address);
    setWrong(answer.outcome !== 'open');
    if (answer.channel) setChannel(answer.channel);
    if (answer.message && navigation.isFocused()) dispatch(showErrorMessageAction(answer.message));
  };

  return {
    address,
    isWrong,
    channel,

    /** A button that is pressed from within the field joins the check that leaving it began. */
    check(code: string) {
      if (running.current?.code === code) return running.current.result;
      const own: RunningCheck = { code };
      running.current = own;
      own.result = checkOutlet(phoneNumber, code).then((answer) => {
        if (running.current !== own) return undefined;
        running.current = undefined;
        take(answer);
        return answer;
      });
      return own.result;
    },

    /** The code is being changed: whatever was asked about the old one counts no more. */
    forget() {
      running.current = undefined;
      dispatch(hideErrorMessageAction());
      setAddress(undefined);
      setWrong(false);
    },
  };
}
