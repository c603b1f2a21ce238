/*
 * Shares one catalogue and its operations with the screens below the provider. The operations are
 * made once and get the state setter, so what they publish renders the readers again.
 */
import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { useAppSelector } from '@/app/store/store';
import {
  type Catalogue,
  type CatalogueOperations,
  createCatalogue,
  emptyCatalogue,
} from '../catalogue/catalogue';

const doNothing = async () => {};

const ESimDataContext = createContext<Catalogue & CatalogueOperations>({
  ...emptyCatalogue,
  // Without a provider, readers get an empty catalogue and operations that do nothing, rather than
  // an error.
  current: () => emptyCatalogue,
  forgetLeftovers() {},
  setTakenNumbers: doNothing,
  requestData: doNothing,
  searchNumbers: doNothing,
  getMoreNumbers: doNothing,
  getInstallments: doNothing,
  getServices: doNothing,
  clearData: doNothing,
});

/** Holds what the outlet's web shop offers for new numbers, from one sale to the next. */
export function ESimDataContextProvider({ children }: { children: ReactNode }) {
  const [catalogue, setCatalogue] = useState(emptyCatalogue);
  const [operations] = useState(() => createCatalogue(setCatalogue));
  // The effect below only returns a cleanup: the catalogue is cleared when this code changes or
  // the provider goes, not on mounting.
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another outlet sells through another shop
  useEffect(() => operations.clearData, [outletCode, operations]);
  return <ESimDataContext value={{ ...catalogue, ...operations }}>{children}</ESimDataContext>;
}

export const useESimDataContext = () => use(ESimDataContext);
