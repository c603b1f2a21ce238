import { useEffect, useEffectEvent, useState } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { useLatestOnly } from '@/api/latestOnly';
import { ERROR_OCCURED } from '@/api/requestParts';
import { useSingleStep } from '@/api/singleStep';
import { useTokenData } from '@/api/tokenClaims';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { log } from '@/platform/log';
import { SYSTEM_ID } from '../model/addressCheck';
import { getPelorinConfigRequest } from '../shared/pelorinConfig';
import { type JournalOrder, parseOrderListResp } from './journalOrders';

const PAGE = 10;

/** The list always comes from its start, for new orders push the others down. */
async function loadOrders(userName: string, TakeRecordCount: number) {
  await getPelorinConfigRequest({ isQuiet: true });
  const query = { SystemId: SYSTEM_ID, CreatedBy: [userName], SkipRecordCount: 0, TakeRecordCount };
  try {
    return parseOrderListResp(await apiCatalogue.pelorinApi.getOrderListLite(query));
  } catch (error) {
    log.warn('The journal of orders is not known', error);
    return undefined;
  }
}

/** The seller's own orders, ten more at a time. */
export function useJournal() {
  const dispatch = useAppDispatch();
  const { userName, displayName } = useTokenData();
  const step = useSingleStep();
  const requests = useLatestOnly();
  const [orderList, setOrderList] = useState<JournalOrder[]>([]);
  const [stage, setStage] = useState<'unasked' | 'loading' | 'failed' | 'more' | 'end'>('unasked');

  function loadMore() {
    if (!userName || stage === 'end') return;
    step.run(async () => {
      const counts = requests.begin();
      const take = orderList.length + PAGE;
      // What was said of the last try must not pass for the outcome of this one.
      if (stage === 'failed') dispatch(hideErrorMessageAction());
      setStage('loading');
      const loaded = await loadOrders(userName, take);
      if (!counts()) return;
      if (!loaded) {
        dispatch(showErrorMessageAction(ERROR_OCCURED));
        return setStage('failed');
      }
      const { orders, ordersCount } = loaded;
      setOrderList(orders);
      // A total that the list never reaches must not have it asked for without end.
      const isEnd = orders.length === ordersCount || orders.length <= orderList.length;
      setStage(isEnd ? 'end' : 'more');
    });
  }

  const loadFirst = useEffectEvent(loadMore);
  useEffect(() => {
    if (userName && displayName) loadFirst();
  }, [userName, displayName]);
  useConnectionReturn(() => {
    if (stage === 'failed') loadMore();
  });

  return {
    orderList,
    isLoading: stage === 'loading',
    hasFailed: stage === 'failed',
    isComplete: stage === 'end',
    tryAgain: loadMore,
    // An empty list is at its end all the time.
    onEndReached: () => orderList.length > 0 && loadMore(),
  };
}
