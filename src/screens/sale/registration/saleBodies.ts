import { newUuid } from '@/platform/random/uuid';
import { type EshopOrder, itemOfHandOut } from '@/screens/eshop-orders/model/eshopOrder';
import type { SellSimClientData } from '../model/saleRecord';
import { type ScannedSimCard, toKopecks, topUpAmount } from '../model/simCards';
import { SimSellType } from '../model/simVocabulary';

/** The client as recorded; a migration card that is empty is none. */
export function recordedClient(data: SellSimClientData) {
  const isCardFilled = Object.values(data.clientMigrationCard ?? {}).some((value) => value !== '');
  return {
    clientInfo: data.clientInfo,
    clientIdentityCard: data.clientIdentityCard,
    clientAddress: data.clientAddress,
    clientMigrationCard: isCardFilled ? data.clientMigrationCard : undefined,
    isInformation: data.isInformation,
  };
}

/** What every request about a signed contract begins with. */
const signedClient = (data: SellSimClientData) => ({
  ...recordedClient(data),
  clientInfo: { ...data.clientInfo, email: data.clientInfo?.email || undefined },
  geolocation: data.geolocation,
  isConfirmData: false,
});

/** Only a web-shop order is handed out with the partner's form of the address. */
const addressWithoutPartnerForm = ({ clientAddress }: SellSimClientData) => ({
  ...clientAddress,
  addressForMappingByVSM: undefined,
});

/** All stock cards of a sale go in one request. */
export const clientSaleRequest = (data: SellSimClientData) => ({
  ...signedClient(data),
  clientAddress: addressWithoutPartnerForm(data),
  requestUuid: newUuid(),
  subscriberInfo: data.subscriberInfo,
});

export interface BindingTerms {
  /** Every card is topped up, whatever was chosen for it. */
  isTopUp: boolean;
  isMonobrand: boolean;
}

/** One request for each new-number card whose pre-sale went well. */
export const newNumberBindings = (data: SellSimClientData, terms: BindingTerms) =>
  (data.untemplatedSimData ?? [])
    .filter(({ isError }) => !isError)
    .map((sim) => ({
      ...signedClient(data),
      clientAddress: addressWithoutPartnerForm(data),
      requestUuid: newUuid(),
      subscriberInfo: { icc: sim.icc, msisdn: sim.msisdn, eshopOrderId: sim.eShopOrderId },
      branchId: sim.branchId,
      isTopUpPhoneBalance: terms.isTopUp || (sim.needPayment ?? false),
      amount: toKopecks(topUpAmount(sim, terms.isMonobrand)),
      simCardId: sim.simCardId,
      simTypeId: sim.simTypeId,
      ICC: sim.icc,
      msisdnPrice: sim.msisdnPrice ?? 0,
      msisdnCategory: sim.msisdnCategory,
      services: sim.services,
    }));

/** One request for each card that is handed out for a web-shop order. */
export const handOutBindings = (
  data: SellSimClientData,
  cards: ScannedSimCard[],
  order: EshopOrder | undefined,
) =>
  cards.map(({ ICC, phoneNumber, eshopOrderId, balance }, index) => ({
    ...signedClient(data),
    requestUuid: newUuid(),
    subscriberInfo: { ICC, msisdn: phoneNumber, eshopOrderId },
    branchId: order?.branchId,
    isTopUpPhoneBalance: false,
    amount: 0,
    simTypeId:
      itemOfHandOut(order, eshopOrderId, index)?.sim === 'ESIM'
        ? SimSellType.eSIM
        : SimSellType.SIM,
    ICC,
    msisdnPrice: balance || 0,
  }));

export type SimBindingRequest = ReturnType<
  typeof newNumberBindings | typeof handOutBindings
>[number];
