import { useEffect, useEffectEvent, useRef } from 'react';
import type { View } from 'react-native';

/** One notch of a mouse gives more, a trackpad gives it in small pieces. */
const DISTANCE_OF_A_ROW = 30;

export function useMouseWheel(onStep: (rows: number) => void) {
  const view = useRef<View>(null);
  const step = useEffectEvent(onStep);

  useEffect(() => {
    const element = view.current;
    if (!(element instanceof HTMLElement)) return;
    let distance = 0;
    const turn = (event: WheelEvent) => {
      // The page stays where it is.
      event.preventDefault();
      distance += event.deltaY;
      if (Math.abs(distance) < DISTANCE_OF_A_ROW) return;
      step(Math.sign(distance));
      distance = 0;
    };
    element.addEventListener('wheel', turn, { passive: false });
    return () => element.removeEventListener('wheel', turn);
  }, []);

  return view;
}
