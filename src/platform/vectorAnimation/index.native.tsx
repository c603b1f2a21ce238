/*
 * Plays a drawing through Lottie, with `isPlaying` as the switch: true starts it, false puts it
 * back to its first frame.
 */
import LottieView from 'lottie-react-native';
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { VectorAnimationProps } from './index';

export function VectorAnimation({
  source,
  isPlaying,
  isLooping = false,
  onEnd,
}: VectorAnimationProps) {
  const view = useRef<LottieView>(null);
  useEffect(() => {
    if (isPlaying) view.current?.play();
    else view.current?.reset();
  }, [isPlaying]);
  return (
    <LottieView
      loop={isLooping}
      onAnimationFinish={(isCancelled) => {
        // A run that is cut short finishes here too, but has not reached its end.
        if (!isCancelled) onEnd?.();
      }}
      ref={view}
      source={source}
      style={StyleSheet.absoluteFill}
    />
  );
}
