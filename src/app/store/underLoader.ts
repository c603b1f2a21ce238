import { hideErrorMessageAction, toggleAppLoadingAction } from './appSlice';
import { store } from './store';

/** Who holds the global loader up. Whoever takes it down, as a sign-out does, does so for all. */
const holders = new Set<object>();

/** Answers how to let go of the loader, which stands until nobody holds it. */
export function holdLoader() {
  const holder = {};
  if (!store.getState().app.isLoading) holders.clear();
  holders.add(holder);
  store.dispatch(toggleAppLoadingAction(true));
  return () => {
    if (holders.delete(holder) && holders.size === 0) store.dispatch(toggleAppLoadingAction(false));
  };
}

/** Runs a step under the global loader, beside others that may be on their way. */
export async function withLoader<Outcome>(step: () => Promise<Outcome>) {
  const letGo = holdLoader();
  try {
    return await step();
  } finally {
    letGo();
  }
}

/** Runs a step under the global loader; while one is on its way no other begins. */
export async function underLoader<Outcome>(step: () => Promise<Outcome>) {
  if (store.getState().app.isLoading) return undefined;
  // What was said of the last try must not pass for the outcome of this one.
  store.dispatch(hideErrorMessageAction());
  return withLoader(step);
}
