import { useEffect } from 'react';

export function useKeepAwake() {
  useEffect(() => {
    // Not every browser has it, and none on a page that came without encryption.
    if (!globalThis.navigator?.wakeLock) return;
    let isOver = false;
    let lock: WakeLockSentinel | undefined;

    const request = async () => {
      if (document.visibilityState !== 'visible') return;
      // Refused, for instance, when the battery is low.
      lock = await navigator.wakeLock.request('screen').catch(() => undefined);
      if (isOver) lock?.release();
    };

    request();
    // The browser lets go by itself whenever the page is out of sight.
    document.addEventListener('visibilitychange', request);
    return () => {
      isOver = true;
      document.removeEventListener('visibilitychange', request);
      lock?.release();
    };
  }, []);
}
