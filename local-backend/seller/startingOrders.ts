/*
 * Builds the web-shop orders that a world begins with: cards, eSIMs, items without a number,
 * courier deliveries and orders already closed. startingOrders dates them around the time it is
 * given, using small item builders and two sets of common fields, one for Kazan and one for
 * Moscow. Its types also serve the code that lists and changes the orders. ordersToTry takes its
 * descriptions from the same orders, so a new order with an "about" appears there by itself.
 */
import { DAY } from '../core/time';
import type { ToTry } from '../core/toTry';
import { boxToTry } from './simCards';

/**
 * The keys are the codes that orders store and queries filter by; the values are the names shown
 * to people.
 */
export const STATUSES = {
  NEW: 'Новый',
  PROCESSING: 'В обработке',
  DELIVERY: 'Доставляется',
  PICKUP: 'Передан в магазин',
  COMPLETED: 'Выполнен',
  CANCELED: 'Отменён',
  DELETED: 'Удалён',
} as const;

export type Status = keyof typeof STATUSES;

interface Product {
  msisdn?: string;
  frontName: string;
  /**
   * An amount may come as text, such as '550.5' below, so it has to go through Number before it is
   * added up; otherwise "+" would join strings.
   */
  price: { amount: number | string };
}

export interface OrderItem extends Product {
  sim: 'STANDARD' | 'ESIM';
  /**
   * The number may stand here instead of on the item itself, so a reader has to look in both
   * places.
   */
  subItem: Product;
}

export interface Order {
  id: string;
  /** What it is good for, on the page of things to try. */
  about?: string;
  /**
   * Decides in which outlet's list the order appears.
   */
  outletCode: string;
  statusName: Status;
  createdOn: string;
  /**
   * Overwritten when the order is completed or cancelled, together with the status and handledBy.
   */
  changedOn: string;
  cancelAfter: string;
  clientPhone: string;
  clientName: string;
  branchId: number;
  deliveryCard: {
    cost: { amount: number };
    deliveryAddress: string;
    courierInfo?: { latitude: number; longitude: number };
  };
  /**
   * The order of the items matters: a hand-out names an item by its place, counted from 1. The
   * objects matter too, since a handed-out item is remembered by identity, not by its contents.
   */
  items: OrderItem[];
  /** The user id of the seller who handed the order out or cancelled it. */
  handledBy?: number;
}

/**
 * The item itself costs nothing and its sub-item 450, so a Moscow order with one such card comes
 * to 250 for delivery + 0 + 450 = 700.
 */
const item = (msisdn: string): OrderItem => ({
  msisdn,
  frontName: msisdn,
  price: { amount: 0 },
  sim: 'STANDARD',
  subItem: { frontName: 'Свой круг', price: { amount: 450 } },
});

const eSim = (msisdn: string): OrderItem => ({ ...item(msisdn), sim: 'ESIM' });

/** It keeps the number of the card that it gets; its sub-item has no name. */
const withoutNumber = (): OrderItem => ({
  frontName: 'Свой круг',
  price: { amount: 450 },
  sim: 'STANDARD',
  subItem: { frontName: '', price: { amount: 0 } },
});

/**
 * The Kazan orders all refer to this one object, so changing it through one order would change it
 * for the others.
 */
const deliveryCard = {
  cost: { amount: 0 },
  deliveryAddress: 'г. Казань, ул. Баумана, д. 44',
  courierInfo: { latitude: 55.7887, longitude: 49.1221 },
};

/**
 * Builds new order and item objects on each call, so closing an order or handing out an item in
 * one result leaves other results alone.
 */
export function startingOrders(time: number): Order[] {
  // Steps are whole days from the given time, so day(-1) is the same time of day 24 hours earlier,
  // as an ISO string in UTC.
  const day = (fromToday: number) => new Date(time + fromToday * DAY).toISOString();
  const ofKazan = {
    outletCode: '2077',
    branchId: 502,
    createdOn: day(-1),
    changedOn: day(0),
    cancelAfter: day(6),
    deliveryCard,
  };
  // Fields after the spread win, so this keeps the Kazan dates but replaces outlet, branch and
  // delivery. The orders below rely on the same rule when they set createdOn or deliveryCard after
  // their spread.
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
  // The closed orders carry handledBy, which the statistics count by. User 580000002 therefore
  // starts with two completed orders and one cancelled, and 580000003 with one completed. In the
  // order with three cards, withoutNumber is called twice on purpose: a single shared object would
  // count as handed out for both places after the first card.
  return [
    {
      ...ofKazan,
      id: '600000010000001',
      about: 'one card',
      statusName: 'PICKUP',
      clientPhone: '79161234567',
      clientName: 'Громов Сергей',
      items: [item('79584000001')],
    },
    {
      ...ofKazan,
      id: '600000010000002',
      about: 'two cards',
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
      about: 'for the courier: one card',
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
    {
      ...ofKazan,
      id: '600000010000008',
      about: 'an eSIM before a card',
      statusName: 'PICKUP',
      createdOn: day(0),
      clientPhone: '79170001122',
      clientName: 'Зайцева Нина',
      items: [eSim('79584000009'), item('79584000010')],
    },
    {
      ...ofKazan,
      id: '600000010000009',
      about: 'an eSIM alone, which can only be cancelled',
      statusName: 'PICKUP',
      createdOn: day(-3),
      clientPhone: '79170003344',
      clientName: 'Лебедев Юрий',
      items: [eSim('79584000011')],
    },
    {
      ...ofKazan,
      id: '600000010000010',
      about: 'three cards: one whose number stands in its sub-item, two without any',
      statusName: 'PICKUP',
      createdOn: day(0),
      clientPhone: '79170005566',
      clientName: 'Фомина Дарья',
      items: [
        {
          frontName: 'Больше интернета',
          price: { amount: '550.5' },
          sim: 'STANDARD',
          subItem: { msisdn: '79584000012', frontName: '79584000012', price: { amount: 1000 } },
        },
        withoutNumber(),
        withoutNumber(),
      ],
    },
    {
      ...ofMoscow,
      id: '600000010000011',
      about: 'for the courier: an address without coordinates',
      statusName: 'DELIVERY',
      clientPhone: '79057778800',
      clientName: 'Рождественская-Преображенская Александра',
      deliveryCard: { cost: { amount: 250 }, deliveryAddress: 'г. Москва, ул. Садовая, д. 3' },
      items: [item('79584000013')],
    },
  ];
}

/**
 * Only id and about are read from these orders, so the time 0 has no effect. Orders without an
 * about are left out of the list.
 */
export const ordersToTry: ToTry = {
  title: 'Web-shop orders',
  how: 'Sign in as +7 958 000-00-02 or as the courier +7 958 000-00-03, and press "Выдать заказ". Any card that is not sold serves for any item. After the sale, "Завершить обслуживание" completes the order, and so does going on to home internet when no card has failed; "Завершить" leaves it open.',
  things: [
    ...startingOrders(0).flatMap(({ id, about }): ToTry['things'] => (about ? [[id, about]] : [])),
    boxToTry,
  ],
};
