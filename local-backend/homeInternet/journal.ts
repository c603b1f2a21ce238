/*
 * Keeps the orders of home internet and lists them to the seller who made them. The journal starts
 * with generated earlier orders, and saved ones are appended, so it stays sorted from the oldest
 * to the newest. Other modules get the stored order objects themselves and change them in place,
 * which is how a new status or visit time reaches the list.
 */
import { call } from '../core/call';
import { digits, filled, oneOf, record } from '../core/shapes';
import { DAY, dayOf } from '../core/time';
import { memory, now, type World } from '../core/world';
import { done, refused, withCredential } from './access';
import { ORDER_SERVICE } from './clients';
import { directory } from './directory';

/**
 * The sequence matters beyond the names: earlier orders take their statuses from it, the most
 * recent order the first one.
 */
export const STATUS_NAMES = new Map([
  [10, 'Новая'],
  [30, 'Передана в ВСМ'],
  [50, 'Назначен монтажник'],
  [60, 'Инсталляция выполнена'],
  [0, 'Черновик'],
  [20, 'Ожидание'],
  [35, 'Ошибка при работе с заявкой в ВСМ'],
  [40, 'Принята в работу'],
  [90, 'Отмена ВСМ'],
  [99, 'Отменена'],
  [100, 'Закрыта'],
  [-1, 'Удалена'],
]);

export interface Order {
  OrderId: number;
  userName: string;
  CreatedOn: string;
  StatusId: number;
  ContactPoint: string;
  MsisdnInfo: string;
  ShortAddress: string;
  ReasonName?: string;
  VsmOrderId?: number;
  /** The start of the reserved visit, as "YYYY-MM-DDTHH:mm". */
  TimeSlotTime?: string;
  FactInstallationDate?: string;
}

const FIRST_ORDER = 48_201;
const EARLIER_ORDERS = 24;

function earlierOrders(world: World) {
  const statuses = [...STATUS_NAMES.keys()];
  const houses = directory.filter(({ level }) => level === 'House');
  return Array.from({ length: EARLIER_ORDERS }, (_, index): Order => {
    // Age runs from 24 down to 1, three days apart. The order at index 20 has age 4, so it was
    // created 12 days ago, has status 60, and its visit was 8 days ago. With 12 statuses and 24
    // orders each status occurs twice.
    const age = EARLIER_ORDERS - index;
    const created = now(world) - 3 * age * DAY;
    const StatusId = statuses[(age - 1) % statuses.length] ?? 0;
    const visit = `${dayOf(created + 4 * DAY)}T10:00`;
    return {
      OrderId: FIRST_ORDER + index,
      userName: '9580000001',
      CreatedOn: new Date(created).toISOString(),
      StatusId,
      ContactPoint: '1042',
      MsisdnInfo: String(79_580_002_000 + 37 * age),
      ShortAddress: houses[(11 * age) % houses.length]?.SearchAccuracy.ShortAddress ?? '',
      ...(StatusId >= 30 && { VsmOrderId: 650_000 + index, TimeSlotTime: visit }),
      ...([60, 100].includes(StatusId) && { FactInstallationDate: visit }),
      ...([90, 99].includes(StatusId) && { ReasonName: 'Клиент отказался от подключения' }),
    };
  });
}

/** The oldest first. */
const orders = memory(earlierOrders);

/**
 * Numbers continue by the length of the journal: after 24 earlier orders the first new one is
 * 48225. This stays unique only as long as no order is removed. Every order begins as a draft with
 * status 0.
 */
export function addOrder(world: World, order: Omit<Order, 'OrderId' | 'CreatedOn' | 'StatusId'>) {
  const added: Order = {
    ...order,
    OrderId: FIRST_ORDER + orders(world).length,
    CreatedOn: new Date(now(world)).toISOString(),
    StatusId: 0,
  };
  orders(world).push(added);
  return added;
}

/**
 * Gives the stored object, not a copy, so whatever the caller assigns to it lasts.
 */
export function orderNumbered(world: World, id: number) {
  const order = orders(world).find(({ OrderId }) => OrderId === id);
  if (!order) throw refused('Заявка не найдена');
  return order;
}

export const journalCall = call(
  `GET ${ORDER_SERVICE}/BroadbandConnectionOrder/OrderListLite`,
  withCredential,
  {
    query: record({
      SystemId: oneOf('16'),
      CreatedBy: filled,
      SkipRecordCount: digits,
      TakeRecordCount: digits,
    }),
  },
  ({ query, world }) => {
    const own = orders(world)
      .filter(({ userName }) => userName === query.CreatedBy)
      .toReversed();
    // The count is of all the seller's orders, not of the page: with 24 orders, skipping 20 and
    // taking 10 gives 4 orders and a count of 24.
    const skipped = Number(query.SkipRecordCount);
    return done({
      Orders: own
        .slice(skipped, skipped + Number(query.TakeRecordCount))
        .map(({ userName: _, ...order }) => ({
          ...order,
          StatusName: STATUS_NAMES.get(order.StatusId),
        })),
      OrdersCount: own.length,
    });
  },
);
