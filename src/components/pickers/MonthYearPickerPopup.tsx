import { addYears } from 'date-fns/addYears';
import { setMonth } from 'date-fns/setMonth';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { writeDate } from '@/app/config/dateTexts';
import type { PopupName } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '../buttons/Button';
import { Popup } from '../popups/Popup';
import { testId } from '../testId';
import { WheelPicker } from './WheelPicker';

interface MonthYearPickerPopupProps {
  popupName: PopupName;
  /** Its month and year are chosen at first. */
  date: Date;
  /** The latest month that can be chosen. */
  maxDate: Date;
  onChangeDate: (date: Date) => void;
  testID?: string;
}

interface Choice {
  month?: number;
  year?: number;
}

const YEARS = 10;
const MONTHS = Array.from({ length: 12 }, (_, month) => month);

const monthsOf = (year: number | undefined, maxDate: Date) =>
  year === maxDate.getFullYear() ? MONTHS.slice(0, maxDate.getMonth() + 1) : MONTHS;

const yearsUpTo = (maxDate: Date) =>
  Array.from({ length: YEARS }, (_, index) => maxDate.getFullYear() - YEARS + 1 + index);

/** A month or year that is not offered leaves its wheel without a choice. */
function choiceOf(date: Date, maxDate: Date): Choice {
  const year = yearsUpTo(maxDate).find((offered) => offered === date.getFullYear());
  const month = monthsOf(year, maxDate).find((offered) => offered === date.getMonth());
  return { month, year };
}

const monthKey = (date: Date) => writeDate(date, 'yyyy-MM');

/** Picks a month of a year. The choice outlives the sheet, until another date is given. */
export function MonthYearPickerPopup({
  popupName,
  date,
  maxDate,
  onChangeDate,
  testID,
}: MonthYearPickerPopupProps) {
  const dispatch = useAppDispatch();
  const [choice, setChoice] = useState(() => choiceOf(date, maxDate));
  // Screens give "today" as a new date at every drawing, so only the months count.
  const given = `${monthKey(date)} ${monthKey(maxDate)}`;
  const [lastGiven, setLastGiven] = useState(given);
  if (given !== lastGiven) {
    setLastGiven(given);
    setChoice(choiceOf(date, maxDate));
  }

  const { year } = choice;
  const years = yearsUpTo(maxDate);
  const months = monthsOf(year, maxDate);
  // A month that the year lacks gives way to its last one, and comes back with another year.
  const month = choice.month === undefined ? undefined : Math.min(choice.month, months.length - 1);

  const select = () => {
    if (month === undefined || year === undefined) return;
    const today = new Date();
    onChangeDate(setMonth(addYears(today, year - today.getFullYear()), month));
    dispatch(hidePopupAction());
  };

  return (
    <Popup accessibilityLabel="Месяц и год" name={popupName} testID={testID}>
      <View style={styles.wheels}>
        <ChoiceWheel
          accessibilityLabel="Месяц"
          choice={month}
          labelOf={(offered) => writeDate(new Date(2000, offered, 1), 'LLLL')}
          offered={months}
          onChoose={(chosen) => setChoice({ ...choice, month: chosen })}
          testID={testId(testID, 'Month')}
        />
        <ChoiceWheel
          accessibilityLabel="Год"
          choice={year}
          labelOf={String}
          offered={years}
          onChoose={(chosen) => setChoice({ ...choice, year: chosen })}
          testID={testId(testID, 'Year')}
        />
      </View>
      <Button
        buttonStyle={styles.button}
        disabled={month === undefined || year === undefined}
        onPress={select}
        testID={testId(testID, 'Button')}
        title="Выбрать"
      />
    </Popup>
  );
}

interface ChoiceWheelProps {
  accessibilityLabel: string;
  choice?: number;
  offered: number[];
  labelOf: (offered: number) => string;
  onChoose: (choice?: number) => void;
  testID?: string;
}

/** A wheel that stands on a dash while nothing is chosen. */
function ChoiceWheel({ choice, offered, labelOf, onChoose, ...wheel }: ChoiceWheelProps) {
  // The dash stays once it is there: rows must not shift under the finger that leaves it.
  const [hasDash] = useState(choice === undefined);
  const rows = hasDash ? [undefined, ...offered] : offered;
  return (
    <WheelPicker
      {...wheel}
      items={rows.map((row) => (row === undefined ? '—' : labelOf(row)))}
      onTurn={(index) => onChoose(rows[index])}
      selectedIndex={rows.indexOf(choice)}
      width={150}
    />
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', justifyContent: 'center' },
  button: { marginTop: 40, marginBottom: 30 },
});
