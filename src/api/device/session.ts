import { toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { isUnjudged } from '@/platform/network/unjudged';
import { apiCatalogue } from '../apiCatalogue';
import { withItsStatus } from '../request';
import { done, failIfRefused } from '../requestParts';

/** What the back end says of a session that it has ended; nothing when it is merely in trouble, or silent. */
function refusalIn(failure: unknown) {
  const { status = 0, data } = withItsStatus(failure);
  if (isUnjudged(status)) return undefined;
  const isItsWord = Boolean(done(data).resultInfo) || (status > 0 && status < 500);
  // A page of some gateway is nobody's word, but for a 401, which only the server itself says.
  return isItsWord && (data !== false || status === 401) ? data : undefined;
}

/**
 * Fails when the seller's session has ended, with what the server says of that; and with nothing when
 * nobody could tell. A session that has merely expired is renewed.
 */
export async function checkToken() {
  // Biometry can be passed under the loader of an order on its way, which must not be sent again.
  const isOthersLoader = store.getState().app.isLoading;
  store.dispatch(toggleAppLoadingAction(true));
  try {
    const answered = await apiCatalogue.auth.checkToken().catch((failure) => {
      throw refusalIn(failure);
    });
    failIfRefused(answered);
  } finally {
    if (!isOthersLoader) store.dispatch(toggleAppLoadingAction(false));
  }
}
