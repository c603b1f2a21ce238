import { useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { ERROR_OCCURED } from '@/api/requestParts';
import { useTokenData } from '@/api/tokenClaims';
import { useLoaded } from '@/api/useLoaded';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { log } from '@/platform/log';
import { SYSTEM_ID } from '../model/addressCheck';
import { getPelorinConfigRequest } from '../shared/pelorinConfig';
import { parseOrderListResp } from './journalOrders';

const PAGE = 10;

/** The list always comes from its start, for new orders push the others down. */
async function loadOrders(userName: string, TakeRecordCount: number) {
  await getPelorinConfigRequest({ isQuiet: true });
  const query = { SystemId: SYSTEM_ID, CreatedBy: [userName], SkipRecordCount: 0, TakeRecordCount };
  const orders = parseOrderListResp(await apiCatalogue.pelorinApi.getOrderListLite(query));
  if (!orders) throw new Error('The journal of orders was refused');
  return orders;
}

/** The seller's own orders, ten more at a time. */
export function useJournal() {
  const dispatch = useAppDispatch();
  const { userName, displayName } = useTokenData();
  const [take, setTake] = useState(PAGE);
  const { value, last, isLoading, hasFailed, askAgain } = useLoaded(
    userName && displayName ? `${take} of ${userName}` : undefined,
    () => loadOrders(userName ?? '', take),
    () => {
      log.warn('The journal of orders is not known');
      dispatch(showErrorMessageAction(ERROR_OCCURED));
    },
  );
  const orderList = last?.orders ?? [];
  // A total that the list never reaches must not have it asked for without end.
  const isComplete =
    value !== undefined && (orderList.length === value.ordersCount || orderList.length < take);

  const tryAgain = () => {
    // What was said of the last try must not pass for the outcome of this one.
    dispatch(hideErrorMessageAction());
    askAgain();
  };
  return {
    orderList,
    isLoading,
    hasFailed: hasFailed && !isLoading,
    isComplete,
    tryAgain,
    onEndReached: () => {
      if (isLoading || isComplete) return;
      if (hasFailed) tryAgain();
      else setTake(orderList.length + PAGE);
    },
  };
}
