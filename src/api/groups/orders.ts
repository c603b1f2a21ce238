/*
 * Lists and reads web-shop orders, completes or cancels them, and reads a seller's counts of both
 * outcomes. All of these go through securedQuiet, and the calls about one order or seller pass the
 * whole object on after using its id in the path.
 */
import { answer, list, number } from '@/platform/shapes';
import { listedOrder, orderAnswer } from '@/screens/eshop-orders/model/eshopOrder';
import { done } from '../requestParts';
import { path, securedQuiet } from './calls';

interface OrdersQuery {
  saleOfficesId: string[];
  status: string[];
  /**
   * A tuple of one literal, so the compiler accepts nothing but ['b2c'].
   */
  type: ['b2c'];
  eshopOrderId?: string;
}

interface Subject {
  id: string | number;
}

/** The web-shop orders that an outlet hands out. The service wants an id both in path and record. */
export const orders = {
  getOrders: (query: OrdersQuery) =>
    securedQuiet.get(answer({ orders: list(listedOrder) }), '/eshoporders/api/v1/Orders', query),
  getOrdersById: (order: Subject) =>
    securedQuiet.get(orderAnswer, path`/eshoporders/api/v1/orders/${order.id}`, order),
  // This PUT goes to the very address that getOrdersById reads; cancelling differs by its
  // /canceled ending.
  putOrdersIdCompleted: (order: Subject) =>
    securedQuiet.put(done, path`/eshoporders/api/v1/orders/${order.id}`, order),
  putOrdersIdCanceled: (order: Subject & { reasonId: string; comment?: string }) =>
    securedQuiet.put(done, path`/eshoporders/api/v1/orders/${order.id}/canceled`, order),
  getUsersStatisticById: (seller: Subject) =>
    securedQuiet.get(
      answer({ completed: number, canceled: number }),
      path`/eshoporders/api/v1/users/${seller.id}/statistics`,
      seller,
    ),
};
