import { Pressable } from 'react-native';
import { ofSize } from './ofSize';
import type { ShrinkingPressableProps } from './ShrinkingPressable';

/** By the browser's own means: so the first screen, which has buttons, needs no library for motion. */
export const ShrinkingPressable = ({ scaleTo, style, ...pressable }: ShrinkingPressableProps) => (
  <Pressable
    {...pressable}
    style={({ pressed }) => [style, pressed ? ofSize(scaleTo, '50ms') : ofSize(1, '150ms')]}
  />
);
