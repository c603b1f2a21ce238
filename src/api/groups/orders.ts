import { path, securedQuiet } from './calls';

interface OrdersQuery {
  saleOfficesId: string[];
  status: string[];
  type: ['b2c'];
  eshopOrderId?: string;
}

interface Subject {
  id: string | number;
}

interface OrderItem {
  msisdn?: string;
  frontName?: string;
  price?: number;
  subItem?: OrderItem;
}

/** The web-shop orders that an outlet hands out. The service wants an id both in path and record. */
export const orders = {
  getOrders: (query: OrdersQuery) =>
    securedQuiet.get<{ orders?: unknown[] }>('/eshoporders/api/v1/Orders', query),
  getOrdersById: (order: Subject) =>
    securedQuiet.get<{ items?: OrderItem[] }>(path`/eshoporders/api/v1/orders/${order.id}`, order),
  putOrdersIdCompleted: (order: Subject) =>
    securedQuiet.put(path`/eshoporders/api/v1/orders/${order.id}`, order),
  getUsersStatisticById: (seller: Subject) =>
    securedQuiet.get<{ completed?: number; canceled?: number }>(
      path`/eshoporders/api/v1/users/${seller.id}/statistics`,
      seller,
    ),
};
