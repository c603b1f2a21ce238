import { call } from '../core/call';
import { elevenDigits } from '../core/phones';
import {
  either,
  flag,
  list,
  number,
  oneOf,
  optional,
  record,
  text,
  textLike,
} from '../core/shapes';
import { memory, now, type World } from '../core/world';
import { done, refused } from './answers';
import {
  clientAddress,
  clientAddressWithPartnerForm,
  clientInfo,
  documentOf,
  icc,
  sale,
} from './client';
import { signedIn } from './doors';
import { priceOfNumber, takeNumber, tariffs } from './shopDirectory';
import { cardByIcc, cardByNumber, sellCard } from './simCards';
import { isOrderedNumber } from './webShopOrders';

const STATUS = { creatingOrder: 1, register: 2, registered: 3, failed: 8 } as const;

/** A number that was taken for a card, from the pre-sale on. */
interface SoldNumber {
  simCardId: number;
  msisdn: string;
  icc: string;
  boundAt?: number;
}

/** The sale goes through its statuses in this time after the client was bound. */
const REGISTRATION = { starts: 3000, ends: 8000 };

const soldNumbers = memory(() => [] as SoldNumber[]);

function statusOf(world: World, { boundAt }: SoldNumber) {
  const age = boundAt === undefined ? 0 : now(world) - boundAt;
  if (age >= REGISTRATION.ends) return STATUS.registered;
  return age >= REGISTRATION.starts ? STATUS.register : STATUS.creatingOrder;
}

const id = either(text, number);
const rouble = either(number, textLike(/^\d+(\.\d+)?$/, 'an amount'));
const service = { name: text, billingId: text };

const preSale = record({
  msisdn: elevenDigits,
  msisdnCategory: oneOf(1, 2, 3, 4),
  branchId: text,
  tariffSlug: oneOf(...tariffs.map(({ slug }) => slug)),
  simTypeId: oneOf(1, 2),
  siteId: id,
  icc: optional(icc),
  canPassSell: optional(flag),
  rate: record({ ...service, slug: text, price: number }),
  additionalServices: optional(list(record({ ...service, price: number }))),
  additionalServicesPrice: optional(number),
  installmentPlan: optional(record(service)),
});

const binding = {
  ...sale,
  clientInfo: record(clientInfo),
  isConfirmData: oneOf(false),
  branchId: id,
  amount: number,
  simTypeId: oneOf(1, 2),
  ICC: icc,
};

/** A card whose number the seller has chosen, after its pre-sale. */
const newNumberBinding = record({
  ...binding,
  clientAddress: record(clientAddress),
  subscriberInfo: record({ icc, msisdn: elevenDigits, eshopOrderId: text }),
  isTopUpPhoneBalance: flag,
  simCardId: number,
  msisdnPrice: number,
  msisdnCategory: oneOf(1, 2, 3, 4),
  services: list(record({ id: number, name: text, cost: number })),
});

/** A card that hands out an item of a web-shop order. */
const webShopBinding = record({
  ...binding,
  clientAddress: record(clientAddressWithPartnerForm),
  subscriberInfo: record({ ICC: icc, msisdn: elevenDigits, eshopOrderId: text }),
  isTopUpPhoneBalance: oneOf(false),
  msisdnPrice: rouble,
});

export const newNumbers = [
  call(
    'POST /simsellservice/api/v1/SimSale/Sell',
    signedIn,
    { body: preSale },
    ({ body, world }) => {
      const card = body.icc && cardByIcc(world, body.icc);
      const { msisdn } = body;
      if (!card || card.soldTo || !takeNumber(world, msisdn)) {
        return { msisdn, statusId: STATUS.failed };
      }
      const sold = { simCardId: 90_001 + soldNumbers(world).length, msisdn, icc: card.icc };
      soldNumbers(world).push(sold);
      const msisdnPrice = priceOfNumber(msisdn);
      return {
        msisdn,
        statusId: STATUS.creatingOrder,
        simCardId: sold.simCardId,
        eShopOrderId: `70000000${sold.simCardId}`,
        price: body.rate.price + msisdnPrice,
        msisdnPrice,
      };
    },
  ),

  call(
    'POST /simcard/api/v1/SimCard/binding',
    signedIn,
    { body: either(newNumberBinding, webShopBinding) },
    ({ body, world }) => {
      const { msisdn, eshopOrderId } = body.subscriberInfo;
      if (body.isTopUpPhoneBalance) {
        throw refused({ resultInfo: 'Пополнение по QR-коду пока не поддерживается' }, 501);
      }
      const preSold = soldNumbers(world).find(
        (one) =>
          'simCardId' in body &&
          one.simCardId === body.simCardId &&
          one.msisdn === msisdn &&
          one.icc === body.ICC,
      );
      const isOrdered = !('simCardId' in body) && isOrderedNumber(world, eshopOrderId, msisdn);
      if (!preSold && !isOrdered) {
        throw refused({ resultInfo: 'Номер не был выбран для этой SIM-карты' });
      }
      if (cardByNumber(world, msisdn)?.soldTo) throw refused({ resultInfo: 'Номер уже подключен' });
      const card = cardByIcc(world, body.ICC);
      const fault = sellCard(card, documentOf(body.clientIdentityCard));
      if (fault) throw refused({ resultInfo: fault });
      if (card) card.msisdn = msisdn;
      if (preSold) preSold.boundAt = now(world);
      return done();
    },
  ),

  call(
    'POST /simsellservice/api/v1/SimSale/SimStatus',
    signedIn,
    { body: record({ simCardIds: list(number) }) },
    ({ body, world }) => ({
      simCards: soldNumbers(world)
        .filter(({ simCardId }) => body.simCardIds.includes(simCardId))
        .map((sold) => ({ simCardId: sold.simCardId, statusId: statusOf(world, sold) })),
    }),
  ),
];
