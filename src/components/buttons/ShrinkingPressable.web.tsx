import { Pressable, type ViewStyle } from 'react-native';
import type { ShrinkingPressableProps } from './ShrinkingPressable';

/** Browsers know a transition, which the types of phones don't. */
const ofSize = (scale: number, transitionDuration: string): ViewStyle => ({
  transform: [{ scale }],
  ...{ transitionProperty: 'transform', transitionDuration },
});

/** By the browser's own means: so the first screen, which has buttons, needs no library for motion. */
export const ShrinkingPressable = ({ scaleTo, style, ...pressable }: ShrinkingPressableProps) => (
  <Pressable
    {...pressable}
    style={({ pressed }) => [style, pressed ? ofSize(scaleTo, '50ms') : ofSize(1, '150ms')]}
  />
);
