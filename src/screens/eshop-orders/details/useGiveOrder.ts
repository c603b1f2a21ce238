import { store } from '@/app/store/store';
import { useSaleKeeper } from '@/screens/sale/model/sellSimClientDataContext';
import { cardEntryRoute } from '../hand-out/cardEntryRoute';
import type { EshopOrder } from '../model/eshopOrder';
import { hasSeveralItems } from '../model/handOut';
import { clearScannedSIMAction, setCurrentOrderAction } from '../model/internetOrdersSlice';
import { useOrdersNavigation } from '../routes';

/** The step with which the hand-out of an order begins. */
export function useGiveOrder(order: EshopOrder) {
  const navigation = useOrdersNavigation();
  const sales = useSaleKeeper();

  return async () => {
    const flags = { isInternetOrders: true, isMultipleInternetOrder: hasSeveralItems(order) };
    // Another order is another client, who must find nothing of the last one.
    if (store.getState().orders.currentOrder?.id === order.id) sales.current().add(flags);
    else sales.begin(flags);
    store.dispatch(clearScannedSIMAction());
    store.dispatch(setCurrentOrderAction(order));

    const route = await cardEntryRoute();
    if (flags.isMultipleInternetOrder) navigation.navigate('AmountSIMInOrderScreen');
    else navigation.navigate(route, { simToScan: order.items?.[0], eshopOrderId: order.id });
  };
}
