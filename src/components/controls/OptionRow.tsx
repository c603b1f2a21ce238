import type { ReactNode } from 'react';
import { Image, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { icons } from '../pictures/icons';

interface OptionRowProps {
  isChosen: boolean;
  /** Several rows of its list may be chosen. */
  isMultiple?: boolean;
  /** Stands before the option's own face. */
  avatar?: ReactNode;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  testID?: string;
}

/** A row of a list to choose from, with a tick at its end while it is chosen. */
export const OptionRow = ({
  isChosen,
  isMultiple = false,
  avatar,
  style,
  children,
  ...pressable
}: OptionRowProps) => (
  <Pressable
    {...pressable}
    accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
    aria-checked={isChosen}
    style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
  >
    {avatar}
    <View style={styles.face}>{children}</View>
    <View style={styles.mark}>{isChosen && <Image source={icons.SelectIcon} />}</View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingVertical: 8 },
  pressed: { opacity: 0.5 },
  face: { flex: 1 },
  // Keeps its room, so that no line breaks anew when the tick moves.
  mark: { width: 24, alignItems: 'center' },
});
