import { StyleSheet, View, type ViewStyle } from 'react-native';

const isStill = () => globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

/** By the browser's own means: so the home comes up without the libraries for motion and drawing. */
export const Shimmer = () => (
  <View accessibilityLabel="Загрузка" accessible role="progressbar" style={styles.place}>
    {!isStill() && <View style={styles.light} />}
  </View>
);

/** Browsers know gradients and key frames, which the types of phones don't. */
const light: ViewStyle = {
  flex: 1,
  ...{
    backgroundImage: 'linear-gradient(to right, #fff0 20%, #fffb 50%, #fff0 80%)',
    animationKeyframes: {
      from: { transform: 'translateX(-100%)' },
      to: { transform: 'translateX(100%)' },
    },
    animationDuration: '1.5s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
};

const styles = StyleSheet.create({
  place: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  light,
});
