import { getCurrentRouteName } from '@/app/navigation/navigationService';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { network } from '@/platform/network';
import { isOutOfReach } from '@/platform/network/unjudged';
import { apiCatalogue } from '../apiCatalogue';
import { withItsStatus } from '../request';

export const NO_CONNECTION =
  'Возникла проблема с соединением. Попробуй снова, когда соединение будет восстановлено.';

/**
 * Whether the back end itself answers. A phone may be connected to nothing but a hotel's sign-in,
 * and a token may have run out that nobody renews now: what is sent then is lost. Trouble of its
 * own is an answer, be it without a word: only this check may be broken. A call for an update is
 * none, for its screen would hide what becomes of the step.
 */
export async function isBackEndThere() {
  if (!(await network.isConnected())) return false;
  return apiCatalogue.auth.checkToken({ isQuiet: true }).then(
    () => true,
    (failure) => {
      const { status = 0, isPage } = withItsStatus(failure);
      // This has ended the session, which is told already.
      if (status === 401) return true;
      return status > 0 && status !== 426 && !isPage && !isOutOfReach(status);
    },
  );
}

/** Asked before a step whose screen goes with it. Without a connection the seller is told, and stays. */
export async function canSendNow() {
  const isThere = await underLoader(isBackEndThere);
  if (!isThere && getCurrentRouteName() !== 'UpdateRequired') {
    store.dispatch(showErrorMessageAction(NO_CONNECTION));
  }
  return isThere === true;
}
