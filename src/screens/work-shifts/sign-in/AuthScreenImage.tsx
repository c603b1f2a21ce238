import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '@/app/config/colors';

const DAYS = Array.from({ length: 12 }, (_, day) => ({
  x: 82 + (day % 4) * 27,
  y: 60 + Math.floor(day / 4) * 26,
  // Two days on, two days off.
  fill: (day + Math.floor(day / 4)) % 4 < 2 ? colors.blue : colors.verySlightBlue,
}));

/** Below this height of the screen the picture gives way, so that the fields are in sight. */
const ROOMY = 740;

/** A calendar of shifts with a clock. */
export function AuthScreenImage({ testID }: { testID?: string }) {
  const { height } = useWindowDimensions();
  return (
    <View aria-hidden style={styles.place} testID={testID}>
      <Svg height={height < ROOMY ? 96 : 160} viewBox="0 0 320 160" width={320}>
        <Rect fill={colors.lightBlueBG} height={120} rx={60} width={280} x={20} y={24} />
        <G stroke={colors.black} strokeLinecap="round" strokeLinejoin="round" strokeWidth={3}>
          <Rect fill={colors.white} height={126} rx={12} width={128} x={68} y={18} />
          <Path d="M68 48h128M100 8v20M164 8v20" />
        </G>
        {DAYS.map((day) => (
          <Rect {...day} height={18} key={`${day.x} ${day.y}`} rx={5} width={19} />
        ))}
        <G stroke={colors.black} strokeLinecap="round" strokeLinejoin="round" strokeWidth={3}>
          <Circle cx={218} cy={114} fill={colors.white} r={38} />
          <Path d="M218 92v22l15 10" fill="none" />
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ place: { alignItems: 'center', marginTop: 4 } });
