import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Slow double taps included; nobody has read anything new by then. */
const DOUBLE_TAP = 400;

/**
 * Lies over what has just come up under a finger: the second tap was meant for what was there
 * before, and would close or confirm what nobody has read.
 */
export function DoubleTapGuard() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  // Phones would leave out a view that draws nothing.
  return isUp ? <View collapsable={false} style={[StyleSheet.absoluteFill, styles.guard]} /> : null;
}

const styles = StyleSheet.create({
  // Over a page's header too.
  guard: { zIndex: 4 },
});
