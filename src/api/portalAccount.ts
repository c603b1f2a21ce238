import { clearQivCredentialsAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { webCookies } from '@/platform/webCookies';

/** The portal's tab sets them anew from the account whenever it opens. */
export function clearPortalCookies() {
  webCookies.clearAll().catch(() => log.warn('The portal’s cookies were not cleared'));
}

/** Forgets the training portal's account, and the cookies that would still open its pages. */
export function emptyPortalAccount() {
  store.dispatch(clearQivCredentialsAction());
  clearPortalCookies();
}
