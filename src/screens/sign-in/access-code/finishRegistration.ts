import { enablePushService } from '@/api/pushMessages';
import { togglePinReenterAction } from '@/app/store/appSlice';
import { finishRegAction } from '@/app/store/persistSlice';
import { type AppDispatch, store } from '@/app/store/store';

/** The end of every sign-in: the user is registered on this phone, at work, and gets messages. */
export const finishRegistrationAction = () => (dispatch: AppDispatch) => {
  dispatch(finishRegAction());
  enablePushService();
};

/**
 * Leaves the sign-in with a new access code. A main stack leads on to its home or back to the work
 * that was interrupted; before that there is none, and it opens on its home now.
 */
export function finishSignIn() {
  store.dispatch(finishRegistrationAction());
  store.dispatch(togglePinReenterAction(false));
}
