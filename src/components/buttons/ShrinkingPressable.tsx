import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { usePressProgress } from './pressProgress';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export interface ShrinkingPressableProps
  extends Omit<PressableProps, 'onPressIn' | 'onPressOut' | 'style'> {
  /** The size while pressed, as a fraction of the whole. */
  scaleTo: number;
  style?: StyleProp<ViewStyle>;
}

/** A touch area that gives way under the finger as a whole. */
export function ShrinkingPressable({ scaleTo, style, ...pressable }: ShrinkingPressableProps) {
  const { progress, pressHandlers } = usePressProgress(50, 150);
  const shrinking = useAnimatedStyle(() => ({
    transform: [{ scale: 1 - (1 - scaleTo) * progress.get() }],
  }));
  return <AnimatedPressable {...pressable} {...pressHandlers()} style={[style, shrinking]} />;
}
