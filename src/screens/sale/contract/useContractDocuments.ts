import { apiCatalogue } from '@/api/apiCatalogue';
import { useLoaded } from '@/api/useLoaded';
import { useAppSelector } from '@/app/store/store';

type ListCall =
  'getAgreementsList' | 'getMnpAgreementsList' | 'getAgreementsListForBeautifulNumber';

/** Nothing while the list is awaited, or not wanted; empty when it did not come. */
function useList(call: ListCall | undefined) {
  const { value, hasFailed } = useLoaded(
    call,
    (wanted) => apiCatalogue.simcard[wanted](),
    'A list of contract documents is not known',
  );
  return value?.content ?? (value || hasFailed ? [] : undefined);
}

/** The documents of this kind of sale, then those of a special number; nothing until some are there. */
export function useContractDocuments(isMnp: boolean) {
  const hasBeautifulNumber = useAppSelector(({ sellSim }) => sellSim.hasBeautifulNumber);
  const main = useList(isMnp ? 'getMnpAgreementsList' : 'getAgreementsList');
  const special = useList(hasBeautifulNumber ? 'getAgreementsListForBeautifulNumber' : undefined);
  return (main ?? special) && [...(main ?? []), ...(special ?? [])];
}
