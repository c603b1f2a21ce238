import type { SellerApiAnswer } from '../requestParts';
import { path, secured, securedLong, securedQuiet } from './calls';

/** A scanned or typed card, as the back end knows it. */
interface AvailableSim {
  icc?: string;
  msisdn?: string;
  trplName?: string;
  balance?: number;
  partyTypeId?: number;
  simTypeId?: number;
  branchId?: number;
}

interface SaleClient {
  name: string;
  surname: string;
  documentNumber: string;
  simCardCount?: number;
}

interface Country {
  russianCountryName?: string;
  englishCountryName?: string;
}

interface ContractDocuments {
  content?: { filename?: string; fileUuid?: string; source?: string }[];
}

/** A code that a seller got for a sale. */
export interface PromocodeEntry {
  value: string;
  creationDate?: string;
  /** Days. */
  expirePeriod?: number;
  promoCodeType?: { id?: number; name?: string };
  clientMsisdn?: string;
  /** Of a number transfer. */
  mnpMsisdn?: string;
  /** Of a home-internet order. */
  broadbandOrderId?: string | number;
}

const AVAILABILITY = '/simcard/api/v1/SimCard/availability';

/** The cards of a SIM sale, the number transfer, and what the client's contract needs. */
export const simcard = {
  scanSim: {
    auto: (icc: string) => secured.post<AvailableSim>(AVAILABILITY, { icc }),
    /** Takes the number and PUK, the ICC, or the PUK and ICC. */
    manual: (msisdn?: string, puk?: string, icc?: string) =>
      secured.post<AvailableSim>(AVAILABILITY, { msisdn, puk, icc }),
  },

  checkSalesAvailable: ({ simCardCount = 1, ...client }: SaleClient) =>
    securedQuiet.post('/simcard/secured/simcard/saleAvailable/check', { ...client, simCardCount }),
  sellSim: (card: object) =>
    securedQuiet.post<{ msisdn?: string; statusId?: number }>(
      '/simsellservice/api/v1/SimSale/Sell',
      card,
    ),
  bindingSim: (card: object) => securedQuiet.post('/simcard/api/v1/SimCard/binding', card),
  sellMultipleSim: (sale: object) => securedLong.post('/simcard/secured/simcard/clients/', sale),
  getSimStatus: (cards: { simCardIds: (string | number)[] }) =>
    securedQuiet.post<{ simCards?: unknown[] }>('/simsellservice/api/v1/SimSale/SimStatus', cards),
  logSaleEvent: (event: {
    eventType: 'SELL_ATTEMPT';
    geolocation: string;
    addInformationField: string;
  }) => securedQuiet.post('/report/secured/log/event', event),

  checkMNP: (newNumber: string, oldNumber: string) =>
    secured.post('/simcard/secured/mnp/check', { newNumber, oldNumber }),
  sellMnp: (sale: object) => securedLong.post('/simcard/secured/mnp/transfer', sale),
  getEarliestMnpTimeslot: (number: string) =>
    secured.get<SellerApiAnswer<{ earliestTimeSlot?: string }>>(
      path`/simcard/secured/mnp/earliest/timeslots/${number}`,
    ),
  /** `hours` tells how far the phone's clock is ahead of UTC+3. */
  getAvailableMnpTimeslotsOnDate: (day: string, number: string, hours: number) =>
    secured.get<SellerApiAnswer<string[]>>(
      path`/simcard/secured/mnp/timeslots/${number}/day/${day}?hours=${hours}`,
    ),

  getCodeCitizenship: (code: string) =>
    secured.get<Country>(path`/address/secured/address/country/${code}`),
  getCitizenship: (typed: string) =>
    secured.get<Country[]>(path`/address/secured/address/country?characters=${typed}`),
  fetchDepartmentHints: (code: string) =>
    securedQuiet.get<SellerApiAnswer<{ title?: string }[]>>(
      path`/address/secured/address/codeufms/${code.slice(0, 3)}-${code.slice(3)}`,
    ),
  checkRegulaFields: (correction: {
    documentType: string;
    geolocation: string;
    typeAndFields: unknown;
  }) => secured.post('/report/secured/adjustment-report/fields/correct', correction),

  getAgreementsList: () =>
    secured.get<ContractDocuments>('/kordealer/secured/fs/template_document/list/'),
  getAgreementsListForBeautifulNumber: () =>
    secured.get<ContractDocuments>('/kordealer/secured/fs/DOLVENIK_BEAUTIFUL_NUMBER/list/'),
  getMnpAgreementsList: () => secured.get<ContractDocuments>('/kordealer/secured/fs/listSorted'),

  getPromocodes: ({ phoneNumber }: { phoneNumber: string }) =>
    securedQuiet.get<{ promocodes?: PromocodeEntry[] }>(
      path`/simsalesdiscountservice/api/v1/Promocodes/seller/${phoneNumber}`,
    ),
  getSimServices: (billingId: string | number) =>
    securedQuiet.get<{ additionalServiceCategories?: unknown[] }>(
      path`/simsellservice/api/v1/Tariffs/${billingId}/services`,
    ),
  getSimInstallments: (billingId: string | number) =>
    securedQuiet.get<{ installments?: unknown[] }>(
      path`/simsellservice/api/v1/Tariffs/${billingId}/installments`,
    ),
};
