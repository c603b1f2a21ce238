import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { writeDate } from '@/app/config/dateTexts';
import { testId } from '../testId';
import { type Day, dayOf, wheelsFor } from './DatePickerDays';
import { WheelPicker } from './WheelPicker';

interface DateWheelsProps {
  date: Date;
  /** Gets the day that was turned to, at the time of `date`, which is to become that. */
  onTurn: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
}

/** Three wheels for a day. Where they can't stand on the date, that is no turn of the user's. */
export function DateWheels({ date, onTurn, minimumDate, maximumDate, testID }: DateWheelsProps) {
  const [turn, setTurn] = useState<{ to: Day; date: Date }>();
  // The 31st that a short month lacks comes back with the next long one.
  const wanted = turn && turn.date.getTime() === date.getTime() ? turn.to : dayOf(date);
  const { years, months, days, chosen } = wheelsFor(wanted, minimumDate, maximumDate);

  const turnTo = (part: Partial<Day>) => {
    const to = { ...wanted, ...part };
    const next = wheelsFor(to, minimumDate, maximumDate).chosen;
    const turned = dateOn(next, date, minimumDate, maximumDate);
    setTurn({ to, date: turned });
    onTurn(turned);
  };

  return (
    <View style={styles.wheels}>
      <WheelPicker
        accessibilityLabel="День"
        items={numbersFrom(days)}
        onTurn={(index) => turnTo({ day: days.first + index })}
        selectedIndex={chosen.day - days.first}
        testID={testId(testID, 'Day')}
        width={64}
      />
      <WheelPicker
        accessibilityLabel="Месяц"
        items={monthsFrom(months)}
        onTurn={(index) => turnTo({ month: months.first + index })}
        selectedIndex={chosen.month - months.first}
        testID={testId(testID, 'Month')}
        width={130}
      />
      <WheelPicker
        accessibilityLabel="Год"
        items={numbersFrom(years)}
        onTurn={(index) => turnTo({ year: years.first + index })}
        selectedIndex={chosen.year - years.first}
        testID={testId(testID, 'Year')}
        width={88}
      />
    </View>
  );
}

interface Range {
  first: number;
  last: number;
}

const numbersFrom = ({ first, last }: Range) =>
  Array.from({ length: last - first + 1 }, (_, index) => String(first + index));

const monthsFrom = ({ first, last }: Range) =>
  Array.from({ length: last - first + 1 }, (_, index) =>
    // The genitive, as it follows a day: "31 января".
    writeDate(new Date(2000, first + index, 1), 'MMMM'),
  );

/** The chosen day at the time of the date that was given. */
function dateOn({ year, month, day }: Day, time: Date, earliest?: Date, latest?: Date) {
  const date = new Date(time);
  date.setFullYear(year, month, day);
  if (earliest && date < earliest) return earliest;
  return latest && date > latest ? latest : date;
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', justifyContent: 'center' },
});
