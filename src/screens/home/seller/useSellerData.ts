import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { getUserData } from '@/api/device/userData';
import { getText } from '@/api/protectedStore';
import { loadedAhead, loadOutlet, loadSeller } from '@/api/sellerLoading';
import { getTokenPermissions, useTokenData } from '@/api/tokenClaims';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import { appLifecycle } from '@/platform/appLifecycle';
import { usePelorinConfig } from '@/screens/home-internet/shared/pelorinConfig';
import { getOutletSellData } from '@/screens/sale/shared/outletSellData';
import { useChatResumed } from '@/screens/support/shared/chatService';
import { sellerRoleOf } from './sellerRole';

/** A token without permissions leaves the role as it was. */
async function decideRole() {
  const permissions = getTokenPermissions((await getText('token')) ?? '');
  if (permissions.length > 0) store.dispatch(changeUserRoleAction(sellerRoleOf(permissions)));
}

/** Whether the last try brought all that the work needs; an outlet's channel comes with its permissions. */
function isSellerKnown() {
  const { userProfile, salesChannelId } = store.getState().user;
  return Boolean(userProfile.userId) && (!userProfile.outletCode || salesChannelId !== undefined);
}

/** Brings up to date what the app knows of the seller and the outlet, and of its own version. */
export function useSellerData() {
  const [ahead] = useState(loadedAhead);
  const token = useTokenData(ahead?.token);
  const [isLoading, setLoading] = useState(!ahead);
  const [updateAvailable, setUpdateAvailable] = useState(ahead?.isNewerOut ?? false);
  const isNewerOut = useRef(updateAvailable);
  const isAsking = useRef(true);
  const isSiteMissing = useRef(false);
  const outletChecked = useAppSelector(({ user }) => user.outletChecked);
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  // What the tiles wait for has the line first.
  const areTilesShown = useDeferredValue(!isLoading, false);
  usePelorinConfig();
  useChatResumed();

  useEffect(() => {
    const { isNewerVersionOut, loaded } = loadSeller();
    isNewerVersionOut.then((isOut) => {
      isNewerOut.current = isOut;
    });
    Promise.all([loaded, decideRole()]).finally(() => {
      isAsking.current = false;
      setUpdateAvailable(isNewerOut.current);
      setLoading(false);
    });
  }, []);

  const findESimSite = useEffectEvent(async (code: string | undefined) => {
    isSiteMissing.current = !(await getOutletSellData(code, 'eSim'));
  });
  useEffect(() => {
    if (outletChecked && areTilesShown) findESimSite(outletCode);
  }, [outletChecked, outletCode, areTilesShown]);

  // Poor reception must not leave the seller without profile, outlet and tiles for good.
  const askAgain = useEffectEvent(async () => {
    if (isSiteMissing.current) findESimSite(outletCode);
    if (isAsking.current) return;
    isAsking.current = true;
    await loadOutlet();
    if (!isSellerKnown()) await getUserData(true);
    isAsking.current = false;
  });
  useFocusEffect(
    useCallback(() => {
      // An answer that came late waits: its notice would push the tiles away under the finger.
      setUpdateAvailable(isNewerOut.current);
      askAgain();
      return appLifecycle.onChange((phase) => {
        if (phase === 'active') askAgain();
      });
    }, []),
  );
  useConnectionReturn(() => {
    askAgain();
  });

  return { isLoading, updateAvailable, token };
}
