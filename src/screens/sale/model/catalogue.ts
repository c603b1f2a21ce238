import {
  dictionary,
  flag,
  list,
  needed,
  number,
  orElse,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

/** A tariff that the outlet's web shop sells with a new number. Amounts are roubles. */
export const shopTariff = record({
  billingId: needed(textOrNumber),
  slug: needed(text),
  name: text,
  abonentFee: number,
  abonentFeePeriod: text,
  internetPackage: number,
  internetPackageUom: text,
  callsPackageOtherRussia: number,
  smsPackageRussia: number,
  unlimitedPhoneCallsKumra: text,
  /** By application: whether its traffic is unmetered. */
  unlimitedMedia: dictionary(flag),
  /** A card gets this tariff until another one is chosen. */
  defaultTariffForNumberSets: flag,
});

export type ShopTariff = Read<typeof shopTariff>;

/** Free numbers of one price. */
export const numberCategory = record({
  price: number,
  /** 0 is no reduction. */
  salePrice: number,
  categorySlug: text,
  numbersList: orElse(list(text), []),
});

export type NumberCategory = Read<typeof numberCategory>;

/** What a number costs and whether it is a special one: its category without the other numbers. */
export type NumberTerms = Omit<NumberCategory, 'numbersList'>;

/** A way to pay a tariff's fee in two parts. */
export const installmentPlan = record({
  name: needed(text),
  billingId: textOrNumber,
  firstPayment: needed(number),
  secondPayment: number,
});

export type InstallmentPlan = Read<typeof installmentPlan>;

/** Its price is that of a month. */
const additionalService = record({ billingId: needed(textOrNumber), name: text, price: number });

export type AdditionalService = Read<typeof additionalService>;

export const serviceCategory = record({
  id: needed(textOrNumber),
  name: text,
  additionalServices: orElse(list(additionalService), []),
});

export type ServiceCategoryData = Read<typeof serviceCategory>;

/** What the back end says when a number is taken for a card. */
export const preSaleAnswer = record({
  statusId: needed(number),
  simCardId: textOrNumber,
  eShopOrderId: textOrNumber,
  price: number,
  msisdnPrice: number,
});

export type PreSaleAnswer = Read<typeof preSaleAnswer>;
