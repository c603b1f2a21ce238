import { useRef } from 'react';

/** Runs steps that must not overlap: whatever is asked for while one is on its way is left out. */
export function useSingleStep() {
  const isRunning = useRef(false);
  return {
    isRunning: () => isRunning.current,
    run: (step: () => Promise<unknown>) => {
      if (isRunning.current) return;
      isRunning.current = true;
      step().finally(() => {
        isRunning.current = false;
      });
    },
  };
}
