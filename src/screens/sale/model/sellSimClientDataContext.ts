import { createContext, use, useState, useSyncExternalStore } from 'react';
import { createSaleKeeper, type SaleKeeper } from './sale';
import type { SellSimClientData } from './saleRecord';

/** Outside the seller's area no sale is in progress, and none begins. */
function keeperOfNoSale(): SaleKeeper {
  const keeper = createSaleKeeper({ read: async () => ({}), add: async () => {}, remove() {} });
  const ended = keeper.current();
  keeper.end();
  return { current: () => ended, begin() {}, end() {} };
}

/** Its value never changes, so it redraws nobody: each reader follows only what it picks. */
export const SellSimClientDataContext = createContext(keeperOfNoSale());

/** For those who begin and end sales, and outlive them. */
export const useSaleKeeper = () => use(SellSimClientDataContext);

/** The sale that ran when the component came. Using it redraws nothing. */
export function useSale() {
  const [sale] = useState(useSaleKeeper().current);
  return sale;
}

/** Follows one thing of the record: a part as it stands or a plain value, never a new object. */
export function useSaleData<Picked>(pick: (data: SellSimClientData) => Picked) {
  const sale = useSale();
  return useSyncExternalStore(sale.subscribe, () => pick(sale.sellSimClientData()));
}

/** Follows the cards of the order. */
export function useSims() {
  const sale = useSale();
  return useSyncExternalStore(sale.subscribe, sale.sims);
}
