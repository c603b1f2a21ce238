import { createContext, type ReactNode, use, useState } from 'react';
import {
  type Catalogue,
  type CatalogueOperations,
  createCatalogue,
  emptyCatalogue,
} from '../catalogue/catalogue';

const doNothing = async () => {};

const ESimDataContext = createContext<Catalogue & CatalogueOperations>({
  ...emptyCatalogue,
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
  return <ESimDataContext value={{ ...catalogue, ...operations }}>{children}</ESimDataContext>;
}

export const useESimDataContext = () => use(ESimDataContext);
