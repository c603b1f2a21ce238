import { apiCatalogue } from '@/api/apiCatalogue';
import { envelope } from '@/api/requestParts';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction, showPopupAction, showVsmHintAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { record, text } from '@/platform/shapes';
import { trackVsm, VsmAnalyticsSteps } from '../frame/steps';
import type { VsmAddress } from '../model/order';

const STEP = VsmAnalyticsSteps.Step1;
const refusalOf = envelope(record({ description: text }));

/**
 * Whoever takes the loader away has ended the check: the seller who cancels it, a sign-out, a forced
 * update. It gives nothing at that moment, whatever its request still brings.
 */
const whileLoaderStands = <Answer>(request: Promise<Answer>) =>
  new Promise<Answer | undefined>((resolve, reject) => {
    const stopWatching = store.subscribe(() => {
      if (!store.getState().app.isLoading) resolve(undefined);
    });
    request.then(resolve, reject).finally(stopWatching);
  });

function report(vsmAddressError: unknown) {
  const { resultBody, message, resultTitle } = refusalOf(vsmAddressError);
  const reason = message || resultTitle;
  if (resultBody?.description) trackVsm(STEP, 'address_check_unavailable');
  else if (reason) trackVsm(STEP, 'address_check_error', reason);
  const name = POPUP_NAMES.VSM_ACTIVATION_IS_NOT_AVAILABLE;
  store.dispatch(showPopupAction({ name, vsmAddressError }));
}

/** Runs under the global loader. Gives the tariffs for the address, or tells why there are none. */
export async function checkAddress(address: VsmAddress) {
  store.dispatch(showVsmHintAction(true));
  try {
    const answer = await whileLoaderStands(apiCatalogue.vsm.getTariffs(address));
    if (answer?.resultBody) {
      store.dispatch(hidePopupAction());
      trackVsm(STEP, 'address_check_available');
    }
    return answer?.resultBody;
  } catch (failure) {
    report(failure);
    return undefined;
  } finally {
    store.dispatch(showVsmHintAction(false));
  }
}
