/*
 * Draws a horizontal bar filled to the share that `currentProgress` makes of `totalValue`, with an
 * optional line of text beneath. The share becomes a percentage, which feeds both the value told
 * to screen readers and the width of the fill. With `useAnimatePercentage` that width runs through
 * a shared value that an effect sets moving; without it the percentage is used as it is.
 */
import { useEffect } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

const GROWTH = { duration: 500, easing: Easing.inOut(Easing.ease) };

interface CustomProgressBarProps {
  currentProgress: number;
  totalValue: number;
  backgroundColor?: ColorValue;
  activeColor?: ColorValue;
  wrapperStyle?: StyleProp<ViewStyle>;
  showUnderProgressValue?: boolean;
  underProgressValue?: string;
  useAnimatePercentage?: boolean;
  testID?: string;
}

/** Shows a share of a whole, and grows to it. */
export function CustomProgressBar({
  currentProgress,
  totalValue,
  backgroundColor = colors.veryLightGray,
  activeColor = colors.blue,
  wrapperStyle,
  showUnderProgressValue = false,
  underProgressValue,
  useAnimatePercentage = true,
  testID,
}: CustomProgressBarProps) {
  // Nothing of nothing is no share at all.
  const share = currentProgress / totalValue || 0;
  // 9 of 8 gives 1.125 and is cut to 100; 1 of 0 gives Infinity, which also ends at 100; a
  // negative share ends at 0.
  const percentage = Math.min(Math.max(share, 0), 1) * 100;
  const shown = useSharedValue(0);

  // A new percentage above zero starts a run of half a second from wherever the fill stands, not
  // from the empty bar.
  useEffect(() => {
    if (useAnimatePercentage && percentage) shown.set(withTiming(percentage, GROWTH));
  }, [percentage, shown, useAnimatePercentage]);

  const growth = useAnimatedStyle(() => ({
    width: `${useAnimatePercentage ? shown.get() : percentage}%`,
  }));

  return (
    <>
      <View
        accessibilityRole="progressbar"
        accessible
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={Math.round(percentage)}
        style={[styles.bar, { backgroundColor }, wrapperStyle]}
        testID={testID}
      >
        <Animated.View
          style={[styles.bar, { backgroundColor: activeColor }, growth]}
          testID={testId(testID, 'Fill')}
        />
      </View>
      {showUnderProgressValue && underProgressValue ? (
        <TextStyled style={styles.text} testID={testId(testID, 'TextStyled')}>
          {underProgressValue}
        </TextStyled>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  bar: { height: 10, borderRadius: 5 },
  text: { marginTop: 4, color: colors.gray },
});
