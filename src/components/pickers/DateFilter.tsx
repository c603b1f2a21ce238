import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { testId } from '../testId';
import { DatePickerInput } from './DatePickerInput';

interface DateFilterProps {
  /** Told which end of the period was pressed. */
  datePickerSelector: (end: 'from' | 'to') => void;
  fromDate?: Date;
  toDate?: Date;
  showPopup?: boolean;
  testID?: string;
}

/** The two ends of a period, each chosen in the screen's date picker. */
export function DateFilter({
  datePickerSelector,
  fromDate = new Date(),
  toDate = new Date(),
  showPopup,
  testID,
}: DateFilterProps) {
  const { width } = useWindowDimensions();
  const field = [styles.field, { minWidth: width / 2 - 32 }];
  return (
    <View style={styles.row}>
      <DatePickerInput
        date={fromDate}
        name="Начало"
        onPress={() => datePickerSelector('from')}
        showPopup={showPopup}
        style={field}
        testID={testId(testID, 'From')}
      />
      <DatePickerInput
        date={toDate}
        name="Конец"
        onPress={() => datePickerSelector('to')}
        showPopup={showPopup}
        style={field}
        testID={testId(testID, 'To')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // In large type the dates stand one under the other.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 32, rowGap: 10, marginBottom: 10 },
  field: { flexGrow: 1 },
});
