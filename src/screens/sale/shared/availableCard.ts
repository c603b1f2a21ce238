import { apiCatalogue } from '@/api/apiCatalogue';
import { failIfRefused } from '@/api/requestParts';
import type { SimAvailabilityAnswer } from '../model/simCards';

const { simcard } = apiCatalogue;

/** The card that the back end knows by this ICC, or by number and PUK; fails for one that is not for sale. */
export async function availableCard(
  { msisdn, puk, icc }: { msisdn?: string; puk?: string; icc?: string },
  way: 'scanned' | 'typed',
): Promise<SimAvailabilityAnswer> {
  const asking =
    way === 'scanned' && icc ? simcard.scanSim.auto(icc) : simcard.scanSim.manual(msisdn, puk, icc);
  const card = failIfRefused(await asking);
  return { ...card, icc: card.icc || icc };
}
