/*
 * Serves the web-shop orders to signed-in sellers: listing, viewing, completing and cancelling
 * them, and counting what a seller has closed. The orders live in the world's memory and are
 * changed in place, so later calls see the new status. handOutItem is used from outside while a
 * card is being bound, and it records the item in handedOut. Completing an order depends on that
 * record, so at least one hand-out has to come first.
 */
import { call } from '../core/call';
import {
  either,
  list,
  oneOf,
  optional,
  record,
  type Shape,
  text,
  textLike,
  WrongRequest,
} from '../core/shapes';
import { memory, now, type World } from '../core/world';
import { refused } from './answers';
import { signedIn } from './doors';
import {
  type Order,
  type OrderItem,
  STATUSES,
  type Status,
  startingOrders,
} from './startingOrders';

const orders = memory((world) => startingOrders(now(world)));
/** The items that have got their card. */
const handedOut = memory(() => new Set<OrderItem>());

function orderById(world: World, id: string) {
  const order = orders(world).find((one) => one.id === id);
  if (order) return order;
  throw refused({ resultInfo: 'Заказ не найден' }, 404);
}

/**
 * Finds an order that can still change. The caller supplies the refusal text, because the same
 * closed status is explained differently for a hand-out and a cancellation.
 */
function openOrder(world: World, id: string, refusal: string) {
  const order = orderById(world, id);
  if (['COMPLETED', 'CANCELED', 'DELETED'].includes(order.statusName)) {
    throw refused({ resultInfo: refusal });
  }
  return order;
}

/**
 * Doesn't look at the old status itself; callers get the order from openOrder first, so that a
 * closed order isn't closed again under another seller's name.
 */
function close(world: World, order: Order, statusName: Status, userId: number) {
  order.statusName = statusName;
  order.changedOn = new Date(now(world)).toISOString();
  order.handledBy = userId;
  return shown(order);
}

interface HandOut {
  /** The order's id, in an order of several items followed by a colon and the item's place. */
  eshopOrderId: string;
  msisdn: string;
  simTypeId: number;
}

/** Checks a card against its item, and has it bound: to the item's number, where that has one. */
export function handOutItem(world: World, sent: HandOut, bind: (msisdn?: string) => void) {
  // "600000010000010:2" gives the second item; an id without a colon means the first. A place that
  // is no number or is out of range finds no item and is refused below.
  const [id = '', place = '1'] = sent.eshopOrderId.split(':');
  const item = openOrder(world, id, 'Этот заказ нельзя выдать').items[Number(place) - 1];
  const msisdn = item?.msisdn ?? item?.subItem.msisdn;
  // An item without a number of its own is matched by its frontName instead. For the second item
  // of the order above, msisdn has to be "Свой круг", and bind then gets undefined.
  if (!item || sent.msisdn !== (msisdn ?? item.frontName)) {
    throw refused({ resultInfo: 'Номер не был выбран для этой SIM-карты' });
  }
  if (sent.simTypeId !== (item.sim === 'ESIM' ? 2 : 1)) {
    throw new WrongRequest('body.simTypeId: it is not the kind of SIM that was ordered');
  }
  if (handedOut(world).has(item)) throw refused({ resultInfo: 'Номер уже подключен' });
  // Binding comes before the item is marked: if bind throws, the item stays free and the hand-out
  // can be tried again.
  bind(msisdn);
  handedOut(world).add(item);
}

/**
 * Drops the fields meant for this back end alone and adds the computed ones. The sum starts from
 * the delivery cost: the order with three cards gives 0 + (550.5 + 1000) + (450 + 0) + (450 + 0) =
 * 2450.5.
 */
const shown = ({ outletCode, handledBy, about, ...order }: Order) => ({
  ...order,
  eshopOrderId: order.id,
  statusNameDisplay: STATUSES[order.statusName],
  totalPrice: {
    amount: order.items.reduce(
      (sum, { price, subItem }) => sum + Number(price.amount) + Number(subItem.price.amount),
      order.deliveryCard.cost.amount,
    ),
  },
});

const status = oneOf(...(Object.keys(STATUSES) as Status[]));

/** A query can't tell a list of one from a single value. */
const oneOrMore =
  <T>(shape: Shape<T>): Shape<T[]> =>
  (value, place) =>
    list(shape)([value].flat(), place);

const sameId = record({ id: text });

export const webShopOrders = [
  call(
    'GET /eshoporders/api/v1/Orders',
    signedIn,
    {
      query: record({
        saleOfficesId: oneOrMore(text),
        status: oneOrMore(status),
        type: oneOf('b2c'),
        eshopOrderId: optional(text),
      }),
    },
    ({ query, world }) => ({
      orders: orders(world)
        .filter(
          ({ id, outletCode, statusName }) =>
            query.saleOfficesId.includes(outletCode) &&
            query.status.includes(statusName) &&
            (query.eshopOrderId ?? id) === id,
        )
        .map(shown),
    }),
  ),

  call('GET /eshoporders/api/v1/orders/:id', signedIn, { query: sameId }, ({ path, world }) =>
    shown(orderById(world, path.id)),
  ),

  call(
    'PUT /eshoporders/api/v1/orders/:id',
    signedIn,
    { body: sameId },
    ({ path, caller, world }) => {
      const order = openOrder(world, path.id, 'Этот заказ нельзя выдать');
      // One handed-out item is enough, so an order can be completed while other items are still
      // without a card.
      if (!order.items.some((item) => handedOut(world).has(item))) {
        throw refused({ resultInfo: 'По заказу не выдана ни одна SIM-карта' });
      }
      return close(world, order, 'COMPLETED', caller.seller.userId);
    },
  ),

  call(
    'PUT /eshoporders/api/v1/orders/:id/canceled',
    signedIn,
    {
      body: either(
        record({ id: text, reasonId: oneOf('1', '2', '3', '5') }),
        record({ id: text, reasonId: oneOf('4'), comment: textLike(/\S/, 'a comment') }),
      ),
    },
    ({ path, caller, world }) => {
      const order = openOrder(world, path.id, 'Заказ уже выдан или отменён');
      return close(world, order, 'CANCELED', caller.seller.userId);
    },
  ),

  call(
    'GET /eshoporders/api/v1/users/:id/statistics',
    signedIn,
    { query: sameId },
    ({ path, caller, world }) => {
      if (path.id !== String(caller.seller.userId)) {
        throw refused({ resultInfo: 'Чужая статистика недоступна' }, 403);
      }
      // An order nobody has handled gives the text "undefined", which can't equal the user id
      // checked above.
      const handled = orders(world).filter(({ handledBy }) => String(handledBy) === path.id);
      const countOf = (wanted: Status) =>
        handled.filter(({ statusName }) => statusName === wanted).length;
      return { completed: countOf('COMPLETED'), canceled: countOf('CANCELED') };
    },
  ),
];
