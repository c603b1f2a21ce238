import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { usePressProgress } from './pressProgress';

const TIME = 50;

export interface BouncedTouchableProps extends Omit<PressableProps, 'children' | 'style'> {
  /** The size while pressed, as a fraction of the whole. */
  scaleTo?: number;
  /** Laid over the content that shrinks. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A touch area whose content shrinks under the finger. */
export function BouncedTouchable({
  scaleTo = 0.8,
  style,
  children,
  onPressIn,
  onPressOut,
  ...pressableProps
}: BouncedTouchableProps) {
  const { progress, pressHandlers } = usePressProgress(TIME, TIME);
  const shrinking = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(progress.get(), [0, 1], [1, scaleTo]) }],
  }));

  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      {...pressHandlers(onPressIn, onPressOut)}
    >
      <Animated.View style={[style, shrinking]}>{children}</Animated.View>
    </Pressable>
  );
}
