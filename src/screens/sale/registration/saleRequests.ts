import { apiCatalogue } from '@/api/apiCatalogue';
import { getLocation } from '@/api/device/location';
import { answerOf, failIfRefused, resultTypes } from '@/api/requestParts';
import { log } from '@/platform/log';
import type { InternetOrdersSlice } from '@/screens/eshop-orders/model/internetOrdersSlice';
import type { SimBindingResult, StockCardsAnswer } from '../model/saleAnswers';
import type { SellSimClientData } from '../model/saleRecord';
import {
  type BindingTerms,
  clientSaleRequest,
  handOutBindings,
  newNumberBindings,
  type SimBindingRequest,
} from './saleBodies';

// None of these fails, and none is repeated: a request without an answer may have been carried out.

const { simcard } = apiCatalogue;

/** Registers the stock cards; without any there is no answer. */
export async function sellTemplatedSimRequest(
  data: SellSimClientData,
): Promise<StockCardsAnswer | undefined> {
  if (!data.subscriberInfo?.length) return undefined;
  return simcard
    .sellMultipleSim(clientSaleRequest(data))
    .catch(() => ({ resultType: resultTypes.ERROR }));
}

function simBindingRequest(request: SimBindingRequest): Promise<SimBindingResult> {
  const { msisdn } = request.subscriberInfo;
  return simcard
    .bindingSim(request)
    .then(failIfRefused)
    .then(
      (response) => ({ msisdn, response, result: true }),
      (failure) => ({ msisdn, response: answerOf(failure), result: false }),
    );
}

export const sellUntemplatedSimRequest = (data: SellSimClientData, terms: BindingTerms) =>
  Promise.all(newNumberBindings(data, terms).map(simBindingRequest));

export const sellUntemplatedInternetOrderRequest = (
  data: SellSimClientData,
  { scannedSIMcards, currentOrder }: InternetOrdersSlice,
) => Promise.all(handOutBindings(data, scannedSIMcards, currentOrder).map(simBindingRequest));

/** Tells the back end that a sale is tried again after a loss of connection. */
export async function logSaleAttempt({ infoData = [] }: SellSimClientData) {
  try {
    await simcard.logSaleEvent({
      eventType: 'SELL_ATTEMPT',
      geolocation: await getLocation(),
      addInformationField: JSON.stringify(infoData),
    });
  } catch (error) {
    log.warn('ERROR while logging SALE_ATTEMPT => ', error);
  }
}
