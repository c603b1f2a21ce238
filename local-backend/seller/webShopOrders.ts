import { call } from '../core/call';
import { list, oneOf, optional, record, type Shape, text } from '../core/shapes';
import { memory, now, type World } from '../core/world';
import { refused } from './answers';
import { signedIn } from './doors';

const STATUSES = {
  NEW: 'Новый',
  PROCESSING: 'В обработке',
  DELIVERY: 'Доставляется',
  PICKUP: 'Передан в магазин',
  COMPLETED: 'Выполнен',
  CANCELED: 'Отменён',
  DELETED: 'Удалён',
} as const;

type Status = keyof typeof STATUSES;

interface OrderItem {
  msisdn: string;
  frontName: string;
  price: { amount: number };
  sim: 'STANDARD';
  subItem: { frontName: string; price: { amount: number } };
}

interface Order {
  id: string;
  outletCode: string;
  statusName: Status;
  createdOn: string;
  changedOn: string;
  cancelAfter: string;
  clientPhone: string;
  clientName: string;
  branchId: number;
  deliveryCard: {
    cost: { amount: number };
    deliveryAddress: string;
    courierInfo: { latitude: number; longitude: number };
  };
  items: OrderItem[];
  /** The user id of the seller who handed the order out or cancelled it. */
  handledBy?: number;
}

const DAY = 24 * 3600 * 1000;

const item = (msisdn: string): OrderItem => ({
  msisdn,
  frontName: msisdn,
  price: { amount: 0 },
  sim: 'STANDARD',
  subItem: { frontName: 'Свой круг', price: { amount: 450 } },
});

const deliveryCard = {
  cost: { amount: 0 },
  deliveryAddress: 'г. Казань, ул. Баумана, д. 44',
  courierInfo: { latitude: 55.7887, longitude: 49.1221 },
};

const orders = memory((world): Order[] => {
  const day = (fromToday: number) => new Date(now(world) + fromToday * DAY).toISOString();
  const ofKazan = {
    outletCode: '2077',
    branchId: 502,
    createdOn: day(-1),
    changedOn: day(0),
    cancelAfter: day(6),
    deliveryCard,
  };
  const ofMoscow = {
    ...ofKazan,
    outletCode: '1042',
    branchId: 501,
    deliveryCard: {
      cost: { amount: 250 },
      deliveryAddress: 'г. Москва, ул. Лесная, д. 5, кв. 17',
      courierInfo: { latitude: 55.7805, longitude: 37.5894 },
    },
  };
  return [
    {
      ...ofKazan,
      id: '600000010000001',
      statusName: 'PICKUP',
      clientPhone: '79161234567',
      clientName: 'Громов Сергей',
      items: [item('79584000001')],
    },
    {
      ...ofKazan,
      id: '600000010000002',
      statusName: 'PICKUP',
      clientPhone: '79267654321',
      clientName: 'Белова Ирина',
      items: [item('79584000002'), item('79584000003')],
    },
    {
      ...ofKazan,
      id: '600000010000003',
      statusName: 'CANCELED',
      handledBy: 580000002,
      clientPhone: '79031112233',
      clientName: 'Тихонов Марк',
      items: [item('79584000004')],
    },
    {
      ...ofMoscow,
      id: '600000010000004',
      statusName: 'DELIVERY',
      clientPhone: '79055556677',
      clientName: 'Крылова Вера',
      items: [item('79584000005')],
    },
    {
      ...ofKazan,
      id: '600000010000005',
      statusName: 'COMPLETED',
      handledBy: 580000002,
      clientPhone: '79164445566',
      clientName: 'Орехов Глеб',
      items: [item('79584000006')],
    },
    {
      ...ofKazan,
      id: '600000010000006',
      statusName: 'COMPLETED',
      handledBy: 580000002,
      clientPhone: '79267778899',
      clientName: 'Сорокина Алла',
      items: [item('79584000007')],
    },
    {
      ...ofMoscow,
      id: '600000010000007',
      statusName: 'COMPLETED',
      handledBy: 580000003,
      clientPhone: '79031234500',
      clientName: 'Власов Пётр',
      items: [item('79584000008')],
    },
  ];
});

function orderById(world: World, id: string) {
  const order = orders(world).find((one) => one.id === id);
  if (order) return order;
  throw refused({ resultInfo: 'Заказ не найден' }, 404);
}

/**
 * Whether a hand-out names an item with this number: by the order's id, in an order of several
 * items followed by a colon and the item's place.
 */
export function isOrderedNumber(world: World, handOutId: string, msisdn: string) {
  const [id = '', place = '1'] = handOutId.split(':');
  const order = orders(world).find((one) => one.id === id);
  return order?.items[Number(place) - 1]?.msisdn === msisdn;
}

const shown = ({ outletCode, handledBy, ...order }: Order) => ({
  ...order,
  eshopOrderId: order.id,
  statusNameDisplay: STATUSES[order.statusName],
  totalPrice: {
    amount: order.items.reduce(
      (sum, { price, subItem }) => sum + price.amount + subItem.price.amount,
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
      const order = orderById(world, path.id);
      if (order.statusName === 'CANCELED' || order.statusName === 'DELETED') {
        throw refused({ resultInfo: 'Этот заказ нельзя выдать' });
      }
      order.statusName = 'COMPLETED';
      order.changedOn = new Date(now(world)).toISOString();
      order.handledBy = caller.seller.userId;
      return shown(order);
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
      const handled = orders(world).filter(({ handledBy }) => String(handledBy) === path.id);
      const countOf = (wanted: Status) =>
        handled.filter(({ statusName }) => statusName === wanted).length;
      return { completed: countOf('COMPLETED'), canceled: countOf('CANCELED') };
    },
  ),
];
