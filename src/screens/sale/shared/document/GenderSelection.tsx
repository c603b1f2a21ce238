/*
 * Draws two buttons of which at most one is selected, judged by the `gender` that the parent
 * passes in. A press doesn't change the buttons by itself: it reports the new choice through
 * `setGender`, and the selection moves when the parent renders again with it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { trackDocumentEvent } from './documentEvents';

export type Gender = 'M' | 'F';

interface GenderSelectionProps {
  /**
   * Wider than `Gender`: a text that is neither 'M' nor 'F', like none at all, leaves both buttons
   * unselected.
   */
  gender?: string;
  /** A second press takes the choice back. */
  setGender: (gender: Gender | undefined) => void;
  isError?: boolean;
  testID?: string;
}

const CHOICES = [
  { value: 'M', title: 'Муж' },
  { value: 'F', title: 'Жен' },
] as const;

export const GenderSelection = ({ gender, setGender, isError, testID }: GenderSelectionProps) => (
  <View accessibilityLabel="Пол" role="group" testID={testID}>
    <TextStyled style={styles.title}>Пол</TextStyled>
    <View style={styles.row}>
      {CHOICES.map(({ value, title }) => (
        <SelectionButton
          buttonStyle={styles.button}
          isError={isError}
          key={value}
          onPress={() => {
            // With 'M' chosen, a press on 'M' gives undefined and a press on 'F' gives 'F'.
            setGender(value === gender ? undefined : value);
            // Sent also when a choice is taken back, and without the value.
            trackDocumentEvent('gender');
          }}
          selected={value === gender}
          testID={testId(testID, value)}
          title={title}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: { marginBottom: 8, fontSize: 12, color: colors.lightGray },
  row: { flexDirection: 'row' },
  button: { minWidth: 96, minHeight: 44, marginBottom: 0, borderRadius: 22 },
});
