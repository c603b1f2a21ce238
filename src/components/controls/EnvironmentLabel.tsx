import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CONFIG_TYPES_TEXT, type ConfigType } from '@/app/config/environment';
import { TextStyled } from '../text/TextStyled';

interface EnvironmentLabelProps {
  active: ConfigType;
  /** How many taps it takes to switch, so that nobody does by chance. */
  taps: number;
  onSwitch: () => void;
  testID?: string;
}

/** Names the back end in use, and hides the way to another one. */
export function EnvironmentLabel({ active, taps, onSwitch, testID }: EnvironmentLabelProps) {
  const count = useRef(0);
  const tap = () => {
    count.current = (count.current + 1) % taps;
    if (count.current === 0) onSwitch();
  };
  return (
    <Pressable accessibilityRole="button" onPress={tap} style={styles.button} testID={testID}>
      <TextStyled>{CONFIG_TYPES_TEXT[active]}</TextStyled>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, paddingHorizontal: 24 },
});
