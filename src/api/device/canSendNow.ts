import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { network } from '@/platform/network';
import { apiCatalogue } from '../apiCatalogue';
import { withItsStatus } from '../request';

export const NO_CONNECTION =
  'Возникла проблема с соединением. Попробуй снова, когда соединение будет восстановлено.';

/**
 * Whether the back end itself answers. A phone may be connected to nothing but a hotel's sign-in, and
 * a token may have run out that nobody renews now: what is sent then is lost. Trouble of its own that
 * the back end tells of is an answer.
 */
export async function isBackEndThere() {
  if (!(await network.isConnected())) return false;
  return apiCatalogue.auth.checkToken({ isQuiet: true }).then(
    () => true,
    (failure) => {
      const { status, data } = withItsStatus(failure);
      // A 401 has ended the session, which is told already.
      return status === 401 || (status !== undefined && status !== 504 && data !== false);
    },
  );
}

/** Asked before a step whose screen goes with it. Without a connection the seller is told, and stays. */
export async function canSendNow() {
  const isThere = await underLoader(isBackEndThere);
  if (!isThere) store.dispatch(showErrorMessageAction(NO_CONNECTION));
  return isThere === true;
}
