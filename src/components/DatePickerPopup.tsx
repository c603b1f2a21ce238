import { format } from 'date-fns/format';
import { ru } from 'date-fns/locale/ru';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from './ButtonOneTap';
import { type Day, dayOf, wheelsFor } from './DatePickerDays';
import { Popup } from './Popup';
import { testId } from './testId';
import { WheelPicker } from './WheelPicker';

interface DatePickerPopupProps {
  /** The day on which the wheels open; today when absent. */
  date?: Date;
  onSelectDate: (date: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  testID?: string;
}

/** Picks a day. A screen mounts one and lets it serve all its date fields. */
export function DatePickerPopup({ testID, ...choice }: DatePickerPopupProps) {
  return (
    <Popup accessibilityLabel="Дата" name={POPUP_NAMES.DATEPICKER} testID={testID}>
      <DayChoice {...choice} testID={testId(testID, 'Popup')} />
    </Popup>
  );
}

/** Drawn while the sheet is open only, so a day that was turned to is forgotten with it. */
function DayChoice({ date, onSelectDate, minimumDate, maximumDate, testID }: DatePickerPopupProps) {
  const dispatch = useAppDispatch();
  const [turned, setTurned] = useState<Day>();
  const wanted = turned ?? dayOf(date ?? new Date());
  const { years, months, days, chosen } = wheelsFor(wanted, minimumDate, maximumDate);

  const select = () => {
    dispatch(hidePopupAction());
    // Wheels that had to leave a day out of bounds are no choice of the user's.
    onSelectDate(turned ? dateOn(chosen, date, minimumDate, maximumDate) : (date ?? new Date()));
    setTurned(undefined);
  };

  return (
    <View style={styles.body}>
      <View style={styles.wheels}>
        <WheelPicker
          accessibilityLabel="День"
          items={numbersFrom(days)}
          onTurn={(index) => setTurned({ ...wanted, day: days.first + index })}
          selectedIndex={chosen.day - days.first}
          testID={testId(testID, 'Day')}
          width={64}
        />
        <WheelPicker
          accessibilityLabel="Месяц"
          items={monthsFrom(months)}
          onTurn={(index) => setTurned({ ...wanted, month: months.first + index })}
          selectedIndex={chosen.month - months.first}
          testID={testId(testID, 'Month')}
          width={130}
        />
        <WheelPicker
          accessibilityLabel="Год"
          items={numbersFrom(years)}
          onTurn={(index) => setTurned({ ...wanted, year: years.first + index })}
          selectedIndex={chosen.year - years.first}
          testID={testId(testID, 'Year')}
          width={88}
        />
      </View>
      <ButtonOneTap
        buttonStyle={styles.button}
        onPress={select}
        testID={testId(testID, 'ButtonOneTap')}
        title="Выбрать"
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
    format(new Date(2000, first + index, 1), 'MMMM', { locale: ru }),
  );

/** The chosen day at the time of the date that was given. */
function dateOn({ year, month, day }: Day, time = new Date(), earliest?: Date, latest?: Date) {
  const date = new Date(time);
  date.setFullYear(year, month, day);
  if (earliest && date < earliest) return earliest;
  return latest && date > latest ? latest : date;
}

const styles = StyleSheet.create({
  body: { paddingTop: 10, paddingBottom: 20 },
  wheels: { flexDirection: 'row', justifyContent: 'center' },
  button: { marginTop: 20, marginBottom: 0 },
});
