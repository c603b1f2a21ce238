import { createContext, type ReactNode, use, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLatestOnly } from '@/api/latestOnly';
import { useTokenData } from '@/api/tokenClaims';
import { log } from '@/platform/log';
import type { Sale } from '@/screens/sale/model/sale';
import { useSale } from '@/screens/sale/model/sellSimClientDataContext';
import type { PelorinCheckState } from '../model/addressCheck';
import { getSaleCheckParams, processCheckReponse, type SaleAddress } from '../model/saleCheck';
import { getPelorinConfigRequest } from './pelorinConfig';

/** The answer, or null when none came. The sale goes on meanwhile, and is told nothing. */
async function pelorinCheckAddressRequest(address: SaleAddress, userName: string) {
  await getPelorinConfigRequest({ isQuiet: true });
  try {
    return await apiCatalogue.pelorinApi.checkAddress(getSaleCheckParams(address, userName));
  } catch (error) {
    log.warn('The address is not checked for home internet', error);
    return null;
  }
}

interface Check {
  sale: Sale;
  fullAddress: SaleAddress;
  /** None while the check runs. */
  checkState: PelorinCheckState | null;
}

interface Checks {
  newest?: Check;
  start(sale: Sale, fullAddress: SaleAddress): void;
  drop(): void;
}

const PelorinCheckContext = createContext<Checks>({ start() {}, drop() {} });

/** Holds the check of a SIM client's registration address for home internet. */
export function PelorinCheckContextProvider({ children }: { children: ReactNode }) {
  const { userName } = useTokenData();
  const requests = useLatestOnly();
  const [newest, setNewest] = useState<Check>();

  function drop() {
    requests.drop();
    setNewest(undefined);
  }
  async function start(sale: Sale, fullAddress: SaleAddress) {
    if (!userName) return drop();
    const isNewest = requests.begin();
    setNewest({ sale, fullAddress, checkState: null });
    const answer = await pelorinCheckAddressRequest(fullAddress, userName);
    if (isNewest()) setNewest({ sale, fullAddress, checkState: processCheckReponse(answer?.data) });
  }

  return <PelorinCheckContext value={{ newest, start, drop }}>{children}</PelorinCheckContext>;
}

/** The check of the sale that the screen belongs to; that of another sale is never seen. */
export function usePelorinCheckContext() {
  const sale = useSale();
  const { newest, start, drop } = use(PelorinCheckContext);
  const own = newest?.sale === sale ? newest : undefined;
  return {
    fullAddress: own?.fullAddress ?? null,
    checkState: own?.checkState ?? null,
    isLoading: own?.checkState === null,
    /** Runs in the background. */
    checkAddress: (address: SaleAddress) => start(sale, address),
    /** For an address that is entered by hand: it is not the one that was checked. */
    dropCheck: drop,
  };
}
