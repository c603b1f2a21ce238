import { apiCatalogue } from '@/api/apiCatalogue';
import { log } from '@/platform/log';
import { answer, number } from '@/platform/shapes';
import type { SimInOrder } from '../model/simCards';

const refusal = answer({ response: answer({ status: number }) });

/** Without either the card is not reserved, and is sold as an ordinary one. */
interface Reservation {
  mainClientName?: string;
  isUnknownAccount?: boolean;
}

export async function reserveCard(card: SimInOrder, account: string): Promise<Reservation> {
  try {
    const { data } = await apiCatalogue.b2bApi.createReservedDolvenikAbonent({
      mainClientPersonalAccountNumber: account,
      msisdn: card.msisdn,
      iccId: card.icc,
      branchId: card.branchId,
    });
    return { mainClientName: data.mainClientName };
  } catch (failure) {
    if (refusal(failure).response.status === 404) return { isUnknownAccount: true };
    log.warn('The business card is not reserved');
    return {};
  }
}
