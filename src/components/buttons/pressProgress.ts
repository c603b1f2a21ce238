import type { GestureResponderEvent } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';

type PressHandler = ((event: GestureResponderEvent) => void) | null;

/**
 * How far a touch area is pressed, from 0 to 1. The value moves on the interface's own thread, so
 * the feedback stays smooth while the script is busy with the press.
 */
export function usePressProgress(timeIn: number, timeOut: number) {
  const progress = useSharedValue(0);
  return {
    progress,
    pressHandlers: (onPressIn?: PressHandler, onPressOut?: PressHandler) => ({
      onPressIn(event: GestureResponderEvent) {
        progress.set(withTiming(1, { duration: timeIn }));
        onPressIn?.(event);
      },
      onPressOut(event: GestureResponderEvent) {
        progress.set(withTiming(0, { duration: timeOut }));
        onPressOut?.(event);
      },
    }),
  };
}
