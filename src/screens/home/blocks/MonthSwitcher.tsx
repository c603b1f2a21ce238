/*
 * Shows the chosen month between two chevrons and asks its owner for a neighbouring one. The
 * chosen month belongs to the owner and comes in as a prop; only the present moment is kept here,
 * since the caption and the reach of both chevrons depend on it. A press reports itself, reads the
 * clock anew and calls onChange if the wanted month has figures.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { ChevronLeftSvg, ChevronRightSvg } from '@/components/pictures/drawings';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { appLifecycle } from '@/platform/appLifecycle';
import { captionOf, hasFigures } from './months';

/**
 * Drawn unseen below the caption, with no height, so that its width alone holds the chevrons
 * apart.
 */
const WIDEST_CAPTION = 'Сентябрь 2000';

/**
 * A month is one running number, year times twelve plus the month from zero: January 2026 is
 * 24312, and the December before it 24311.
 */
interface MonthSwitcherProps {
  month: number;
  onChange: (month: number) => void;
  testID?: string;
}

/** Steps through the months that have figures. */
export function MonthSwitcher({ month, onChange, testID }: MonthSwitcherProps) {
  const [present, setPresent] = useState(() => new Date());
  // The app may come back to the front in another month.
  useEffect(() => appLifecycle.onChange(() => setPresent(new Date())), []);

  // The month may turn while the app stays in front, so the clock is read at the press and not
  // taken from the last drawing. The wanted month is checked against the same instant.
  const stepTo = (wanted: number) => {
    const now = new Date();
    setPresent(now);
    if (hasFigures(wanted, now)) onChange(wanted);
  };

  return (
    <View style={styles.switcher} testID={testID}>
      <Step
        drawing={(color) => <ChevronLeftSvg color={color} />}
        isPossible={hasFigures(month - 1, present)}
        label="Предыдущий месяц"
        onPress={() => {
          // Counted before the check, so a press at the end of the range is reported too.
          trackEvent('Main', 'service_history_prev_month');
          stepTo(month - 1);
        }}
        testID={testId(testID, 'Previous')}
      />
      <View>
        <TextStyled aria-live="polite" style={styles.caption} testID={testId(testID, 'Caption')}>
          {captionOf(month, present)}
        </TextStyled>
        {/* Its room is kept, so that the chevrons stay where they are. */}
        <TextStyled aria-hidden style={[styles.caption, styles.widest]}>
          {WIDEST_CAPTION}
        </TextStyled>
      </View>
      <Step
        drawing={(color) => <ChevronRightSvg color={color} size={21} />}
        isPossible={hasFigures(month + 1, present)}
        label="Следующий месяц"
        onPress={() => {
          trackEvent('Main', 'service_history_next_month');
          stepTo(month + 1);
        }}
        testID={testId(testID, 'Next')}
      />
    </View>
  );
}

interface StepProps {
  drawing: (color: string) => ReactNode;
  /**
   * Changes the colour and what a screen reader hears, but doesn't hold back onPress.
   */
  isPossible: boolean;
  label: string;
  onPress: () => void;
  testID: string;
}

/** Takes presses also where there is no further month: that they come is of interest. */
const Step = ({ drawing, isPossible, label, onPress, testID }: StepProps) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole="button"
    aria-disabled={!isPossible}
    onPress={onPress}
    style={({ pressed }) => [styles.step, pressed && styles.pressed]}
    testID={testID}
  >
    {drawing(isPossible ? colors.black : colors.gray)}
  </Pressable>
);

const styles = StyleSheet.create({
  switcher: { flexDirection: 'row', alignItems: 'center', marginRight: -12 },
  caption: { textAlign: 'center' },
  widest: { height: 0, opacity: 0 },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
});
