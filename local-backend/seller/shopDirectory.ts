/*
 * Answers the calls a seller makes before selling a new number: which sites, tariffs and free
 * numbers there are, and which services and payment plans go with a tariff. All but the free
 * numbers come from the constants here and are the same in every world. The shape of a query is
 * checked against the same constants, and costsOfOptions prices the options from the very lists
 * that the calls show, so a change to a list reaches both.
 */
import { call } from '../core/call';
import { digits, oneOf, record, textLike } from '../core/shapes';
import { refused } from './answers';
import { signedIn } from './doors';
import { numbersWith, pageOfNumbers } from './freeNumbers';

/**
 * The amounts mean something only together with their units: a fee of 9 by the day isn't cheaper
 * than 450 by the month, and 500 in mb is less than 15 in gb.
 */
export interface Tariff {
  billingId: string;
  slug: string;
  name: string;
  abonentFee: number;
  /**
   * Only 'day' is treated apart, by leaving out the payment plans; a fee for '30days' would get
   * the same plans as one by the month.
   */
  abonentFeePeriod: 'day' | 'month' | '30days';
  internetPackage: number;
  internetPackageUom: 'mb' | 'gb';
  callsPackageOtherRussia: number;
  callsPackageOtherRussiaUom: string;
  smsPackageRussia: number;
  unlimitedPhoneCallsKumra: string;
  /**
   * An open set of flags: one may be false, as unlimitedVK is in the common part, or be missing
   * altogether, as in tariff 1103.
   */
  unlimitedMedia: Record<string, boolean>;
  defaultTariffForNumberSets: boolean;
}

/**
 * Spread first into each tariff, so that the tariff's own members win: 1103 replaces 'month' by
 * 'day' and 'gb' by 'mb'. The spread is shallow, which means that a tariff with its own
 * unlimitedMedia replaces the whole set and inherits none of these flags.
 */
const common = {
  abonentFeePeriod: 'month',
  internetPackageUom: 'gb',
  callsPackageOtherRussiaUom: 'min',
  unlimitedPhoneCallsKumra: 'Безлимит на номера Kumra',
  unlimitedMedia: { unlimitedTelegram: true, unlimitedWhatsApp: true, unlimitedVK: false },
} as const;

/**
 * The billingId is what the calls for services and installments look a tariff up by, so it has to
 * be unique; of two alike, the first would be found.
 */
export const tariffs: Tariff[] = [
  {
    ...common,
    billingId: '1101',
    slug: 'svoy-krug',
    name: 'Свой круг',
    abonentFee: 450,
    internetPackage: 15,
    callsPackageOtherRussia: 500,
    smsPackageRussia: 50,
    defaultTariffForNumberSets: true,
  },
  {
    ...common,
    billingId: '1102',
    slug: 'bolshe-interneta',
    name: 'Больше интернета',
    abonentFee: 700,
    internetPackage: 50,
    callsPackageOtherRussia: 800,
    smsPackageRussia: 100,
    unlimitedMedia: {
      unlimitedVK: true,
      unlimitedOdn: true,
      unlimitedTelegram: true,
      unlimitedWhatsApp: true,
      unlimitedViber: true,
      unlimitedYoutube: true,
    },
    defaultTariffForNumberSets: false,
  },
  {
    ...common,
    billingId: '1103',
    slug: 'na-svyazi',
    name: 'На связи',
    abonentFee: 9,
    abonentFeePeriod: 'day',
    internetPackage: 500,
    internetPackageUom: 'mb',
    callsPackageOtherRussia: 15,
    smsPackageRussia: 0,
    unlimitedMedia: {},
    defaultTariffForNumberSets: false,
  },
];

/**
 * Stands in two categories below, under one billing id. The map of costs keeps one entry for it,
 * which is right only while both places have the same price; sharing the object ensures that.
 */
const antivirus = { billingId: '2102', name: 'Антивирус', price: 99 };

const additionalServiceCategories = [
  {
    id: 1,
    name: 'Безопасность',
    additionalServices: [{ billingId: '2101', name: 'Защита от спама', price: 59 }, antivirus],
  },
  {
    id: 2,
    name: 'Развлечения',
    additionalServices: [{ billingId: '2201', name: 'Музыка без рекламы', price: 149 }],
  },
  {
    id: 3,
    name: 'Интернет',
    additionalServices: [{ billingId: '2301', name: 'Раздача интернета', price: 75 }, antivirus],
  },
];

/** The later the rest is due, the smaller the share that is paid at once. */
const PLANS = [
  { name: 'NOT_INSTALLMENT', billingId: '3100', share: 1 },
  { name: 'INSTALLATION_5_DAYS', billingId: '3105', share: 1 / 2 },
  { name: 'INSTALLATION_10_DAYS', billingId: '3110', share: 1 / 3 },
  { name: 'INSTALLATION_15_DAYS', billingId: '3115', share: 1 / 5 },
];

/** A fee by the day is too small to be parted. */
const installmentsOf = ({ abonentFee, abonentFeePeriod }: Tariff) =>
  (abonentFeePeriod === 'day' ? [] : PLANS).map(({ share, ...plan }) => {
    // Rounds the first payment up to a whole number and takes the second as what is left, so the
    // two always add up to the fee. A fee of 700 with a share of a third gives 234 and 466; with a
    // share of 1 it gives 700 and 0. The share itself isn't part of the answer.
    const firstPayment = Math.ceil(abonentFee * share);
    return { ...plan, firstPayment, secondPayment: abonentFee - firstPayment };
  });

/** What goes with a tariff, by its billing id, and what that costs a month; a plan costs nothing. */
export const costsOfOptions = (tariff: Tariff) =>
  new Map([
    ...additionalServiceCategories
      .flatMap(({ additionalServices }) => additionalServices)
      .map(({ billingId, price }) => [billingId, price] as const),
    ...installmentsOf(tariff).map(({ billingId }) => [billingId, 0] as const),
  ]);

/** The web shop's site of each branch. */
const regions = [
  { branchId: '501', siteId: 'moscow', simTypes: ['sim', 'eSim'] },
  { branchId: '502', siteId: 'kazan', simTypes: ['sim'] },
];

/**
 * Built from the regions, so a new region is accepted in queries at once, and a site that isn't
 * listed fails the shape before a handler runs.
 */
const site = oneOf(...regions.map(({ siteId }) => siteId));

/**
 * Never returns undefined: an unknown id ends the call with a 404, so callers can use the tariff
 * without a check.
 */
function knownTariff(billingId: string) {
  const tariff = tariffs.find((one) => one.billingId === billingId);
  if (tariff) return tariff;
  throw refused({ resultInfo: 'Тариф не найден' }, 404);
}

/**
 * Every call here asks for a signed-in seller. A region is listed if it sells the wanted type of
 * SIM: 'eSim' gives branch 501 alone, 'sim' gives both. The list of tariffs needs a valid site but
 * doesn't depend on which one it is. IndexSeed arrives as text of digits and is turned into a
 * number only after its shape was checked.
 */
export const shopDirectory = [
  call(
    'GET /eshoporders/api/v1/Directory/ShopRegions',
    signedIn,
    { query: record({ SimType: oneOf('sim', 'eSim') }) },
    ({ query }) => ({
      data: regions
        .filter(({ simTypes }) => simTypes.includes(query.SimType))
        .map(({ branchId, siteId }) => ({ branchId, siteId })),
    }),
  ),
  call(
    'GET /eshoporders/api/v1/Directory/ShopTariffs',
    signedIn,
    { query: record({ SiteId: site, ClientType: oneOf('b2c') }) },
    () => ({ tariffsList: tariffs }),
  ),
  call(
    'GET /eshoporders/api/v1/Directory/ShopNumbers',
    signedIn,
    { query: record({ SiteId: site, IndexSeed: textLike(/^\d+$/, 'a whole number') }) },
    ({ query, world }) => pageOfNumbers(world, Number(query.IndexSeed)),
  ),
  call(
    'GET /eshoporders/api/v1/Directory/ShopNumbers/Search',
    signedIn,
    { query: record({ SiteId: site, Query: digits }) },
    ({ query, world }) => numbersWith(world, query.Query),
  ),
  call('GET /simsellservice/api/v1/Tariffs/:id/services', signedIn, {}, ({ path }) => {
    // Called just for its refusal: the services are the same for every tariff, but an unknown id
    // has to get a 404 and not the list.
    knownTariff(path.id);
    return { additionalServiceCategories };
  }),
  call('GET /simsellservice/api/v1/Tariffs/:id/installments', signedIn, {}, ({ path }) => ({
    installments: installmentsOf(knownTariff(path.id)),
  })),
];
