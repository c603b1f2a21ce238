import {
  createContext,
  type ReactNode,
  use,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { ERROR_OCCURED } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { usePelorinConfig } from '../shared/pelorinConfig';
import { createOrderStore, type OrderStore } from './orderStore';
import type { OrderStoreState } from './state';

const PelorinContext = createContext<OrderStore | undefined>(undefined);
PelorinContext.displayName = 'BroadbandContext';

/** Holds one order for as long as it is mounted. */
export function PelorinContextProvider({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const [store] = useState(() =>
    createOrderStore(apiCatalogue.pelorinApi, (text) => {
      dispatch(showErrorMessageAction(text || ERROR_OCCURED));
    }),
  );
  useEffect(() => store.open(), [store]);
  usePelorinConfig();
  return <PelorinContext value={store}>{children}</PelorinContext>;
}

/** The order's operations and its `getState`. They never change, so they redraw nothing. */
export function usePelorinContext() {
  const store = use(PelorinContext);
  if (!store) throw new Error('There is no order outside PelorinContextProvider');
  return store;
}

/**
 * A part of the order's state; the screen is redrawn only when that part changes. Select what the
 * state holds, or a plain value: a record or list that is built anew each time would never settle.
 */
export function usePelorinState<Part>(select: (state: OrderStoreState) => Part) {
  const { subscribe, getState } = usePelorinContext();
  return useSyncExternalStore(subscribe, () => select(getState()));
}
