import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

/**
 * Tells where fingers lie that are on an area at the same time. Thumbs that take turns overlap, and
 * the platform makes no press of the second touch then; some browsers drop the first one too.
 */
export function useOverlappingTouches(onTouch: (x: number, y: number) => void) {
  const told = useRef<string[]>([]);

  const follow = ({ currentTarget, nativeEvent }: GestureResponderEvent) => {
    // A browser's list of touches is no array.
    const touches = Array.from(nativeEvent.touches);
    const isTold = ({ identifier }: { identifier: string }) => told.current.includes(identifier);
    const fresh = touches.length > 1 ? touches.filter((touch) => !isTold(touch)) : [];
    told.current = [...touches.filter(isTold), ...fresh].map(({ identifier }) => identifier);
    if (fresh.length === 0) return;

    // Phones list touches in any order.
    const newest = Array.from(nativeEvent.changedTouches, ({ identifier }) => identifier);
    fresh.sort((one, other) => newest.indexOf(one.identifier) - newest.indexOf(other.identifier));
    currentTarget.measure((_x, _y, _width, _height, left, top) => {
      for (const { pageX, pageY } of fresh) onTouch(pageX - left, pageY - top);
    });
  };

  return {
    handlers: { onTouchStart: follow, onTouchEnd: follow, onTouchCancel: follow },
    /** Whether a press that comes now belongs to touches that were told of already. */
    hasTold: () => told.current.length > 0,
  };
}
