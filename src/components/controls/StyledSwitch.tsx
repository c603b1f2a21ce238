import { Platform, StyleSheet, Switch, type SwitchProps, View } from 'react-native';
import { colors } from '@/app/config/colors';

interface StyledSwitchProps
  extends Pick<SwitchProps, 'accessibilityLabel' | 'disabled' | 'testID'> {
  value: boolean;
  /** Left out where a row takes the press and names the state; the switch then is its picture. */
  onValueChange?: (value: boolean) => void;
}

/** The platform's switch in the app's colours. */
export function StyledSwitch({ value, ...switchProps }: StyledSwitchProps) {
  const look = Platform.select({
    android: {
      trackColor: { true: colors.verySlightBlue, false: colors.verySlightBlue },
      thumbColor: value ? colors.blue : colors.white,
    },
    default: {
      trackColor: { true: colors.blue, false: colors.verySlightBlue },
      ios_backgroundColor: colors.verySlightBlue,
      // The browser's switch has a name of its own for it.
      activeThumbColor: colors.white,
    },
  });
  const face = <Switch {...switchProps} {...look} value={value} />;
  if (switchProps.onValueChange) return face;
  return (
    <View aria-hidden style={styles.picture} {...outOfReach}>
      {face}
    </View>
  );
}

/** Keeps the browser's keyboard away; phones don't know it and need it not. */
const outOfReach = { inert: true };

const styles = StyleSheet.create({ picture: { pointerEvents: 'none' } });
