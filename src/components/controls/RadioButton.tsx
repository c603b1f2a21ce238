/*
 * Draws one choice of a group as a row with a round mark and a name. It knows nothing of its
 * neighbours: the owner answers onPress and has to keep one row active at a time.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { fieldLabel } from '../fields/fieldLabel';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

interface RadioButtonProps {
  name: string;
  onPress: () => void;
  isActive: boolean;
  isError?: boolean;
  /** A border width here shows the row's border. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function RadioButton({
  name,
  onPress,
  isActive,
  isError = false,
  style,
  testID,
}: RadioButtonProps) {
  // Later styles win: a row that is both active and in error gets the red border colour, and the
  // owner's style can replace either.
  return (
    <Pressable
      accessibilityLabel={fieldLabel(name, undefined, isError)}
      accessibilityRole="radio"
      aria-checked={isActive}
      onPress={onPress}
      style={[styles.row, isActive && styles.active, isError && styles.error, style]}
      testID={testID}
    >
      <View style={[styles.mark, isActive ? styles.on : styles.off]}>
        {isActive && <View style={styles.dot} />}
      </View>
      <TextStyled style={styles.name} testID={testId(testID, 'TextStyled')}>
        {name}
      </TextStyled>
    </Pressable>
  );
}

/**
 * The mark measures 18 points in both states, since the 2-point border lies inside it, so the name
 * beside it does not move.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    borderColor: colors.verySlightBlue,
  },
  active: { borderColor: colors.black },
  error: { borderColor: colors.red },
  mark: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  on: { backgroundColor: colors.black },
  off: { borderWidth: 2, borderColor: colors.lightGray },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.white },
  name: { flexShrink: 1, marginLeft: 8 },
});
