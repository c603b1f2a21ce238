/*
 * Reserves a card of the order against a head account and reports the outcome as a value. The
 * caller reads the fields of the answer instead of catching an error.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { log } from '@/platform/log';
import { answer, number } from '@/platform/shapes';
import type { SimInOrder } from '../model/simCards';

const refusal = answer({ response: answer({ status: number }) });

interface Reservation {
  mainClientName?: string;
  isUnknownAccount?: boolean;
  /** For any other reason; the card stays in the order, as an ordinary one. */
  hasFailed?: boolean;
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
    // A 404 is told apart as an unknown account and goes unlogged. Another failure falls through
    // to the warning and `hasFailed`.
    if (refusal(failure).response.status === 404) return { isUnknownAccount: true };
    log.warn('The business card is not reserved');
    return { hasFailed: true };
  }
}
