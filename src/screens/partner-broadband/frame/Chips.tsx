/*
 * Draws a sideways row of selectable chips; the owner decides which are selected and what a tap
 * does. Keys and test ids follow the position, so Chip0 is the first chip whatever its title.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme';

interface ChipsProps {
  chips: { title: string; selected: boolean; onPress: () => void }[];
  testID?: string;
}

/** A row of chips that scrolls sideways, up to the page's edges. */
export const Chips = ({ chips, testID }: ChipsProps) => (
  <ScrollView
    contentContainerStyle={styles.chips}
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
  >
    {chips.map((chip, index) => (
      <SelectionButton
        {...chip}
        buttonStyle={styles.chip}
        key={index}
        testID={testId(testID, `Chip${index}`)}
      />
    ))}
  </ScrollView>
);

/**
 * The negative margin stretches the strip over the page's padding, and the same padding inside
 * brings the first chip back in line with the page.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, marginHorizontal: -HORIZONTAL_PAGE_PADDING },
  chips: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  chip: { minHeight: 44, marginBottom: 0, borderRadius: 22 },
});
