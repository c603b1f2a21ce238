import { useState } from 'react';
import { trackEvent } from '@/app/analytics/analytics';
import { useBiometryAction as chooseBiometry, resetBiometryAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import { askSensor } from '@/screens/sign-in/shared/access-code/sensor';

/** The choice to sign in by finger or face, which is taken only from who shows one of them. */
export function useBiometrySetting() {
  const isChosen = useAppSelector(({ persist }) => persist.persistSession.useBiometry);
  const [isPrompting, setPrompting] = useState(false);

  const toggle = async () => {
    trackEvent('Profile', 'enter_with_biometry_tap');
    if (isPrompting) return;
    if (isChosen) {
      store.dispatch(resetBiometryAction());
      return;
    }
    setPrompting(true);
    const { successTest } = await askSensor(true);
    // A session that has ended meanwhile must not leave its choice to the next seller.
    if (successTest && store.getState().persist.isRegistered) store.dispatch(chooseBiometry(true));
    setPrompting(false);
  };

  return { isOn: isChosen || isPrompting, toggle };
}
