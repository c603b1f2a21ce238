import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { ERROR_OCCURED } from '@/api/requestParts';
import { loadOutlet } from '@/api/sellerLoading';
import { checkPermission, SellerPermissions, storedTokenData } from '@/api/tokenClaims';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store, useAppSelector } from '@/app/store/store';
import { loadUserDataAction, setCanPromocode } from '@/app/store/userSlice';
import { log } from '@/platform/log';
import { askSensor } from '@/screens/sign-in/shared/access-code/sensor';

async function loadProfile() {
  const isSameSession = await rememberSession();
  try {
    const profile = await apiCatalogue.user.getUserInfo();
    if (!profile) throw new Error('The answer holds no profile');
    if (await isSameSession()) store.dispatch(loadUserDataAction(profile));
  } catch {
    log.warn('The profile was not loaded');
    // Why a session has ended is told already.
    if (await isSameSession()) store.dispatch(showErrorMessageAction(ERROR_OCCURED));
  }
}

async function askPhone() {
  const [{ biometryTypes }, { permissions }] = await Promise.all([askSensor(), storedTokenData()]);
  // The last seller on this phone may have had the right.
  store.dispatch(setCanPromocode(checkPermission(permissions, SellerPermissions.PROMOCODE_READ)));
  return {
    hasSensor: biometryTypes !== '',
    isEmployee: checkPermission(permissions, SellerPermissions.KUMRA_EMPLOYEE),
  };
}

/**
 * What the settings tell of the seller and offer, none before all of it is known: a row that came
 * late would push the others away under the finger. A profile that the app knows already is shown
 * while it is loaded anew.
 */
export function useSellerFacts(outletChangedAt: number | undefined) {
  const isProfileKnown = useAppSelector(({ user }) => user.userProfile.userId !== undefined);
  const [hasAsked, setAsked] = useState(false);
  const [facts, setFacts] = useState<Awaited<ReturnType<typeof askPhone>>>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: another outlet has another profile
  useEffect(() => {
    loadProfile().then(() => setAsked(true));
  }, [outletChangedAt]);

  useEffect(() => {
    if (!store.getState().user.outletChecked) loadOutlet();
    askPhone().then(setFacts);
  }, []);

  return isProfileKnown || hasAsked ? facts : undefined;
}
