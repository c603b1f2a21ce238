import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { answerOf, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import type { VsmData } from '../model/order';
import { orderRequestOf } from './application';

/** Answers whether the order was created, and tells the seller why not. */
export async function sendOrder(order: VsmData) {
  trackVsm(VsmAnalyticsSteps.Step6, 'continue');
  const isSameSession = await rememberSession();
  try {
    await apiCatalogue.vsm.makeOrder(orderRequestOf(order));
    trackVsm('request_create_success');
    return true;
  } catch (failure) {
    // A forced sign-out has a message of its own.
    if (!(await isSameSession())) return false;
    const message = answerOf(failure).resultTitle || SOMETHING_WENT_WRONG;
    trackVsm('request_create_error', message);
    store.dispatch(showErrorMessageAction(message));
    return false;
  }
}
