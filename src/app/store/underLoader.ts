import { hideErrorMessageAction, toggleAppLoadingAction } from './appSlice';
import { store } from './store';

/** Runs a step under the global loader; while one is on its way no other begins. */
export async function underLoader<Outcome>(step: () => Promise<Outcome>) {
  if (store.getState().app.isLoading) return undefined;
  // What was said of the last try must not pass for the outcome of this one.
  store.dispatch(hideErrorMessageAction());
  store.dispatch(toggleAppLoadingAction(true));
  try {
    return await step();
  } finally {
    store.dispatch(toggleAppLoadingAction(false));
  }
}
