/*
 * Refreshes the dealer counters on a timer and turns a count into the text of a badge.
 */
import { useEffect } from 'react';
import { useAppDispatch } from '@/app/store/store';
import { updateDealerCountersActions } from './portalState';

/** Keeps the counters fresh for as long as the component is there. */
export function useDealerCountersPolling(interval = 120_000) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const update = () => dispatch(updateDealerCountersActions());
    // The interval first fires after a full period, so the first update is made at once.
    update();
    const polling = setInterval(update, interval);
    return () => clearInterval(polling);
  }, [dispatch, interval]);
}

const MOST_ON_BADGE = 99;

export function badgeOf(count: number) {
  if (count <= 0) return undefined;
  // 99 stays "99", while 100 becomes "99+".
  return count > MOST_ON_BADGE ? `${MOST_ON_BADGE}+` : String(count);
}
