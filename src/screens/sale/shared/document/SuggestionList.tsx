/*
 * Lists texts as pressable rows and answers a press with the row's index. It keeps no state and
 * renders no row when there are no lines.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { indexKey } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';

interface SuggestionListProps {
  lines: string[];
  /**
   * The index counts within `lines` as last rendered, so a parent that looks up its own record by
   * it must keep both in the same order.
   */
  onPress: (index: number) => void;
  testID?: string;
}

/** What was found for the text of the field above. */
export const SuggestionList = ({ lines, onPress, testID }: SuggestionListProps) => (
  <View testID={testID}>
    {lines.map((line, index) => (
      <Pressable
        accessibilityRole="button"
        key={indexKey(index)}
        onPress={() => onPress(index)}
        style={({ pressed }) => [styles.line, pressed && styles.pressed]}
      >
        <TextStyled>{line}</TextStyled>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: {
    justifyContent: 'center',
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.verySlightBlue,
  },
  pressed: { backgroundColor: colors.lightGray3 },
});
