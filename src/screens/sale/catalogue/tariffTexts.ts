/*
 * Turns tariffs and number terms into the short texts and sums that a seller sees. The summary is
 * built from parts, and a part whose value is zero or missing drops out before the rest are joined
 * and cut to length. Prices go through `sumOfRoubles`, with missing values counted as zero.
 */
import type { NumberTerms, ShopTariff } from '../model/catalogue';
import { sumOfRoubles } from '../model/simCards';
import { MsisdnCategory, SIM_INSTALL_PRICE } from '../model/simVocabulary';

enum TariffFeePeriod {
  day = 'day',
  month = 'month',
  days = '30days',
}

enum InternetPackageUnit {
  mb = 'mb',
  gb = 'gb',
}

const INTERNET_UNITS: Record<string, string> = {
  [InternetPackageUnit.mb]: 'МБ',
  [InternetPackageUnit.gb]: 'ГБ',
};

const LONGEST_SUMMARY = 32;

/**
 * Whatever is not 'day' reads as a month: '30days' and a missing period too.
 */
export const getAbonentFeePeriod = (period?: string) =>
  period === TariffFeePeriod.day ? '/день' : '/месяц';

/** Nothing for a unit that the app doesn't know. */
export const internetUnitOf = ({ internetPackageUom = '' }: ShopTariff) =>
  INTERNET_UNITS[internetPackageUom];

export const getSimRubleText = (amount = 0) => `${amount} ₽`;

/**
 * The dots come on top of the length, so a cut text is three characters longer than `length`.
 */
export const shortened = (words: string, length: number) =>
  words.length > length ? `${words.slice(0, length)}...` : words;

/** A tariff in one line. The extra fee is what the chosen services cost. */
export function getTariffDescription(tariff?: ShopTariff, extraFee = 0) {
  if (!tariff) return '';
  const { abonentFee, internetPackage, callsPackageOtherRussia, smsPackageRussia } = tariff;
  const parts = [
    abonentFee &&
      getSimRubleText(sumOfRoubles([abonentFee, extraFee])) +
        getAbonentFeePeriod(tariff.abonentFeePeriod),
    internetPackage && `${internetPackage} ${internetUnitOf(tariff) ?? ''}`.trim(),
    callsPackageOtherRussia && `${callsPackageOtherRussia} минут`,
    smsPackageRussia && `${smsPackageRussia} SMS`,
  ];
  return shortened(parts.filter(Boolean).join('; '), LONGEST_SUMMARY);
}

/**
 * A sale price of 0 counts as none: with a price of 500 the number costs 500.
 */
export const priceOfNumber = (category?: NumberTerms) =>
  category?.salePrice || category?.price || 0;

export const getSimPrice = (
  tariff: ShopTariff | undefined,
  category: NumberTerms | undefined,
  isNewNumber: boolean,
) =>
  sumOfRoubles([
    tariff?.abonentFee ?? 0,
    priceOfNumber(category),
    isNewNumber ? SIM_INSTALL_PRICE : 0,
  ]);

/**
 * A category without a slug is ordinary, so its numbers may be given to a card unasked.
 */
export const isBeautifulNumber = (category?: NumberTerms) =>
  Boolean(category?.categorySlug) && category?.categorySlug !== MsisdnCategory.normal;
