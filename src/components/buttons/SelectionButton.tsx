/*
 * Draws a rounded chip with a title and a mark that shows whether it is chosen. The choice belongs
 * to the caller: a press only calls `onPress`, and the look changes when `selected` comes back
 * changed. The two marks are vector drawings that can also be used alone, with a size and colour
 * of their own.
 */
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/app/config/colors';
import { fieldLabel } from '../fields/fieldLabel';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';

interface MarkProps {
  size?: number;
  color?: string;
  testID?: string;
}

/**
 * Without a viewBox, `size` changes the canvas and not the path. The tick reaches x = 18, plus 1
 * for half the stroke, which the default of 20 holds.
 */
export function CheckedSvg({ size = 20, color = colors.black, testID }: MarkProps) {
  return (
    <Svg fill="none" height={size} style={styles.mark} testID={testID} width={size}>
      <Path
        d="M6 12.625 9.84 17 18 7"
        stroke={color}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={2}
      />
    </Svg>
  );
}

/**
 * The ring does follow `size`: at 20 the side is 16 and the corner radius 8, which makes a circle
 * from 2 to 18. The margin of 2 leaves room for the outer half of the stroke.
 */
export function UncheckedSvg({ size = 20, color = '#D9D9E7', testID }: MarkProps) {
  const side = size - 4;
  return (
    <Svg fill="none" height={size} style={styles.mark} testID={testID} width={size}>
      <Rect height={side} rx={side / 2} stroke={color} width={side} x={2} y={2} />
    </Svg>
  );
}

interface SelectionButtonProps {
  title: string;
  onPress: () => void;
  selected?: boolean;
  /**
   * Shows only while the chip is not selected: the black border is laid over the red one, and the
   * label is then built without the error.
   */
  isError?: boolean;
  bold?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

/** A chip that is on or off, as its owner says. */
export function SelectionButton({
  title,
  onPress,
  selected = false,
  isError = false,
  bold = false,
  containerStyle,
  buttonStyle,
  textStyle,
  testID,
}: SelectionButtonProps) {
  // The capital initial matters, since JSX takes a lowercase tag for a built-in element. Both
  // marks are drawn at their default size, so the chip doesn't change its width when toggled.
  const Mark = selected ? CheckedSvg : UncheckedSvg;
  return (
    <View style={[styles.place, containerStyle]}>
      <Pressable
        accessibilityLabel={fieldLabel(title, undefined, isError && !selected)}
        accessibilityRole="checkbox"
        aria-checked={selected}
        onPress={onPress}
        style={({ pressed }) => [
          styles.button,
          isError && styles.error,
          selected && styles.selected,
          pressed && styles.pressed,
          buttonStyle,
        ]}
        testID={testID}
      >
        <TextStyled
          style={[styles.title, bold && styles.bold, textStyle]}
          testID={testId(testID, 'TextStyled')}
        >
          {title}
        </TextStyled>
        <Mark testID={testId(testID, 'Svg')} />
      </Pressable>
    </View>
  );
}

/**
 * The button's own right and bottom margins keep chips apart when they stand side by side or wrap.
 * `place` caps a chip at its parent's width.
 */
const styles = StyleSheet.create({
  place: { maxWidth: '100%' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 12,
    marginBottom: 10,
    marginRight: 10,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.verySlightBlue,
  },
  error: { borderColor: colors.red },
  selected: { borderColor: colors.black },
  pressed: { opacity: 0.7 },
  // A long title takes more lines, and leaves the mark its size.
  title: { flexShrink: 1, minWidth: 0 },
  mark: { flexShrink: 0 },
  bold: { fontFamily: fonts.KumraTextSansWebSHORTbold },
});
