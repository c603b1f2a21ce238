import { useEffect, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { whileWanted } from '@/api/latestOnly';
import { useAppSelector } from '@/app/store/store';
import { log } from '@/platform/log';
import type { ContractDocument } from '../model/saleRoutes';

type ListCall =
  'getAgreementsList' | 'getMnpAgreementsList' | 'getAgreementsListForBeautifulNumber';

/** Nothing while the list is awaited, or not wanted. */
function useList(call: ListCall | undefined) {
  const [list, setList] = useState<{ documents: ContractDocument[]; hasFailed?: boolean }>();
  const repeats = useTimesToRepeat(Boolean(list?.hasFailed));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each repeat asks anew
  useEffect(() => {
    if (!call) return;
    return whileWanted((isWanted) => {
      apiCatalogue.simcard[call]()
        .then(({ content = [] }) => ({ documents: content }))
        .catch(() => {
          log.warn('A list of contract documents is not known');
          return { documents: [], hasFailed: true };
        })
        .then((outcome) => isWanted() && setList(outcome));
    });
  }, [call, repeats]);
  return call && list?.documents;
}

/** The documents of this kind of sale, then those of a special number; nothing until some are there. */
export function useContractDocuments(isMnp: boolean) {
  const hasBeautifulNumber = useAppSelector(({ sellSim }) => sellSim.hasBeautifulNumber);
  const main = useList(isMnp ? 'getMnpAgreementsList' : 'getAgreementsList');
  const special = useList(hasBeautifulNumber ? 'getAgreementsListForBeautifulNumber' : undefined);
  return (main ?? special) && [...(main ?? []), ...(special ?? [])];
}
