import { apiCatalogue } from '@/api/apiCatalogue';
import { emptyPortalAccount } from '@/api/portalAccount';
import { getConfig } from '@/app/store/activeConfig';
import { updateQivTokenAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { webCookies } from '@/platform/webCookies';

export const portalHomeAddress = () => `${getConfig().qivHost}/view_doc.html?mode=home`;

/** Only the portal's own sign-in form says this. */
export const LOGIN_PAGE_MARK = 'Напомнить логин или пароль';

type Outcome = 'ready' | 'refused' | 'no cookies' | 'not wanted';

const account = () => store.getState().persist.qivCredentials;

/** The old token is used up, so the new ones are kept even when nobody waits for them any more. */
async function renew() {
  const used = account().refresh_token;
  const { access_token, refresh_token, sessionId } = await apiCatalogue.qiv.refreshToken(used);
  // Meanwhile the account may have been emptied, or have become somebody else's.
  if (account().refresh_token !== used) return false;
  if (!access_token || !refresh_token || !sessionId) {
    emptyPortalAccount();
    return false;
  }
  store.dispatch(updateQivTokenAction({ access_token, refresh_token, SessionID: sessionId }));
  return true;
}

async function setUp(isFresh: boolean, isWanted: () => boolean): Promise<Outcome> {
  if (!isWanted()) return 'not wanted';
  try {
    await webCookies.clearAll();
    if (!isFresh && !(await renew())) return 'refused';
    if (!isWanted()) return 'not wanted';
    const { SessionID, access_token } = account();
    if (SessionID) await webCookies.set(portalHomeAddress(), 'SessionID', SessionID);
    if (access_token) await webCookies.set(portalHomeAddress(), 'access_token', access_token);
    return 'ready';
  } catch {
    // The failure might quote a cookie.
    log.warn('The portal’s cookies were not set');
    return 'no cookies';
  }
}

let lastSetUp: Promise<unknown> = Promise.resolve();

/**
 * Sets the cookies with which the portal opens; an account that is not fresh is renewed first. One
 * set-up waits for the other: a second renewal with the same token would be refused.
 */
export function setUpPortalSession(isFresh: boolean, isWanted: () => boolean) {
  const outcome = lastSetUp.then(() => setUp(isFresh, isWanted));
  lastSetUp = outcome;
  return outcome;
}
