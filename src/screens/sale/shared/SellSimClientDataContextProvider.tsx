import { type ReactNode, useState } from 'react';
import {
  type SellSimClientData,
  SellSimClientDataContext,
  type SimInOrder,
} from '../model/sellSimClientDataContext';

/** Holds the sale in progress for the screens within, as long as they are there. */
export function SellSimClientDataContextProvider({ children }: { children: ReactNode }) {
  const [sellSimClientData, setSellSimClientData] = useState<SellSimClientData>({});
  const [sims, setSims] = useState<SimInOrder[]>([]);
  return (
    <SellSimClientDataContext value={{ sellSimClientData, setSellSimClientData, sims, setSims }}>
      {children}
    </SellSimClientDataContext>
  );
}
