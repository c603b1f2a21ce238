import { useRef } from 'react';
import { logScreenViewTime } from '@/app/analytics/analytics';
import { nowInSeconds } from '@/app/config/time';
import { getCurrentRouteName } from '@/app/navigation/navigationService';

/** The container's callbacks that report each screen when it is left, with the time it was shown. */
export function useScreenTimes() {
  const shown = useRef<{ route?: string; since: number }>(undefined);
  shown.current ??= { since: nowInSeconds() };

  return {
    onReady: () => {
      if (shown.current) shown.current.route = getCurrentRouteName();
    },
    onStateChange: () => {
      const last = shown.current;
      const route = getCurrentRouteName();
      if (last && route !== last.route) {
        if (last.route) logScreenViewTime(nowInSeconds() - last.since, last.route);
        shown.current = { route, since: nowInSeconds() };
      }
    },
  };
}
