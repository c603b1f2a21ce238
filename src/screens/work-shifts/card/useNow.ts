import { useEffect, useState } from 'react';
import { appLifecycle } from '@/platform/appLifecycle';

const TICK = 40_000;

/** The time for countdowns. Timers sleep in the background, so a return reads the clock too. */
export function useNow() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const tick = () => setNow(Date.now());
    const timer = setInterval(tick, TICK);
    const stopListening = appLifecycle.onChange((phase) => {
      if (phase === 'active') tick();
    });
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, []);
  return now;
}
