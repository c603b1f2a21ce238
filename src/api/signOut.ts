import { clearCustomAttributes } from '@/app/analytics/analytics';
import { withLoader } from '@/app/store/underLoader';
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
  const isOurs = await withLoader(async () => {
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
    return isSameSession();
  });
  if (isOurs) dispatchLogout();
}

/** Signs the dealer out at the gateway; the clearing follows when that call has ended. */
export async function dealerUserLogout() {
  withLoader(async () => {
    const isSameSession = await rememberSession();
    await dealerAuth
      .logout('COMMON_LOGOUT')
      .catch((error) => log.warn('The gateway did not end the session', error));
    if (!(await isSameSession())) return;
    await clearDealerUserData();
    await clearCustomAttributes();
  }).catch((error) => log.warn('An analytics service failed', error));
}
