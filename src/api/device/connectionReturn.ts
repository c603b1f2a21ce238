import { useEffect, useEffectEvent, useState } from 'react';
import { network } from '@/platform/network';

/** Runs a step whenever the connection is back: what failed without it can be asked for anew. */
export function useConnectionReturn(step: () => void) {
  const run = useEffectEvent(step);
  useEffect(
    () =>
      network.onChange((isConnected) => {
        if (isConnected) run();
      }),
    [],
  );
}

/** Grows whenever the connection is back while something is missing: the sign to load it again. */
export function useTimesToRepeat(isMissing: boolean) {
  const [times, setTimes] = useState(0);
  useConnectionReturn(() => {
    if (isMissing) setTimes(times + 1);
  });
  return times;
}
