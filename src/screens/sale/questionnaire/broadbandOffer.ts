import type { UserProfile } from '@/app/store/userSlice';
import type { BroadbandAnswerOption } from '../model/broadbandOffersSlice';
import type { SellSimClientData } from '../model/saleRecord';

/** The answers that the app itself knows; those of the back end bring their own numbers. */
enum BroadbandAnswerId {
  Vesmar = 1,
  Other = 2,
  Skip = 3,
}

export const SKIP: BroadbandAnswerOption = { id: BroadbandAnswerId.Skip, text: 'Пропустить' };

/** Skipping has a button of its own. */
export const isOffered = ({ text }: BroadbandAnswerOption) =>
  !['пропустить', 'пропустил'].includes(text.toLowerCase());

/** The client's answer with all that a call about home internet needs; none when that is not known. */
export function broadbandOfferOf(
  { clientAddress, clientInfo, mnp, mnpInfo, subscriberInfo }: SellSimClientData,
  { phoneNumber, outletCode }: UserProfile,
  customerResponse: number,
) {
  if (!clientAddress || !clientInfo || !phoneNumber || !outletCode) return undefined;
  const { region = '', city = '', street = '', house = '' } = clientAddress;
  return {
    sellerLogin: phoneNumber,
    outletCode,
    customerResponse,
    region,
    city,
    street,
    house,
    building: clientAddress.building || undefined,
    flat: clientAddress.flat || undefined,
    frame: clientAddress.frame || undefined,
    zipCode: clientAddress.zipCode || undefined,
    firstName: clientInfo.firstName,
    lastName: clientInfo.lastName,
    msisdn: (mnp ? mnpInfo?.newPhoneNumber : subscriberInfo?.[0]?.msisdn) ?? '',
  };
}
