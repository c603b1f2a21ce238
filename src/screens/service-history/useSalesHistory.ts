import { useEffect, useEffectEvent, useState } from 'react';
import { useConnectionReturn } from '@/api/device/connectionReturn';
import { utcDayOf } from '@/app/config/days';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { holdLoader } from '@/app/store/underLoader';
import { type HistoryEntry, loadHistory } from './historyEntries';
import { currentMonth, type HistoryPeriod, hasSameDays } from './model/historyPeriod';

interface Listed {
  entries: HistoryEntry[];
  /** Another one than was asked for last, when that request has failed. */
  period: HistoryPeriod;
}

const presentMonth = () => currentMonth(utcDayOf(new Date()));

/** The seller's history for one period, the current month at first. */
export function useSalesHistory() {
  const dispatch = useAppDispatch();
  const [period, setPeriod] = useState(presentMonth);
  const [listed, setListed] = useState<Listed>();
  /** The one request whose answer counts; the next one takes its place. */
  const [request, setRequest] = useState<{ isPull: boolean } | undefined>({ isPull: false });

  const load = useEffectEvent(() => loadHistory(period));
  const end = useEffectEvent((entries?: HistoryEntry[]) => {
    if (entries) setListed({ entries, period });
    setRequest(undefined);
  });
  useEffect(() => {
    if (!request) return;
    let isNewest = true;
    const letGo = request.isPull ? undefined : holdLoader();
    load().then((entries) => {
      if (isNewest) end(entries);
    });
    return () => {
      isNewest = false;
      letGo?.();
    };
  }, [request]);

  const ask = (isPull: boolean) => {
    // What was said of the last try must not pass for the outcome of this one.
    dispatch(hideErrorMessageAction());
    setRequest({ isPull });
  };

  useConnectionReturn(() => {
    if (!request && listed?.period !== period) ask(true);
  });

  return {
    period,
    listed,
    isLoading: request?.isPull === false,
    isRefreshing: request?.isPull === true,
    refresh: () => ask(true),
    /** The same days in another mode are told in other words, and need no request. */
    show(next: HistoryPeriod) {
      setPeriod(next);
      if (listed?.period === period && hasSameDays(next, period)) {
        setListed({ ...listed, period: next });
      } else ask(false);
    },
    reset() {
      setPeriod(presentMonth());
      ask(false);
    },
  };
}
