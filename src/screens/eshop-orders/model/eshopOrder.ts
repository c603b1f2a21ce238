import {
  answer,
  list,
  needed,
  number,
  type Read,
  record,
  text,
  textOrNumber,
} from '@/platform/shapes';

/** In roubles. */
const price = record({ amount: number });

/** One SIM card of an order. None ever leaves the list, for its position is what names it. */
const eshopOrderItem = answer({
  msisdn: text,
  /** The name of a tariff, or the number itself. */
  frontName: text,
  price,
  /** "STANDARD" for a physical card, "ESIM" for an eSIM. */
  sim: text,
  /** The number or tariff that goes with it. */
  subItem: record({ msisdn: text, frontName: text, price }),
});

const outline = {
  statusNameDisplay: text,
  createdOn: text,
  clientPhone: text,
  clientName: text,
  /** The last day on which it is handed out. */
  cancelAfter: text,
};

/** An order as a list names it. */
export const listedOrder = record({ ...outline, eshopOrderId: needed(text), changedOn: text });

/** An order that a client placed in the web shop, asked for by its number. */
export const orderAnswer = answer({
  ...outline,
  id: text,
  statusName: text,
  branchId: textOrNumber,
  totalPrice: price,
  deliveryCard: record({
    cost: price,
    deliveryAddress: text,
    courierInfo: record({ latitude: needed(number), longitude: needed(number) }),
  }),
  items: list(eshopOrderItem),
});

export type ListedOrder = Read<typeof listedOrder>;
export type EshopOrderItem = Read<typeof eshopOrderItem>;
export type EshopOrder = Read<typeof orderAnswer> & { id: string };

/** The order as the app holds it; nothing for one that lacks its number or an item's other half. */
export function normalisedOrder({ id, items, ...order }: Read<typeof orderAnswer>) {
  if (!id || items?.some(({ subItem }) => !subItem)) return undefined;
  const normalisedItem = (item: EshopOrderItem): EshopOrderItem => {
    const { frontName, price } = item.subItem?.frontName ? item.subItem : item;
    return { ...item, msisdn: item.msisdn ?? item.subItem?.msisdn, subItem: { frontName, price } };
  };
  return { ...order, id, items: items?.map(normalisedItem) } satisfies EshopOrder;
}

/** The item that a hand-out id names by its position after ":"; without one, the item at `index`. */
export function itemOfHandOut(order: EshopOrder | undefined, eshopOrderId = '', index = 0) {
  const position = eshopOrderId.split(':')[1];
  return order?.items?.[position === undefined ? index : Number(position) - 1];
}
