import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { forgetDeletedAccount } from '@/api/sessionClearing';
import { logout } from '@/api/signOut';
import { trackEvent } from '@/app/analytics/analytics';
import {
  hideErrorMessageAction,
  hidePopupAction,
  showErrorMessageAction,
} from '@/app/store/appSlice';
import { store } from '@/app/store/store';

async function requestDeletion() {
  try {
    failIfRefused(await apiCatalogue.auth.deleteAccount());
    return true;
  } catch {
    return false;
  }
}

async function deleteAndSignOut() {
  // What was said of the last try must not pass for the outcome of this one.
  store.dispatch(hideErrorMessageAction());
  const isSameSession = await rememberSession();
  const isDeleted = await requestDeletion();
  // Somebody else may have signed in meanwhile.
  if (await isSameSession()) {
    if (isDeleted) {
      store.dispatch(hidePopupAction());
      await logout();
      forgetDeletedAccount();
    } else {
      store.dispatch(showErrorMessageAction(SOMETHING_WENT_WRONG));
    }
  }
  trackEvent('Profile', 'finally_delete_account_tap');
}

let running: Promise<void> | undefined;

/** Deletes the seller's account for good. Whoever asks again meanwhile waits for the same deletion. */
export function deleteAccount() {
  running ??= deleteAndSignOut().finally(() => {
    running = undefined;
  });
  return running;
}
