/*
 * Draws the hours of one day as a grid of buttons, or a text that asks for another day when the
 * list is empty. It holds no state: the parent passes the day, its hours and the chosen hour
 * together, and learns of a press through onChoose. A press on the hour that is already chosen is
 * not passed on.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { dayInWords } from './portingTime';

interface AvailableTransferDateProps {
  selectedDate: string;
  /**
   * Each hour is the key, the title and a part of the test id of its button, so an hour must not
   * occur twice.
   */
  availableTimeSlots: string[];
  chosenTime?: string;
  onChoose: (time: string) => void;
  testID?: string;
}

/** The free hours of a day. */
export function AvailableTransferDate(props: AvailableTransferDateProps) {
  const { selectedDate, availableTimeSlots, chosenTime, onChoose, testID } = props;
  if (availableTimeSlots.length === 0) {
    return (
      <TextStyled style={styles.none}>В эту дату перенос недоступен, выбери другую дату</TextStyled>
    );
  }
  return (
    <>
      <TextStyled accessibilityRole="header" style={styles.title} title>
        {`Доступное время ${dayInWords(selectedDate)}`}
      </TextStyled>
      <View style={styles.times} testID={testID}>
        {availableTimeSlots.map((time) => (
          <SelectionButton
            containerStyle={styles.time}
            key={time}
            onPress={() => time !== chosenTime && onChoose(time)}
            selected={time === chosenTime}
            testID={testId(testID, `SelectionButton${time}`)}
            title={time}
          />
        ))}
      </View>
    </>
  );
}

/**
 * A third of the width for each button gives three hours to a line; seven hours make lines of
 * three, three and one.
 */
const styles = StyleSheet.create({
  none: { color: colors.darkGray, textAlign: 'center' },
  title: { fontSize: 15 },
  // Each button keeps a distance to its right.
  times: { flexDirection: 'row', flexWrap: 'wrap', marginRight: -10 },
  time: { width: '33.3%' },
});
