/*
 * Draws a switch that keeps no state: a press only reports its tab, and the indicator and the
 * title colours move once the parent passes the new `tab` back. The indicator is placed absolutely
 * and comes before the titles, so they are drawn over it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { colors } from '@/app/config/colors';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { TabSim } from './typedCard';

/**
 * In milliseconds. The typing form slides its fields for the same time, so that both movements end
 * together.
 */
export const SWITCH_TIME = 300;

interface SwitchButtonProps {
  tab: TabSim;
  /**
   * Called for a press on the open tab as well, so the receiver has to ignore a repeat.
   */
  onChange: (tab: TabSim) => void;
  leftTitle: string;
  rightTitle: string;
  testID?: string;
}

/** Two tabs in one track, with a raised indicator that slides under the open one. */
export function SwitchButton({ tab, onChange, leftTitle, rightTitle, testID }: SwitchButtonProps) {
  // The percentage is of the indicator's own width, which is half the track: on a track of 300,
  // "100%" moves it by 150, exactly onto the right half.
  const place = tab === TabSim.ICC ? '100%' : '0%';
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(place, { duration: SWITCH_TIME }) }],
  }));
  // The order here is the order on the screen and has to agree with `place`, which takes ICC to be
  // on the right.
  const halves = [
    { value: TabSim.NumberAndPUK, title: leftTitle },
    { value: TabSim.ICC, title: rightTitle },
  ];

  return (
    <View accessibilityRole="tablist" style={styles.track} testID={testID}>
      <Animated.View style={[styles.indicatorPlace, sliding]}>
        <View style={styles.indicator} />
      </Animated.View>
      {halves.map(({ value, title }) => (
        <Pressable
          accessibilityRole="tab"
          aria-selected={value === tab}
          key={value}
          onPress={() => onChange(value)}
          style={styles.half}
          testID={testId(testID, value)}
        >
          <TextStyled style={[styles.title, value !== tab && styles.resting]} title>
            {title}
          </TextStyled>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', borderRadius: 12, backgroundColor: colors.monthPickerGray },
  indicatorPlace: { position: 'absolute', top: 0, bottom: 0, left: 0, width: '50%', padding: 3 },
  // Not `elevation`, which on Android would lift it over its title.
  indicator: {
    flex: 1,
    borderRadius: 9,
    backgroundColor: colors.white,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.16)',
  },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  title: { fontSize: 14 },
  resting: { color: colors.darkGray },
});
