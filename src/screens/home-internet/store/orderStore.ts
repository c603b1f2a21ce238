import type { PelorinApi } from '@/api/groups/pelorinApi';
import type { Action } from './actions';
import { createOperations } from './operations';
import { broadbandReducer } from './reducers/broadbandReducer';
import type { StoreCore } from './requests';
import { initialState } from './state';

/** The store of one order in progress. It knows nothing of screens, and is never persisted. */
export function createOrderStore(client: PelorinApi, showBanner: StoreCore['showBanner']) {
  const reduce = broadbandReducer(initialState);
  const listeners = new Set<() => void>();
  let state = initialState;
  let isEnded = false;

  const getState = () => state;
  function dispatch(action: Action) {
    const next = reduce(state, action);
    if (next === state) return;
    state = next;
    for (const listener of listeners) listener();
  }

  return {
    ...createOperations({ client, getState, dispatch, showBanner, isEnded: () => isEnded }),
    /** The state of this very moment: for a handler, which must not act on an earlier one. */
    getState,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    /** Gives the way to end the order: nothing is sent after that, and no late answer is shown. */
    open() {
      isEnded = false;
      return () => {
        isEnded = true;
      };
    },
  };
}

export type OrderStore = ReturnType<typeof createOrderStore>;
