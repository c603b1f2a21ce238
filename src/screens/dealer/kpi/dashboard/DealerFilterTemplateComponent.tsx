/*
 * Draws a pressable chip that adapts to the window's width in two independent ways: its minimum
 * width and the type size of its value. Both texts keep to one line, and a screen reader gets them
 * joined into one label.
 */
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/app/config/colors';
import { fieldLabel } from '@/components/fields/fieldLabel';
import { TextStyled } from '@/components/text/TextStyled';

interface DealerFilterTemplateProps {
  filterLabel: string;
  filterValue: string;
  onPressAction: () => void;
  /**
   * Applied last, so it overrides the chip's own minimum width, padding and shrinking, and even
   * the border colour of the pressed state.
   */
  filtersWrapperStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * This width itself still counts as narrow: at 320 the chip may go down to 80, at 321 only to 95.
 */
const NARROW_SCREEN = 320;
/** On a narrower screen two months and the count of the filters need smaller type. */
const ROOMY_SCREEN = 380;

/** A chip with the name of a filter over its present value. */
export function DealerFilterTemplateComponent({
  filterLabel,
  filterValue,
  onPressAction,
  filtersWrapperStyle,
  testID,
}: DealerFilterTemplateProps) {
  // Between the two limits they mix: a width of 360 gives a minimum of 95 with type of 13.
  const { width } = useWindowDimensions();
  return (
    <Pressable
      accessibilityLabel={fieldLabel(filterLabel, filterValue, false)}
      accessibilityRole="button"
      onPress={() => onPressAction()}
      style={({ pressed }) => [
        styles.chip,
        { minWidth: width > NARROW_SCREEN ? 95 : 80 },
        pressed && styles.pressed,
        filtersWrapperStyle,
      ]}
      testID={testID}
    >
      <TextStyled numberOfLines={1} style={styles.label}>
        {filterLabel}
      </TextStyled>
      <TextStyled numberOfLines={1} style={{ fontSize: width < ROOMY_SCREEN ? 13 : 14 }}>
        {filterValue}
      </TextStyled>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    gap: 2,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.verySlightBlue,
  },
  pressed: { borderColor: colors.lightGray },
  label: { fontSize: 12, color: colors.gray },
});
