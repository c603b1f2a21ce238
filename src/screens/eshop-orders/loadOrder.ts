import { apiCatalogue } from '@/api/apiCatalogue';
import { rememberSession } from '@/api/rememberSession';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { normalisedOrder } from './model/eshopOrder';
import { addOrderByID } from './model/internetOrdersSlice';

/** The order with this number as it is now; where there is none to show, the banner says so. */
export const loadOrder = (id: string) =>
  underLoader(async () => {
    const isSameSession = await rememberSession();
    const order = await apiCatalogue.orders
      .getOrdersById({ id })
      .then(normalisedOrder, () => undefined);
    if (!(await isSameSession())) return undefined;
    if (order) store.dispatch(addOrderByID(order.items ?? []));
    else store.dispatch(showErrorMessageAction('Заказ не доступен'));
    return order;
  });
