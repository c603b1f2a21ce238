import { user } from '@/api/groups/user';
import { getWfmAuthConfig } from '@/api/identityServer';
import { setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import {
  checkPermission,
  getTokenPermissions,
  getTokenRoles,
  SellerPermissions,
} from '@/api/tokenClaims';
import { reset } from '@/app/navigation/navigationService';
import { showErrorMessageAction } from '@/app/store/appSlice';
import {
  setAuthInProcess,
  setPhoneNumberAction,
  setWfmUserRoles,
  signInWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { setCanPromocode } from '@/app/store/userSlice';
import { type IdentityTokens, identityClient } from '@/platform/identityClient';
import { log } from '@/platform/log';

/** Whether a number signs in at the identity server. Without an answer it goes the ordinary way. */
export async function usesSingleSignOn(phoneNumber: string) {
  // Nobody's number would leave a gap in the address, which leads to no service.
  if (!phoneNumber) return false;
  const answer: unknown = await user.checkIsOidcAuth(phoneNumber).catch(() => false);
  return answer === true;
}

async function beginSession({ accessToken, idToken, refreshToken }: IdentityTokens) {
  await setValue('wfmAccessToken', accessToken);
  // The seller back end takes the same one.
  await setValue('token', accessToken);
  if (idToken) await setValue('wfmIdToken', idToken);
  await setValue('wfmRefreshToken', refreshToken);
  if (checkPermission(getTokenPermissions(accessToken), SellerPermissions.PROMOCODE_READ)) {
    store.dispatch(setCanPromocode(true));
  }
  store.dispatch(setWfmUserRoles(getTokenRoles(accessToken)));
  store.dispatch(signInWFMAction());
  // One may be left from a sign-in that was broken off, and would lead to a password.
  store.dispatch(setPhoneNumberAction(''));
  reset('SetPin');
}

/**
 * Lets the seller sign in at the identity server's page and go on to the access code; answers
 * whether that came about. The app may be ended meanwhile: the next start goes on by the flag.
 */
export async function signInOnce(phoneNumber?: string) {
  store.dispatch(setAuthInProcess(true));
  try {
    const tokens = await identityClient.signIn(await getWfmAuthConfig(phoneNumber));
    if (!tokens) log.info('The single sign-on was broken off');
    else await beginSession(tokens);
    return tokens !== null;
  } catch (error) {
    log.warn('The single sign-on failed', error);
    store.dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
    return false;
  } finally {
    store.dispatch(setAuthInProcess(false));
  }
}
