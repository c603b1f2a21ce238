import { clearCustomAttributes } from '@/app/analytics/analytics';
import { toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { identityClient } from '@/platform/identityClient';
import { log } from '@/platform/log';
import { auth } from './groups/auth';
import { dealerAuth } from './groups/dealerAuth';
import { getCurrenWfmConfig, postLogoutRedirectUrl } from './identityServer';
import { getText } from './protectedStore';
import { rememberSession } from './rememberSession';
import { clearDealerUserData, dispatchLogout } from './sessionClearing';

/**
 * The seller signs out on request. Whatever the servers answer, and however late, the phone forgets
 * this session, and none that has begun since.
 */
export async function logout(isWfm = false) {
  store.dispatch(toggleAppLoadingAction(true));
  const isSameSession = await rememberSession();
  try {
    if (isWfm) {
      const idToken = (await getText('wfmIdToken')) ?? '';
      await identityClient.endSession(await getCurrenWfmConfig(), idToken, postLogoutRedirectUrl);
    } else {
      await auth.logout();
    }
  } catch (error) {
    log.warn('The session was not ended everywhere', error);
  }
  const isOurs = await isSameSession();
  store.dispatch(toggleAppLoadingAction(false));
  if (isOurs) dispatchLogout();
}

/** Signs the dealer out at the gateway; the clearing follows when that call has ended. */
export async function dealerUserLogout() {
  store.dispatch(toggleAppLoadingAction(true));
  const isSameSession = await rememberSession();
  dealerAuth
    .logout('COMMON_LOGOUT')
    .catch((error) => log.warn('The gateway did not end the session', error))
    .then(async () => {
      if (!(await isSameSession())) return;
      await clearDealerUserData();
      await clearCustomAttributes();
    })
    .catch((error) => log.warn('An analytics service failed', error));
}
