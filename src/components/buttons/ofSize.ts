import type { ViewStyle } from 'react-native';

/** Browsers know a transition, which the types of phones don't. */
export const ofSize = (scale: number, transitionDuration: string): ViewStyle => ({
  transform: [{ scale }],
  ...{ transitionProperty: 'transform', transitionDuration },
});
