/*
 * Lays a see-through layer over its parent and runs a soft white band across it from left to right
 * without end. The band is an SVG gradient, clear at both sides and strongest in the middle, moved
 * by a CSS animation of Reanimated.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { colors } from '@/app/config/colors';

/** A light that passes over the grey bars of a white page, where it is seen on them only. */
export function Shimmer() {
  const isStill = useReducedMotion();
  // With reduced motion the layer stays for screen readers, but has no band.
  return (
    <View accessibilityLabel="Загрузка" accessible role="progressbar" style={styles.place}>
      {!isStill && (
        <Animated.View style={motion.light}>
          <Svg height="100%" width="100%">
            <Defs>
              <LinearGradient id="shimmer">
                <Stop offset="0.2" stopColor={colors.white} stopOpacity="0" />
                <Stop offset="0.5" stopColor={colors.white} stopOpacity="0.7" />
                <Stop offset="0.8" stopColor={colors.white} stopOpacity="0" />
              </LinearGradient>
            </Defs>
            <Rect fill="url(#shimmer)" height="100%" width="100%" />
          </Svg>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, overflow: 'hidden' } });

/**
 * Percentages refer to the light's own width, so it starts and ends wholly outside the clipped
 * place and the jump back is not seen.
 */
const motion = css.create({
  light: {
    flex: 1,
    animationName: {
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: '100%' }] },
    },
    animationDuration: '1.5s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
});
