import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** So far a list is scrolled down before the bar leaves, and back up before it returns. */
const WAY = 100;

/**
 * Whether the search bar is out of the way; `onScroll` belongs to the list under it. A list with
 * other `inputs` begins at its top without telling of a scroll, and so the bar returns with them.
 */
export function useSlidingSearchBar(inputs?: unknown) {
  const [isHidden, setHidden] = useState(false);
  const offsets = useRef({ previous: 0, lastDownward: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: their change is the occasion
  useEffect(() => {
    offsets.current = { previous: 0, lastDownward: 0 };
    setHidden(false);
  }, [inputs]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = contentOffset;
    const { previous } = offsets.current;
    // A list that falls back to its end, from a bounce or as its loader goes, is not scrolled up.
    const end = contentSize.height - layoutMeasurement.height;
    const lastDownward = Math.min(y > previous ? y : offsets.current.lastDownward, end);
    offsets.current = { previous: y, lastDownward };
    setHidden(y >= WAY && lastDownward - y <= WAY);
  };

  return { isHidden, onScroll };
}
