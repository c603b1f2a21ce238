import {
  flag,
  list,
  needed,
  nullable,
  number,
  oneOf,
  orElse,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';
import type { AdditionalService, NumberTerms, PreSaleAnswer } from './catalogue';
import { SimSummaryType, SimType, UntemplatedPartyTypeIds } from './simVocabulary';

/** A scanned or typed card, as the back end knows it; an answer that is no record admits none. */
export const simAvailabilityAnswer = record({
  /** Null, unlike a missing one, marks a card that may be prepared for a business client. */
  partyTypeId: nullable(number),
  simTypeId: number,
  icc: text,
  msisdn: text,
  trplName: text,
  balance: number,
  branchId: textOrNumber,
});

export type SimAvailabilityAnswer = Read<typeof simAvailabilityAnswer>;

/** A card or eSIM of the order that is being composed. */
export interface SimInOrder {
  type: SimType;
  /** A `SimSellType`. */
  simTypeId?: number;
  /** An eSIM has none. */
  icc?: string;
  balance?: number;
  /** 11 digits. */
  msisdn?: string;
  /** Of a stock card. */
  tariffName?: string;
  /** Of a stock card. */
  branchId?: string | number;
  /** The `billingId` of the chosen tariff. */
  tariffId?: string | number;
  slug?: string;
  msisdnCategory?: number;
  /** As they were when the card got its number: the catalogue may hold other numbers by now. */
  numberTerms?: NumberTerms;
  /** Its pre-sale has been answered. */
  canPassSell?: boolean;
  /** The back end's own word: the number is no longer free, whether it took or refused it. */
  preSaleAnswer?: PreSaleAnswer;
  /** The pre-sale refused its number. */
  numberNotAvailable?: boolean;
  additionalServices?: AdditionalService[];
  installmentPlan?: { name: string; billingId?: string | number };
}

/** A card that has its number: one from the stock, or one that is handed out for a web-shop order. */
export const scannedSimCard = record({
  phoneNumber: needed(text),
  ICC: text,
  /** The tariff's name. */
  rate: text,
  balance: textOrNumber,
  /** The order's id; in an order of several items also ":" and the item's position from 1. */
  eshopOrderId: text,
});

export type ScannedSimCard = Read<typeof scannedSimCard>;

/** A card for a new number, or an eSIM, after its pre-sale. */
export const untemplatedSim = record({
  type: needed(oneOf(SimType.NonTemplated, SimType.ESim)),
  simTypeId: number,
  msisdn: needed(text),
  tariffName: text,
  /** The pre-sale refused it, and none of the fields below is there. */
  isError: orElse(flag, false),
  icc: text,
  simCardId: textOrNumber,
  eShopOrderId: textOrNumber,
  branchId: text,
  price: number,
  balance: number,
  /** Tariff fee, number and connection, as the order showed them. */
  orderPrice: number,
  /** The client tops it up by QR code. */
  needPayment: flag,
  msisdnPrice: number,
  msisdnCategory: number,
  /** The installment plan is the last of them, and costs nothing. */
  services: list(record({ id: number, name: text, cost: number })),
});

export type UntemplatedSim = Read<typeof untemplatedSim>;

/** A card as the client reads it before signing. */
export interface SimSummaryItem {
  type: SimSummaryType;
  msisdn: string;
  icc?: string;
  tariff?: string;
  price?: string | number;
}

export const isForNewNumber = ({ partyTypeId }: SimAvailabilityAnswer) =>
  UntemplatedPartyTypeIds.some((id) => id === partyTypeId);

/** The order's entry for an available card, and whether the order holds that card already. */
export function prepareNewSim(card: SimAvailabilityAnswer, sims: SimInOrder[]) {
  const { simTypeId, icc, balance, msisdn, trplName: tariffName, branchId } = card;
  const newSim: SimInOrder = isForNewNumber(card)
    ? { type: SimType.NonTemplated, simTypeId, icc, balance }
    : { type: SimType.Templated, simTypeId, icc, balance, msisdn, tariffName, branchId };
  const isExists = sims.some(
    (sim) => (icc && sim.icc === icc) || (newSim.msisdn && sim.msisdn === newSim.msisdn),
  );
  return { newSim, isExists };
}

/** The stock cards of an order. */
export const prepareTemplateSims = (sims: SimInOrder[]): ScannedSimCard[] =>
  sims
    .filter(({ type }) => type === SimType.Templated)
    .map(({ msisdn = '', tariffName, balance, icc }) => ({
      phoneNumber: msisdn,
      rate: tariffName,
      balance: balance?.toString(),
      ICC: icc,
    }));

export const formatInternetSimToSimData = (cards: ScannedSimCard[]): SimSummaryItem[] =>
  cards.map(({ phoneNumber, ICC, rate, balance }) => ({
    type: SimSummaryType.Templated,
    msisdn: phoneNumber,
    icc: ICC,
    tariff: rate,
    price: balance,
  }));

/** In roubles; one that is not known counts as 0. */
export const balanceOf = ({ balance }: ScannedSimCard) => number(balance) ?? 0;

export const toKopecks = (roubles: number) => Math.round(roubles * 100);

/** Added in kopecks, so that 0.1 and 0.2 make 0.3. */
export const sumOfRoubles = (amounts: number[]) =>
  amounts.reduce((sum, amount) => sum + toKopecks(amount), 0) / 100;

export const getSimServicesCost = ({ services = [] }: Pick<UntemplatedSim, 'services'>) =>
  sumOfRoubles(services.map(({ cost = 0 }) => cost));

/** What the client pays into a new-number card, in roubles: bound with it, and shown at its QR code. */
export const topUpAmount = (sim: UntemplatedSim, isMonobrand: boolean) =>
  Math.max(
    isMonobrand
      ? getSimServicesCost(sim)
      : sumOfRoubles([sim.orderPrice ?? 0, -(sim.balance ?? 0)]),
    0,
  );
