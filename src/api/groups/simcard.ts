/*
 * Gathers the requests around selling a SIM card: checking and selling cards, transferring a
 * number, looking up countries and department names, listing contract documents, and reading promo
 * codes and tariff extras. The methods keep no state and do not call one another, so the order of
 * the steps of a sale is up to the caller. Each passes its input on nearly unchanged, together
 * with a shape for the answer; the two calls that go through securedLong are the sale of several
 * cards and the number transfer.
 */
import { fileName } from '@/app/config/fileName';
import {
  answer,
  list,
  needed,
  number,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';
import { installmentPlan, preSaleAnswer, serviceCategory } from '@/screens/sale/model/catalogue';
import { simStatusResponse, stockCardsAnswer } from '@/screens/sale/model/saleAnswers';
import { simAvailabilityAnswer } from '@/screens/sale/model/simCards';
import { done, envelope } from '../requestParts';
import { path, secured, securedLong, securedQuiet } from './calls';

interface SaleClient {
  name: string;
  surname: string;
  documentNumber: string;
  /**
   * May be left out; checkSalesAvailable then sends 1.
   */
  simCardCount?: number;
}

/**
 * Shared by both citizenship lookups: the one by code reads a single country, the one by typed
 * text a list.
 */
const country = record({ russianCountryName: text, englishCountryName: text });

/**
 * The three agreement lists below read this same shape and differ only in their address.
 */
const contractDocuments = answer({
  content: list(record({ filename: fileName, fileUuid: text, source: text })),
});

/** A code that a seller got for a sale. */
const promocode = record({
  value: needed(text),
  creationDate: text,
  /** Days. */
  expirePeriod: number,
  promoCodeType: record({ id: number, name: text }),
  clientMsisdn: text,
  /** Of a number transfer. */
  mnpMsisdn: text,
  /** Of a home-internet order. */
  broadbandOrderId: textOrNumber,
});

/**
 * Follows the shape above, so a field added there appears here without a second edit.
 */
export type PromocodeEntry = Read<typeof promocode>;

/**
 * Both ways of scanning post here; only the fields in the body tell them apart.
 */
const AVAILABILITY = '/simcard/api/v1/SimCard/availability';

/** The cards of a SIM sale, the number transfer, and what the client's contract needs. */
export const simcard = {
  scanSim: {
    auto: (icc: string) => secured.post(simAvailabilityAnswer, AVAILABILITY, { icc }),
    /** Takes the number and PUK, the ICC, or the PUK and ICC. */
    manual: (msisdn?: string, puk?: string, icc?: string) =>
      secured.post(simAvailabilityAnswer, AVAILABILITY, { msisdn, puk, icc }),
  },

  // Takes the count out of the client to give it a default, then puts it back beside the other
  // fields. A missing count is sent as 1, a count of 3 as 3.
  checkSalesAvailable: ({ simCardCount = 1, ...client }: SaleClient) =>
    securedQuiet.post(done, '/simcard/secured/simcard/saleAvailable/check', {
      ...client,
      simCardCount,
    }),
  // The card is typed as a plain object, so the compiler checks none of its fields; the caller
  // must build it as the service expects. The same holds for the other sale calls typed this way.
  sellSim: (card: object) =>
    securedQuiet.post(preSaleAnswer, '/simsellservice/api/v1/SimSale/Sell', card),
  bindingSim: (card: object) => securedQuiet.post(done, '/simcard/api/v1/SimCard/binding', card),
  sellMultipleSim: (sale: object) =>
    securedLong.post(stockCardsAnswer, '/simcard/secured/simcard/clients/', sale),
  getSimStatus: (cards: { simCardIds: (string | number)[] }) =>
    securedQuiet.post(simStatusResponse, '/simsellservice/api/v1/SimSale/SimStatus', cards),
  logSaleEvent: (event: {
    eventType: 'SELL_ATTEMPT';
    geolocation: string;
    addInformationField: string;
  }) => securedQuiet.post(done, '/report/secured/log/event', event),

  // The new number comes first. Both are strings, so the compiler would not notice if they were
  // swapped.
  checkMNP: (newNumber: string, oldNumber: string) =>
    secured.post(done, '/simcard/secured/mnp/check', { newNumber, oldNumber }),
  sellMnp: (sale: object) => securedLong.post(done, '/simcard/secured/mnp/transfer', sale),
  // The slot arrives as text and is not parsed into a date here.
  getEarliestMnpTimeslot: (number: string) =>
    secured.get(
      envelope(record({ earliestTimeSlot: text })),
      path`/simcard/secured/mnp/earliest/timeslots/${number}`,
    ),
  /** `hours` tells how far the phone's clock is ahead of UTC+3. */
  getAvailableMnpTimeslotsOnDate: (day: string, number: string, hours: number) =>
    secured.get(
      envelope(list(text)),
      path`/simcard/secured/mnp/timeslots/${number}/day/${day}?hours=${hours}`,
    ),

  getCodeCitizenship: (code: string) =>
    secured.get(country, path`/address/secured/address/country/${code}`),
  // Searches by the characters typed so far and may match several countries, whereas
  // getCodeCitizenship puts a code in the path and reads one.
  getCitizenship: (typed: string) =>
    secured.get(list(country), path`/address/secured/address/country?characters=${typed}`),
  // Puts a hyphen after the third character: '123456' is asked for as 123-456. The code must come
  // without its own hyphen, since '123-456' would turn into 123--456.
  fetchDepartmentHints: (code: string) =>
    securedQuiet.get(
      envelope(list(record({ title: text }))),
      path`/address/secured/address/codeufms/${code.slice(0, 3)}-${code.slice(3)}`,
    ),
  // typeAndFields is unknown to the compiler and goes out just as the caller built it.
  checkRegulaFields: (correction: {
    documentType: string;
    geolocation: string;
    typeAndFields: unknown;
  }) => secured.post(done, '/report/secured/adjustment-report/fields/correct', correction),

  getAgreementsList: () =>
    secured.get(contractDocuments, '/kordealer/secured/fs/template_document/list/'),
  getAgreementsListForBeautifulNumber: () =>
    secured.get(contractDocuments, '/kordealer/secured/fs/DOLVENIK_BEAUTIFUL_NUMBER/list/'),
  getMnpAgreementsList: () => secured.get(contractDocuments, '/kordealer/secured/fs/listSorted'),

  // Takes an object although only phoneNumber is used, and that goes into the path, not a query.
  getPromocodes: ({ phoneNumber }: { phoneNumber: string }) =>
    securedQuiet.get(
      answer({ promocodes: list(promocode) }),
      path`/simsalesdiscountservice/api/v1/Promocodes/seller/${phoneNumber}`,
    ),
  getSimServices: (billingId: string | number) =>
    securedQuiet.get(
      record({ additionalServiceCategories: needed(list(serviceCategory)) }),
      path`/simsellservice/api/v1/Tariffs/${billingId}/services`,
    ),
  // Keyed by the same billingId as getSimServices; the two differ in the last part of the path and
  // the list they read.
  getSimInstallments: (billingId: string | number) =>
    securedQuiet.get(
      record({ installments: needed(list(installmentPlan)) }),
      path`/simsellservice/api/v1/Tariffs/${billingId}/installments`,
    ),
};
