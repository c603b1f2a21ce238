/*
 * Holds the two pressable parts of a card in the order: a box for a chosen value, and a row that
 * leads to an option. The box turns into a plain view when there is nothing to edit, and shows an
 * error in the place of its description. The row stays in sight when it is disabled, but paler and
 * deaf to presses.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import type { OptionRowData } from './orderCards';
import { saleLook } from './saleLook';

interface ChoiceBoxProps {
  /**
   * When it is missing or empty, the note stands alone in the box.
   */
  value?: string;
  description?: string;
  /** Takes the description's place. */
  error?: string | false;
  /** Without it the box only shows. */
  onEdit?: () => void;
  /**
   * Read out by a screen reader, never drawn, and unused without `onEdit`.
   */
  editLabel: string;
  testID: string;
}

/** A card's tariff or number. All of the box is the button, not only its pencil. */
export function ChoiceBox({
  value,
  description,
  error,
  onEdit,
  editLabel,
  testID,
}: ChoiceBoxProps) {
  // With `||` both `false` and an empty error fall through to the description, which lets a caller
  // write `condition && 'text'`.
  const note = error || description;
  const look = [styles.box, error ? styles.refused : undefined];
  // Shared by the two forms below, so that the box reads the same with and without its button.
  const texts = (
    <View style={style.container}>
      {value ? (
        <TextStyled style={styles.value} title>
          {value}
        </TextStyled>
      ) : null}
      {note ? (
        <TextStyled style={[saleLook.hint, error ? styles.error : undefined]}>{note}</TextStyled>
      ) : null}
    </View>
  );
  // A plain view has no button role, so a screen reader doesn't offer an action that isn't there.
  if (!onEdit) {
    return (
      <View style={look} testID={testID}>
        {texts}
      </View>
    );
  }
  // The label is read in place of the texts inside, so it has to repeat them. A box without a
  // number gives "Изменить номер. Номер не выбран", as the filter drops the missing value along
  // with its separator.
  return (
    <Pressable
      accessibilityLabel={[editLabel, value, note].filter(Boolean).join('. ')}
      accessibilityRole="button"
      onPress={onEdit}
      style={({ pressed }) => [look, pressed && styles.pressed]}
      testID={testID}
    >
      {texts}
      <Image source={icons.EditGrayIcon} />
    </Pressable>
  );
}

/**
 * The text and the disabled flag come from the order's data; the rest is the card's own.
 */
interface OptionRowProps extends OptionRowData {
  title: string;
  onPress: () => void;
  testID: string;
}

export const OptionRow = ({ title, text, isDisabled, onPress, testID }: OptionRowProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.option,
      pressed && styles.pressed,
      isDisabled && styles.disabled,
    ]}
    testID={testID}
  >
    <View style={style.container}>
      <TextStyled>{title}</TextStyled>
      <TextStyled style={saleLook.hint}>{text}</TextStyled>
    </View>
    <Image source={icons.ChevronRightBlackIcon} />
  </Pressable>
);

/**
 * The border of `box` has the colour of its background, so it is there but unseen. A refusal only
 * recolours it, and the box keeps its size; a border added just for the error would shift the
 * texts.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.lightGray3,
    backgroundColor: colors.lightGray3,
  },
  refused: { borderColor: colors.red },
  value: { fontSize: 16 },
  error: { color: colors.red },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderTopWidth: 1,
    borderTopColor: colors.verySlightBlue,
  },
  pressed: { opacity: 0.5 },
  disabled: { opacity: 0.35 },
});
