import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { answerOf, failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import type { CancelReason } from '../popups/CancelOrderPopups';

/** Answers whether the back end has cancelled the order, and tells the seller why not. */
export const cancelOrder = (id: string, reason: CancelReason) =>
  underLoader(async () => {
    const isSameSession = await rememberSession();
    try {
      failIfRefused(await apiCatalogue.orders.putOrdersIdCanceled({ id, ...reason }));
      return true;
    } catch (failure) {
      // A sign-out has a message of its own.
      if (!(await isSameSession())) return false;
      const { resultInfo, message } = answerOf(failure);
      store.dispatch(showErrorMessageAction(resultInfo || message || SOMETHING_WENT_WRONG));
      return false;
    }
  });
