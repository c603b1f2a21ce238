import {
  type ScannedSimCard,
  type SimAvailabilityAnswer,
  sumOfRoubles,
} from '@/screens/sale/model/simCards';
import type { EshopOrder, EshopOrderItem } from './eshopOrder';

export const TOTAL_INTERNET_ORDERS_STEPS = 4;

/** An item of an order of several, with the card that it has got. */
export interface OrderSimRow extends Omit<EshopOrderItem, 'price'> {
  phoneNumber: string;
  /** Empty until it has a card. */
  ICC: string;
  rate: string;
  price: number;
  tariff: string;
  /** The hand-out id, which alone ties a row to its item and its card: a number may be missing. */
  eshopOrderId: string;
  canScan: boolean;
}

/** In a hand-out, the item for which a card is wanted, and its hand-out id. */
export interface CardTarget {
  simToScan?: EshopOrderItem | OrderSimRow;
  eshopOrderId?: string;
}

type Names = Pick<EshopOrderItem, 'msisdn' | 'frontName' | 'subItem'>;

/** With a digit a name is a number's. */
const asTariff = (name = '') => (/\d/.test(name) ? '' : name);

export const tariffOf = ({ frontName, subItem }: Names) =>
  asTariff(subItem?.frontName) || asTariff(frontName);

const numberOf = ({ msisdn, frontName }: Names = {}) => msisdn || frontName || '';

/** A sub-item that bears the item's own name is the item once more, and is not paid twice. */
export const withSubItemPrice = (ownPrice: number, { frontName, subItem }: Names) =>
  sumOfRoubles([ownPrice, subItem?.frontName === frontName ? 0 : (subItem?.price?.amount ?? 0)]);

export const hasSeveralItems = (order?: EshopOrder) => (order?.items?.length ?? 0) > 1;

export const orderSimRows = (order: EshopOrder | undefined, cards: ScannedSimCard[]) =>
  (order?.items ?? []).map((item, place): OrderSimRow => {
    const eshopOrderId = `${order?.id}:${place + 1}`;
    const card = cards.find((one) => one.eshopOrderId === eshopOrderId);
    return {
      ...item,
      phoneNumber: numberOf(item),
      ICC: card?.ICC ?? '',
      rate: card?.rate ?? '',
      price: item.price?.amount ?? 0,
      tariff: tariffOf(item),
      eshopOrderId,
      canScan: item.sim === 'STANDARD',
    };
  });

/** What the order keeps of a card that may be handed out. */
export function orderCardOf(
  card: SimAvailabilityAnswer,
  { simToScan, eshopOrderId }: CardTarget,
  way: 'scanned' | 'typed',
): ScannedSimCard {
  const isTyped = way === 'typed';
  const nameInOrder = simToScan?.subItem?.frontName;
  // Only a typed card of a larger order carries the order's price; any other its own balance.
  const orderPrice =
    isTyped && typeof simToScan?.price === 'number' && withSubItemPrice(simToScan.price, simToScan);
  return {
    ICC: card.icc,
    phoneNumber: numberOf(simToScan),
    rate: card.trplName || (isTyped ? asTariff(nameInOrder) : nameInOrder),
    balance: orderPrice || (card.balance ?? ''),
    eshopOrderId,
  };
}
