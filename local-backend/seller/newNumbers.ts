/*
 * Sells new numbers in two steps. The pre-sale checks the seller's right, the tariff, the category
 * and the card, takes the number out of the shop and records the sale under a simCardId. The
 * binding finds that record again, compares the amount, gives the card to the client and marks the
 * record as bound. A card for a web-shop order has no such record and takes its number from the
 * order or from itself. The status call reads the same records.
 */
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
  WrongRequest,
} from '../core/shapes';
import { now, type World } from '../core/world';
import type { Seller } from '../people/sellers';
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
import { ILL_FATED, takeNumber, termsOfNumber } from './freeNumbers';
import { outletByCode } from './outlets';
import { enterSale } from './salesHistory';
import { costsOfOptions, tariffs } from './shopDirectory';
import { cardByIcc, cardByNumber, sellCard } from './simCards';
import { type SoldNumber, STATUS, soldNumbers, stateOf } from './soldNumbers';
import { handOutItem } from './webShopOrders';

/**
 * In roubles, like the tariff fee and the number's price to which it is added.
 */
const CONNECTION_FEE = 50;

const id = either(text, number);
/**
 * Takes 1500 as well as "1500" or "99.5"; as text, a sign or a comma is refused.
 */
const rouble = either(number, textLike(/^\d+(\.\d+)?$/, 'an amount'));
const service = { name: text, billingId: text };

/** A number that was given unasked comes without one. */
const msisdnCategory = optional(oneOf(1, 2, 3, 4));

const preSale = record({
  msisdn: elevenDigits,
  msisdnCategory,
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

/**
 * The fields that both kinds of binding share. Each kind adds its own, and simCardId is in the
 * first kind only, which is how the handler tells them apart.
 */
const binding = {
  ...sale,
  clientInfo: record(clientInfo),
  isConfirmData: oneOf(false),
  branchId: id,
  amount: number,
  simTypeId: oneOf(1, 2),
};

/** A card or eSIM whose number the seller has chosen, after its pre-sale. */
const newNumberBinding = record({
  ...binding,
  clientAddress: record(clientAddress),
  subscriberInfo: record({ icc: optional(icc), msisdn: elevenDigits, eshopOrderId: text }),
  ICC: optional(icc),
  isTopUpPhoneBalance: flag,
  simCardId: number,
  msisdnPrice: number,
  msisdnCategory,
  services: list(record({ id: number, name: text, cost: number })),
});

/** A card that hands out an item of a web-shop order. */
const webShopBinding = record({
  ...binding,
  clientAddress: record(clientAddressWithPartnerForm),
  subscriberInfo: record({ ICC: icc, msisdn: text, eshopOrderId: text }),
  ICC: icc,
  isTopUpPhoneBalance: oneOf(false),
  msisdnPrice: rouble,
});

type NewNumberBinding = ReturnType<typeof newNumberBinding>;

/**
 * One of the given rights is enough.
 */
function expectRight({ permissions }: Seller, ...rights: string[]) {
  if (!rights.some((right) => permissions.includes(right))) {
    throw refused({ resultInfo: 'Недостаточно прав для выполнения операции' }, 403);
  }
}

/** Kopecks, by the shop's own prices: the app's figure has to be this one. */
function dueAmount(world: World, seller: Seller, sold: SoldNumber, { services }: NewNumberBinding) {
  const costs = costsOfOptions(sold.tariff);
  // A service that the tariff does not offer has no cost in the map, and undefined equals no
  // number, so it is refused just like a wrong cost.
  if (services.some((one) => costs.get(String(one.id)) !== one.cost)) {
    throw new WrongRequest('body.services: one of them is not offered at this cost');
  }
  // In this channel the client pays for the services alone: two at 100 and 50 roubles make 15000
  // kopecks.
  if (outletByCode(seller.outletCode)?.channel.name === 'MB') {
    return 100 * services.reduce((sum, { cost }) => sum + cost, 0);
  }
  // An eSIM sold without a card has no balance to set against the price.
  const balance = (sold.icc && cardByIcc(world, sold.icc)?.balance) || 0;
  // With a fee of 500, a number for 1000 and 300 on the card, 500 + 1000 + 50 - 300 = 1250
  // roubles, or 125000 kopecks. A balance above the price gives 0, never a negative amount.
  return 100 * Math.max(sold.tariff.abonentFee + sold.msisdnPrice + CONNECTION_FEE - balance, 0);
}

/** Gives a card to the client, with the number that it is to have. */
function bindCard(world: World, cardIcc: string, msisdn: string, document: string) {
  // Comes before the card is sold, so that a number already in use does not cost the seller a
  // card.
  if (cardByNumber(world, msisdn)?.soldTo) throw refused({ resultInfo: 'Номер уже подключен' });
  const card = cardByIcc(world, cardIcc);
  // The result is a fault to show to the seller, or nothing when the card was sold.
  const fault = sellCard(card, document);
  if (fault) throw refused({ resultInfo: fault });
  if (card) card.msisdn = msisdn;
}

const notChosen = () => refused({ resultInfo: 'Номер не был выбран для этой SIM-карты' });

function bindNewNumber(world: World, seller: Seller, body: NewNumberBinding) {
  const { msisdn } = body.subscriberInfo;
  // All three have to agree with the pre-sale. A sale without a card has no icc, and so matches a
  // binding that leaves out ICC.
  const sold = soldNumbers(world).find(
    (one) => one.simCardId === body.simCardId && one.msisdn === msisdn && one.icc === body.ICC,
  );
  if (!sold) throw notChosen();
  if (sold.boundAt !== undefined) throw refused({ resultInfo: 'Номер уже подключен' });
  // Either right allows a top-up; a binding without one needs neither.
  if (body.isTopUpPhoneBalance) expectRight(seller, 'DV:KmrPaymentCreate', 'DV:KumraEmployee');
  if (body.amount !== dueAmount(world, seller, sold, body)) {
    throw new WrongRequest('body.amount: it is not what this sale costs');
  }
  // This can still refuse, so the record is marked as bound only afterwards, and a refused card
  // leaves it open for another attempt.
  if (sold.icc) bindCard(world, sold.icc, msisdn, documentOf(body.clientIdentityCard));
  sold.boundAt = now(world);
  // For the number that fails to register the binding still succeeds, but no sale enters the
  // history.
  if (msisdn !== ILL_FATED.failsToRegister) enterSale(world, seller, msisdn, sold.tariff.name);
  if (body.isTopUpPhoneBalance) sold.topUp = body.amount;
}

export const newNumbers = [
  call(
    'POST /simsellservice/api/v1/SimSale/Sell',
    signedIn,
    { body: preSale },
    ({ body, caller, world }) => {
      const { msisdn } = body;
      const isESim = body.simTypeId === 2;
      expectRight(caller.seller, isESim ? 'DV:UntemplatedESIMSell' : 'DV:UntemplatedSIMSell');
      const tariff = tariffs.find(({ slug }) => slug === body.tariffSlug);
      // An unknown slug would leave tariff undefined and fail here too, so the code below can rely
      // on having one.
      if (tariff?.billingId !== body.rate.billingId || tariff.abonentFee !== body.rate.price) {
        throw new WrongRequest('body.rate: it is not the tariff that the slug names');
      }
      const terms = termsOfNumber(msisdn);
      // A missing category counts as 1, the ordinary one. A silver number, whose code is 2, is
      // therefore refused unless the category is sent.
      if (terms && terms.code !== (body.msisdnCategory ?? 1)) {
        throw new WrongRequest('body.msisdnCategory: it is not the category of this number');
      }
      const card = body.icc && cardByIcc(world, body.icc);
      // A card that was named has to exist and be unsold, even for an eSIM. Without a card only an
      // eSIM can go on.
      const isCardFree = body.icc ? card && !card.soldTo : isESim;
      // takeNumber has to stay last, because it takes the number away: an unfit card stops the
      // chain earlier and leaves the number in the shop. Failure is reported as a status in a
      // normal answer, not as a refusal.
      if (!terms || !isCardFree || !takeNumber(world, msisdn)) {
        return { msisdn, statusId: STATUS.failed };
      }
      // The first sale gets 90001 and the next 90002. The ids stay unique as long as records are
      // only added, and the first order id becomes 7000000090001.
      const simCardId = 90_001 + soldNumbers(world).length;
      soldNumbers(world).push({
        simCardId,
        msisdn,
        icc: body.icc,
        tariff,
        msisdnPrice: terms.price,
      });
      // The price leaves out the connection fee, which is added when the binding is checked: 500
      // for the tariff and 1000 for the number give 1500 here and 1550 there, before any balance.
      return {
        msisdn,
        statusId: STATUS.creatingOrder,
        simCardId,
        eShopOrderId: `70000000${simCardId}`,
        price: tariff.abonentFee + terms.price,
        msisdnPrice: terms.price,
      };
    },
  ),

  call(
    'POST /simcard/api/v1/SimCard/binding',
    signedIn,
    { body: either(newNumberBinding, webShopBinding) },
    ({ body, caller, world }) => {
      const { msisdn, eshopOrderId } = body.subscriberInfo;
      if ('simCardId' in body) bindNewNumber(world, caller.seller, body);
      else {
        handOutItem(world, { eshopOrderId, msisdn, simTypeId: body.simTypeId }, (ordered) => {
          const card = cardByIcc(world, body.ICC);
          // The number in the order goes before the one already on the card. When neither exists,
          // the binding is refused before the card is touched.
          const given = ordered ?? card?.msisdn;
          if (!given) throw notChosen();
          bindCard(world, body.ICC, given, documentOf(body.clientIdentityCard));
          // Follows bindCard, so a refused card leaves no entry in the history.
          enterSale(world, caller.seller, given, card?.trplName);
        });
      }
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
        .map((sold) => stateOf(world, sold)),
    }),
  ),
];
