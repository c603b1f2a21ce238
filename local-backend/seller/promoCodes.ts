/*
 * Lists the promo codes a seller has earned. The codes are built once from the world's clock and
 * kept by phone number, and the one call here reads them only for the seller who is signed in.
 */
import { call } from '../core/call';
import { DAY } from '../core/time';
import { memory, now } from '../core/world';
import { refused } from './answers';
import { signedIn } from './doors';

interface PromoCode {
  value: string;
  creationDate: string;
  /** Days. */
  expirePeriod: number;
  promoCodeType: { id: number; name: string };
  /**
   * What is filled in depends on how the code was earned: the one for a transferred number has
   * `mnpMsisdn`, the one for home internet has `broadbandOrderId`.
   */
  clientMsisdn?: string;
  mnpMsisdn?: string;
  broadbandOrderId?: string;
}

/** By the seller's phone number. */
const promoCodes = memory((world) => {
  // Three days back from the clock, so the codes start out partly used up: DOM300, valid for 14
  // days, has 11 left.
  const creationDate = new Date(now(world) - 3 * DAY).toISOString();
  const codes: PromoCode[] = [
    {
      value: 'KUMRA15',
      creationDate,
      expirePeriod: 30,
      promoCodeType: { id: 1, name: 'За продажу SIM-карты' },
      clientMsisdn: '79582000004',
    },
    {
      value: 'pereezd20',
      creationDate,
      expirePeriod: 60,
      promoCodeType: { id: 2, name: 'За перенос номера' },
      clientMsisdn: '79582000004',
      mnpMsisdn: '79161234567',
    },
    {
      value: 'DOM300',
      creationDate,
      expirePeriod: 14,
      promoCodeType: { id: 3, name: 'За домашний интернет' },
      clientMsisdn: '79582000002',
      broadbandOrderId: '40012345',
    },
  ];
  return new Map([['9580000001', codes]]);
});

export const promoCodeCalls = [
  call(
    'GET /simsalesdiscountservice/api/v1/Promocodes/seller/:phoneNumber',
    signedIn,
    {},
    ({ path, caller, world }) => {
      if (path.phoneNumber !== caller.seller.phoneNumber) {
        throw refused({ resultInfo: 'Чужие промокоды недоступны' }, 403);
      }
      // Sellers without codes get an empty list, not an error.
      return { promocodes: promoCodes(world).get(path.phoneNumber) ?? [] };
    },
  ),
];
