import { Pressable, View } from 'react-native';
import type { BouncedTouchableProps } from './BouncedTouchable';
import { ofSize } from './ofSize';

/** By the browser's own means: so the code screen needs no library for motion. */
export const BouncedTouchable = ({
  scaleTo = 0.8,
  style,
  children,
  ...pressable
}: BouncedTouchableProps) => (
  <Pressable accessibilityRole="button" {...pressable}>
    {({ pressed }) => (
      <View style={[style, ofSize(pressed ? scaleTo : 1, '50ms')]}>{children}</View>
    )}
  </Pressable>
);
