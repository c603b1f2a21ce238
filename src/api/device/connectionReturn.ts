import { useEffect, useEffectEvent } from 'react';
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
