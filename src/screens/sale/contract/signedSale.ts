import { SellerPermissions } from '@/api/tokenClaims';
import { isInformationOf, type SellSimClientData } from '../model/saleRecord';
import type { SellSimSlice } from '../model/sellSimSlice';
import { priceSumOf } from '../model/signedCards';
import { getSimServicesCost, type SimSummaryItem } from '../model/simCards';
import { isMonobrandChannel } from '../model/simVocabulary';

/** What the client signs for, after the name. */
export const cardsTextOf = (cards: SimSummaryItem[]) =>
  `${cards.length} SIM на ${cards.length > 1 ? 'общую ' : ''}сумму ${priceSumOf(cards)}\u00a0₽.`;

interface Signing {
  signature: string;
  agreements: SellSimSlice['agreements'];
  geolocation: string;
}

/** What belongs to a number transfer, to the steps before the signature, or to the result. */
type NotSigned = 'mnp' | 'mnpInfo' | 'isMultipleInternetOrder' | 'resultScreenData';

/** The record that is registered: what the client has signed, and nothing else. */
export const signedRecordOf = (
  data: SellSimClientData,
  { signature, agreements, geolocation }: Signing,
): SellSimClientData =>
  ({
    clientInfo: { ...data.clientInfo, signature },
    clientIdentityCard: data.clientIdentityCard,
    clientAddress: data.clientAddress,
    clientMigrationCard: data.clientMigrationCard,
    isInformation: isInformationOf(agreements),
    subscriberInfo: (data.infoData ?? []).map(({ ICC, phoneNumber }) => ({
      ICC,
      msisdn: phoneNumber,
    })),
    geolocation,
    infoData: data.infoData,
    untemplatedSimData: data.untemplatedSimData,
    isInternetOrders: data.isInternetOrders ?? false,
  }) satisfies Record<Exclude<keyof SellSimClientData, NotSigned>, unknown>;

interface Seller {
  permissions: string[];
  channelName?: string;
}

/** Which screen takes a signed sale on. */
export function routeAfterSigning(
  { isInternetOrders, infoData = [], untemplatedSimData = [] }: SellSimClientData,
  { permissions, channelName }: Seller,
) {
  if (isInternetOrders) return 'SimSalesRequest';
  const newNumbers = untemplatedSimData.filter(({ isError }) => !isError);
  if (permissions.includes(SellerPermissions.KUMRA_EMPLOYEE)) {
    return infoData.length + newNumbers.length < 2 ? 'SingleSimSaleScreen' : 'SimSalesRequest';
  }
  // In the operator's own shops only services are topped up.
  const isPaymentDue = newNumbers.some(
    (sim) => !isMonobrandChannel(channelName) || getSimServicesCost(sim) > 0,
  );
  return isPaymentDue && permissions.includes(SellerPermissions.KMR_PAYMENT_CREATE)
    ? 'SimPaymentScreen'
    : 'SimSalesRequest';
}
