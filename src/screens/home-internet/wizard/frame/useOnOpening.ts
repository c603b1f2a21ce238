import { useEffect, useEffectEvent } from 'react';

/** Runs once, when the step is opened; not when the seller comes back to it. */
export function useOnOpening(begin: () => unknown) {
  const beginNow = useEffectEvent(begin);
  useEffect(() => {
    beginNow();
  }, []);
}
