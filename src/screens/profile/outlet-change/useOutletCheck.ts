import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import {
  hideErrorMessageAction,
  showErrorMessageAction,
  showPopupAction,
} from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { formatToNumbers } from '@/components/text/textFormatters';
import { checkOutlet } from './outletChange';

/** The code in the field, and what the back end says of it. */
export function useOutletCheck(currentCode: string) {
  const dispatch = useAppDispatch();
  const [code, setCode] = useState(currentCode);
  const [address, setAddress] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const awaited = useRef<object>(undefined);

  // Whoever has gone elsewhere meanwhile is asked nothing there.
  useFocusEffect(
    useCallback(
      () => () => {
        awaited.current = undefined;
        setChecking(false);
      },
      [],
    ),
  );

  return {
    code,
    address,
    isWrong,
    isChecking,

    /** What was asked about the code before counts no more. */
    changeCode(text: string) {
      awaited.current = undefined;
      setChecking(false);
      setCode(formatToNumbers(text));
    },

    /** Ends with the question whether the address is the right one, or with the reason why not. */
    async check() {
      if (awaited.current) return;
      trackEvent('Profile', 'store_name_update');
      const check = {};
      awaited.current = check;
      setChecking(true);
      // What was said of the last code must not pass for the outcome of this check.
      dispatch(hideErrorMessageAction());
      const outlet = await checkOutlet(code);
      if (awaited.current !== check) return;
      awaited.current = undefined;
      setChecking(false);
      setWrong(Boolean(outlet.refusal));
      if (outlet.refusal) {
        dispatch(showErrorMessageAction(outlet.refusal));
        return;
      }
      setAddress(outlet.address ?? '');
      dispatch(showPopupAction({ name: POPUP_NAMES.CHECK_OUTLET_DATA }));
    },
  };
}
