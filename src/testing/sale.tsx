import type { ComponentType } from 'react';
import { createSaleKeeper } from '@/screens/sale/model/sale';
import type { SellSimClientData } from '@/screens/sale/model/saleRecord';
import { SellSimClientDataContext } from '@/screens/sale/model/sellSimClientDataContext';
import type { SimInOrder } from '@/screens/sale/model/simCards';
import { saleTraces } from '@/screens/sale/shared/storedSale';

/** A sale that has come so far, and a screen within it, for `openScreen`. */
export function inSale(
  Screen: ComponentType,
  data: SellSimClientData = {},
  sims: SimInOrder[] = [],
) {
  const keeper = createSaleKeeper(saleTraces);
  const sale = keeper.current();
  sale.add(data);
  sale.setSims(sims);
  const ScreenInSale = () => (
    <SellSimClientDataContext value={keeper}>
      <Screen />
    </SellSimClientDataContext>
  );
  return { ScreenInSale, sale, keeper };
}
