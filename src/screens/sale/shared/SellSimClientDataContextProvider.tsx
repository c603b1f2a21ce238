import { type ReactNode, useEffect, useState } from 'react';
import { fetchAhead } from '@/components/pictures/fetchAhead';
import { icons } from '@/components/pictures/icons';
import { createSaleKeeper } from '../model/sale';
import { SellSimClientDataContext } from '../model/sellSimClientDataContext';
import { saleTraces } from './storedSale';

/** Holds the sale in progress for the screens within, as long as they are there. */
export function SellSimClientDataContextProvider({ children }: { children: ReactNode }) {
  const [keeper] = useState(() => createSaleKeeper(saleTraces));
  // A sign-out takes the seller's area away; what is answered afterwards finds no sale.
  useEffect(() => keeper.end, [keeper]);
  // It is that of the paused sale, which is seen only when nothing can be fetched.
  useEffect(() => fetchAhead(icons.SmthWentWrongIcon), []);
  return <SellSimClientDataContext value={keeper}>{children}</SellSimClientDataContext>;
}
