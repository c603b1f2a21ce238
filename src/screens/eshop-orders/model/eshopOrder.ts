import { list, needed, number, type Read, record, text, textOrNumber } from '@/platform/shapes';

const price = record({ amount: number });

/** One SIM card of an order. */
const eshopOrderItem = record({
  msisdn: text,
  /** The name of a tariff, or the number itself. */
  frontName: text,
  price,
  /** "STANDARD" for a physical card, "ESIM" for an eSIM. */
  sim: text,
  /** The number or tariff that goes with it. */
  subItem: record({ msisdn: text, frontName: text, price }),
});

/** An order that a client placed in the web shop. */
export const eshopOrder = record({
  id: needed(text),
  branchId: textOrNumber,
  items: list(eshopOrderItem),
});

export type EshopOrderItem = Read<typeof eshopOrderItem>;
export type EshopOrder = Read<typeof eshopOrder>;

/** The item that a hand-out id names by its position after ":"; without one, the item at `index`. */
export function itemOfHandOut(order: EshopOrder | undefined, eshopOrderId = '', index = 0) {
  const position = eshopOrderId.split(':')[1];
  return order?.items?.[position === undefined ? index : Number(position) - 1];
}
