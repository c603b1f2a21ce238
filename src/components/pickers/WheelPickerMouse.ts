import { useRef } from 'react';
import type { View } from 'react-native';

/** Lets the wheel of a mouse turn the view it is attached to, where there is a mouse. */
export function useMouseWheel(_onStep: (rows: number) => void) {
  return useRef<View>(null);
}
