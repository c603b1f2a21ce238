/*
 * Draws a pressable line with the current value, or a placeholder, and an icon at its end. It only
 * reports the press; the parent opens the choice and passes the new value back.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { fieldLabel } from '@/components/fields/fieldLabel';
import { SeparatorLine } from '@/components/page/SeparatorLine';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';

interface SelectRowProps {
  /** Stands above a value. */
  title?: string;
  /**
   * Also serves as the field's name for screen readers when there is a value but no title.
   */
  placeholder: string;
  /**
   * An empty string counts as no value: the placeholder appears in gray and the title stays
   * hidden.
   */
  value?: string;
  /**
   * Blocks the press and swaps the chevron for a lock, but the value stays readable.
   */
  locked?: boolean;
  /**
   * Called on a press, since the row has no text input that could take focus.
   */
  onFocus: () => void;
  testID?: string;
}

/** A line that shows a choice, and opens it. */
export const SelectRow = ({
  title,
  placeholder,
  value,
  locked = false,
  onFocus,
  testID,
}: SelectRowProps) => (
  <View>
    <Pressable
      accessibilityLabel={value ? fieldLabel(title ?? placeholder, value, false) : placeholder}
      accessibilityRole="button"
      disabled={locked}
      onPress={onFocus}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      testID={testID}
    >
      <View style={styles.texts}>
        {title && value ? <TextStyled style={styles.title}>{title}</TextStyled> : null}
        <TextStyled style={!value && styles.placeholder}>{value || placeholder}</TextStyled>
      </View>
      <Image source={locked ? icons.LockedIcon : icons.ChevronRightGrayIcon} />
    </Pressable>
    <SeparatorLine />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 56, paddingVertical: 8 },
  pressed: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 12, color: colors.gray },
  placeholder: { color: colors.gray },
});
