import { useRef } from 'react';
import { logScreenViewTime } from '@/app/analytics/analytics';
import { getCurrentRouteName } from '@/app/navigation/navigationService';

const now = () => Math.floor(Date.now() / 1000);

/** The container's callbacks that report each screen when it is left, with the time it was shown. */
export function useScreenTimes() {
  const shown = useRef<{ route?: string; since: number }>(undefined);
  shown.current ??= { since: now() };

  return {
    onReady: () => {
      if (shown.current) shown.current.route = getCurrentRouteName();
    },
    onStateChange: () => {
      const last = shown.current;
      const route = getCurrentRouteName();
      if (last && route !== last.route) {
        if (last.route) logScreenViewTime(now() - last.since, last.route);
        shown.current = { route, since: now() };
      }
    },
  };
}
