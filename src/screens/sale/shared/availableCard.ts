import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { Sale } from '../model/sale';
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

/** The request layer speaks of every failure but one that came with the status of a success. */
export function tellUntold(sale: Sale, failure: unknown) {
  const text = failure === undefined ? SOMETHING_WENT_WRONG : answerOf(failure).resultInfo;
  if (text && sale.isRunning() && !store.getState().app.errorMessage) {
    store.dispatch(showErrorMessageAction(text));
  }
}
