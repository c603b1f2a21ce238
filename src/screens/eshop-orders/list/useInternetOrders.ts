import { useEffect, useEffectEvent, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useLatestOnly } from '@/api/latestOnly';
import { getOutletRequest } from '@/api/outlet';
import { failIfRefused, refusalText } from '@/api/requestParts';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/app/store/store';
import type { ListedOrder } from '../model/eshopOrder';
import { statusesToAskFor } from '../model/orderStatus';

/** Every order's number begins so. */
export const PREFIX_ORDER = '6000000';
const ORDER_NUMBER_MAX_LENGTH = 15;
/** Lets the pulled list come to rest before the loader takes its place. */
const REFRESH_PAUSE = 500;

interface Wanted {
  isHistory?: boolean;
  /** Of a search: the digits after the prefix, once the typing has paused. */
  digits?: string;
}

export interface OrdersState {
  /** None before anything was asked, and where asking has failed. */
  orders?: ListedOrder[];
  isOrdersLoading: boolean;
  hasFailed?: boolean;
}

/** The outlet's orders that fit the seller's role: all of them, or the one that is searched for. */
export function useInternetOrders({ isHistory = false, digits }: Wanted = {}) {
  const dispatch = useAppDispatch();
  const role = useAppSelector(({ persist }) => persist.userRole);
  const outletCode = useAppSelector(({ user }) => user.userProfile.outletCode);
  const requests = useLatestOnly();
  const isSearch = digits !== undefined;
  const [state, setState] = useState<OrdersState>({
    isOrdersLoading: !isSearch,
  });
  const [refreshing, setRefreshing] = useState(false);

  const load = useEffectEvent(() => {
    const eshopOrderId = isSearch ? `${PREFIX_ORDER}${digits}` : undefined;
    if (eshopOrderId && eshopOrderId.length !== ORDER_NUMBER_MAX_LENGTH) return;
    const counts = requests.begin();
    // What was said of the last try must not stand over the orders that this one brings.
    if (state.hasFailed) dispatch(hideErrorMessageAction());
    // A list outlives a failed refresh; the result for another number must not.
    const kept = isSearch ? undefined : state.orders;
    setState({ orders: kept, isOrdersLoading: true });
    const fail = (failure: unknown) => {
      if (!counts()) return;
      setState({ orders: kept, isOrdersLoading: false, hasFailed: true });
      dispatch(showErrorMessageAction(refusalText(failure)));
    };
    if (!outletCode) {
      // Its orders follow by themselves, as those of any other outlet.
      getOutletRequest().catch(fail);
      return;
    }
    const status = statusesToAskFor(role, isHistory);
    apiCatalogue.orders
      .getOrders({ saleOfficesId: [outletCode], status, type: ['b2c'], eshopOrderId })
      .then(failIfRefused)
      .then(({ orders = [] }) => counts() && setState({ orders, isOrdersLoading: false }), fail);
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another outlet has other orders
  useEffect(() => {
    if (digits !== '') return load();
    requests.drop();
    setState({ isOrdersLoading: false });
  }, [digits, outletCode, requests]);

  useEffect(() => {
    if (!refreshing) return;
    const pause = setTimeout(() => {
      setRefreshing(false);
      load();
    }, REFRESH_PAUSE);
    return () => clearTimeout(pause);
  }, [refreshing]);

  useConnectionReturn(() => state.hasFailed && setRefreshing(true));

  return { ...state, refreshing, onRefresh: () => setRefreshing(true) };
}
