import { useEffect, useEffectEvent } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const SLIDE_TIME = 1000;
/** Far enough above its place to be out of sight. */
const HIDDEN = -200;

interface SlidingBandProps extends ViewProps {
  isLeaving: boolean;
  onGone: () => void;
}

/** A file of its own, so that a screen without a message starts without the library for motion. */
export function SlidingBand({ isLeaving, onGone, style, ...view }: SlidingBandProps) {
  const offset = useSharedValue(0);
  const leave = useEffectEvent(() => {
    offset.set(
      withTiming(HIDDEN, { duration: SLIDE_TIME }, (isAtEnd) => {
        if (isAtEnd) scheduleOnRN(onGone);
      }),
    );
  });
  useEffect(() => {
    if (isLeaving) leave();
    else offset.set(0);
  }, [isLeaving, offset]);
  const motion = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  return <Animated.View {...view} style={[style, motion]} />;
}
