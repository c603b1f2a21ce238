/*
 * Draws a thin track between the page margins and a black fill whose width is worked out in points
 * from the window's width, so it follows a change of window size.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';
import { HORIZONTAL_PAGE_PADDING } from '../theme/style';

interface ProgressBarProps {
  step?: number;
  totalSteps?: number;
  testID?: string;
}

/** How far a flow of several screens has come. */
export function ProgressBar({ step = 1, totalSteps = 1, testID }: ProgressBarProps) {
  const { width } = useWindowDimensions();
  // Both margins come off after the multiplication, so the last step fills the track exactly; an
  // early step among many can fall below zero and is held at 0.
  const filled = Math.max(step * (width / totalSteps) - 2 * HORIZONTAL_PAGE_PADDING, 0);

  return (
    <View
      accessibilityLabel={`Шаг ${step} из ${totalSteps}`}
      accessibilityRole="progressbar"
      accessible
      aria-valuemax={totalSteps}
      aria-valuemin={0}
      aria-valuenow={step}
      style={styles.track}
      testID={testID}
    >
      <View style={[styles.fill, { width: filled }]} testID={testId(testID, 'Fill')} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    height: 4,
    marginTop: 9,
    marginBottom: 20,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
    borderRadius: 2,
    backgroundColor: colors.verySlightBlue,
  },
  fill: { height: 4, borderRadius: 2, backgroundColor: colors.black },
});
