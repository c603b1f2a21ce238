/*
 * Turns the sale's record, or the cards scanned for a hand-out, into one list for signing, and
 * adds up its prices.
 */
import { number } from '@/platform/shapes';
import type { SellSimClientData } from './saleRecord';
import {
  formatInternetSimToSimData,
  type ScannedSimCard,
  type SimSummaryItem,
  sumOfRoubles,
} from './simCards';
import { SimSummaryType } from './simVocabulary';

/** The cards that the client gets: in a hand-out those that were scanned, else none that was refused. */
export function signedCardsOf(
  { isInternetOrders, infoData = [], untemplatedSimData = [] }: SellSimClientData,
  scannedSIMcards: ScannedSimCard[],
): SimSummaryItem[] {
  if (isInternetOrders) return formatInternetSimToSimData(scannedSIMcards);
  // Stock cards come first, priced at their balance; the others carry the order price, or 0
  // without one.
  return [
    ...formatInternetSimToSimData(infoData),
    ...untemplatedSimData
      .filter(({ isError }) => !isError)
      .map(({ msisdn, icc, tariffName, orderPrice = 0 }) => ({
        type: SimSummaryType.Untemplated,
        msisdn,
        icc,
        tariff: tariffName,
        price: orderPrice,
      })),
  ];
}

/**
 * A price may be text, so it is read as a number first.
 */
export const priceSumOf = (cards: SimSummaryItem[]) =>
  sumOfRoubles(cards.map(({ price }) => number(price) ?? 0));
