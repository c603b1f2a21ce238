import { toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { apiCatalogue } from '../apiCatalogue';
import { failIfRefused } from '../requestParts';

/** Fails when the seller's session has ended; one that has merely expired is renewed. */
export async function checkToken() {
  // Biometry can be passed under the loader of an order on its way, which must not be sent again.
  const isOthersLoader = store.getState().app.isLoading;
  store.dispatch(toggleAppLoadingAction(true));
  try {
    failIfRefused(await apiCatalogue.auth.checkToken());
  } finally {
    if (!isOthersLoader) store.dispatch(toggleAppLoadingAction(false));
  }
}
