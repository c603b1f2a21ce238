/*
 * Shows the payment types as a sideways row of cards that act as one radio group. It holds no
 * state: `selected` comes from the parent, and a press only reports its type through `onSelect`.
 * The type also serves as the key, so `types` must not repeat one.
 */
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { getInstallmentText } from '../../model/installmentTexts';
import { saleLook } from '../../order/saleLook';

interface InstallmentChooseProps {
  types: string[];
  /**
   * When this is missing or not among `types`, no card is marked.
   */
  selected?: string;
  onSelect: (type: string) => void;
  testID: string;
}

export const InstallmentChooseComponent = ({
  types,
  selected,
  onSelect,
  testID,
}: InstallmentChooseProps) => (
  <ScrollView
    accessibilityRole="radiogroup"
    contentContainerStyle={styles.types}
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    testID={testID}
  >
    {types.map((type) => (
      <Pressable
        accessibilityRole="radio"
        aria-checked={type === selected}
        key={type}
        onPress={() => onSelect(type)}
        style={[saleLook.card, styles.type, type === selected && styles.selected]}
        testID={testId(testID, type)}
      >
        <TextStyled>{getInstallmentText(type)}</TextStyled>
      </Pressable>
    ))}
  </ScrollView>
);

/**
 * The border is 2 wide in both states and changes only its colour, so a card keeps its size when
 * selected. `flexGrow: 0` keeps the row from stretching down the page.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  types: { gap: 12, paddingVertical: 12, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  type: { paddingVertical: 14, paddingHorizontal: 20, borderWidth: 2, borderColor: colors.white },
  selected: { borderColor: colors.black },
});
