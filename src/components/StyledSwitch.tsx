import { Platform, Switch, type SwitchProps } from 'react-native';
import { colors } from '@/app/config/colors';

interface StyledSwitchProps
  extends Pick<SwitchProps, 'accessibilityLabel' | 'disabled' | 'testID'> {
  value: boolean;
  onValueChange: (value: boolean) => void;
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
  return <Switch {...switchProps} {...look} value={value} />;
}
