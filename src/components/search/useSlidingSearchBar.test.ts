/*
 * Feeds runs of scroll events to the hook and checks whether the bar is hidden after the last one.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useSlidingSearchBar } from './useSlidingSearchBar';

const WINDOW = 600;

/**
 * `end` is the furthest offset without a bounce, since the window's height is added to the
 * content.
 */
const scroll = (y: number, end = 2000) =>
  ({
    nativeEvent: {
      contentOffset: { y },
      contentSize: { height: end + WINDOW },
      layoutMeasurement: { height: WINDOW },
    },
  }) as NativeSyntheticEvent<NativeScrollEvent>;

// 80 back from 900 keeps the bar away, 120 brings it back. In the last two the furthest point is
// cut to the end, so the way back is 0.
test.each([
  ['a short way back', [scroll(900), scroll(820)], true],
  ['a long way back', [scroll(900), scroll(820), scroll(780)], false],
  ['a bounce at the end', [scroll(2150), scroll(2000)], true],
  ['a list that gets shorter at its end', [scroll(2000), scroll(1880, 1880)], true],
])('whether the bar stays away after %s', (_, scrolls, isHidden) => {
  const { result } = renderHook(() => useSlidingSearchBar());
  for (const event of scrolls) act(() => result.current.onScroll(event));
  expect(result.current.isHidden).toBe(isHidden);
});
