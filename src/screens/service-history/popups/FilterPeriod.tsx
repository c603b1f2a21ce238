/*
 * Lets the seller choose a month, two dates or all time, and reports the choice on confirmation.
 * The form keeps a draft of the mode and the days, which starts from the props. `MonthFilter`
 * writes both days of the draft, while `DateFilter` only tells which end is to be changed;
 * `DayPicker` then takes the form's place, writes each turn into the draft and gives the place
 * back when closed. Days are kept as text and become `Date` objects for the pickers.
 */
import { parseISO } from 'date-fns/parseISO';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownDayOf } from '@/app/config/dateTexts';
import { type Day, dayAt } from '@/app/config/days';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { DoubleTapGuard } from '@/components/buttons/DoubleTapGuard';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { HeaderButton } from '@/components/page/HeaderButton';
import { DateFilter } from '@/components/pickers/DateFilter';
import { DateWheels } from '@/components/pickers/DateWheels';
import { MonthFilter } from '@/components/pickers/MonthFilter';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { FIRST_DAY, PeriodFilter } from '../model/historyPeriod';

/**
 * The days are those of the draft in every mode. For all time they are merely what was chosen
 * before, so the receiver has to set the range itself.
 */
export interface ChosenPeriod {
  period: PeriodFilter;
  fromDate: Day;
  toDate: Day;
}

interface FilterPeriodProps {
  periodFilter: PeriodFilter;
  periodFrom: Day;
  periodTo: Day;
  /** The month on which the choice of one begins; the current one when absent. */
  monthPeriod?: Day;
  /**
   * Called only with a `fromDate` that is not later than `toDate`; the two may be equal.
   */
  onConfirmButtonPress: (chosen: ChosenPeriod) => void;
  testID?: string;
}

const MODES = [
  { mode: PeriodFilter.Month, title: 'Месяц' },
  { mode: PeriodFilter.Period, title: 'Даты' },
  { mode: PeriodFilter.All, title: 'Все время' },
];

/**
 * The first end that can be picked is a day after the first start: months count from zero here, so
 * `dayAt(2023, 0, 2)` is 2 January 2023.
 */
const BOUNDS = {
  from: { title: 'Начало', earliest: FIRST_DAY, isFutureOffered: true },
  to: { title: 'Конец', earliest: dayAt(2023, 0, 2), isFutureOffered: false },
};

/** Chooses for what period the history is shown. Nothing is applied before it is confirmed. */
export function FilterPeriod({
  periodFilter,
  periodFrom,
  periodTo,
  monthPeriod,
  onConfirmButtonPress,
  testID,
}: FilterPeriodProps) {
  const dispatch = useAppDispatch();
  // The props give only the initial draft. Later changes to them don't reach a form that is
  // already mounted.
  const [period, setPeriod] = useState(periodFilter);
  const [days, setDays] = useState({ from: periodFrom, to: periodTo });
  // Names the end being changed, and is undefined while the form itself is shown. The draft lives
  // beside it, so it outlasts the change between the two views.
  const [picked, setPicked] = useState<keyof typeof BOUNDS>();

  const confirm = () => {
    // Days written as "2026-05-10" compare as text in the order of the calendar. Equal days pass
    // and make a period of one day.
    if (days.from <= days.to) {
      onConfirmButtonPress({ period, fromDate: days.from, toDate: days.to });
      return;
    }
    dispatch(
      showErrorMessageAction('Дата начала показа новостей не может быть больше, чем дата конца'),
    );
    // The start takes the day of the end: 2026-05-12 to 2026-05-10 becomes 2026-05-10 twice, and
    // the next confirmation passes unless the days are changed again.
    setDays({ ...days, from: days.to });
  };

  // This early return has to stay below the hooks, as React needs them called in the same order
  // whichever view is drawn.
  if (picked) {
    return (
      <DayPicker
        {...BOUNDS[picked]}
        day={days[picked]}
        onClose={() => setPicked(undefined)}
        onTurn={(day) => setDays({ ...days, [picked]: day })}
        testID={testId(testID, 'DayPicker')}
      />
    );
  }

  // When a month is chosen, its last day is found as day 0 of the month after it: February 2026
  // puts 2026-02-01 and 2026-02-28 into the draft.
  return (
    <View style={styles.page}>
      <TextStyled accessibilityRole="header" title>
        Период
      </TextStyled>
      <View style={styles.modes}>
        {MODES.map(({ mode, title }) => (
          <SelectionButton
            bold
            buttonStyle={styles.mode}
            key={mode}
            onPress={() => setPeriod(mode)}
            selected={mode === period}
            testID={testId(testID, `Mode${mode}`)}
            title={title}
          />
        ))}
      </View>
      <View style={styles.choice}>
        {period === PeriodFilter.Month && (
          <MonthFilter
            onMonthChanged={(month, year) =>
              setDays({ from: dayAt(year, month, 1), to: dayAt(year, month + 1, 0) })
            }
            selectedFromDate={monthPeriod ? parseISO(monthPeriod) : undefined}
            testID={testId(testID, 'MonthFilter')}
          />
        )}
        {period === PeriodFilter.Period && (
          <DateFilter
            datePickerSelector={setPicked}
            fromDate={parseISO(days.from)}
            showPopup={false}
            testID={testId(testID, 'DateFilter')}
            toDate={parseISO(days.to)}
          />
        )}
        {period === PeriodFilter.All && (
          <TextStyled>История обслуживания за весь период</TextStyled>
        )}
      </View>
      <ButtonOneTap
        buttonStyle={styles.confirm}
        onPress={confirm}
        testID={testId(testID, 'Confirm')}
        title="Подтвердить"
        type="secondary"
      />
      <DoubleTapGuard />
    </View>
  );
}

interface DayPickerProps {
  title: string;
  earliest: Day;
  isFutureOffered: boolean;
  /**
   * May lie later than the wheels can show, as an end in the future does.
   */
  day: Day;
  /**
   * Called for each turn of the wheels, without waiting for a confirmation.
   */
  onTurn: (day: Day) => void;
  /**
   * The back button and the confirmation both end here, so neither of them takes back a turn.
   */
  onClose: () => void;
  testID?: string;
}

/** Takes the place of the choice above, for one end of the period. */
function DayPicker({
  title,
  earliest,
  isFutureOffered,
  day,
  onTurn,
  onClose,
  testID,
}: DayPickerProps) {
  // Taken once, when the picker opens, so that the upper bound of the wheels doesn't move with
  // each render.
  const [now] = useState(() => new Date());
  // A day without a time is read as local midnight, so today is earlier than `now` and goes to the
  // wheels as it is. A later day is replaced by `now` for the end of the period, but only on the
  // wheels: `day` itself changes with the first turn.
  const date = parseISO(day);
  return (
    <View style={styles.page}>
      <View style={styles.caption}>
        <HeaderButton
          accessibilityLabel="Назад"
          icon={icons.BackIconBlackIcon}
          onPress={onClose}
          reach={10}
          testID={testId(testID, 'Back')}
        />
        <TextStyled accessibilityRole="header" title>
          {title}
        </TextStyled>
      </View>
      <DateWheels
        date={isFutureOffered || date < now ? date : now}
        maximumDate={isFutureOffered ? undefined : now}
        minimumDate={parseISO(earliest)}
        onTurn={(turned) => onTurn(ownDayOf(turned))}
        testID={testId(testID, 'DateWheels')}
      />
      <ButtonOneTap
        buttonStyle={styles.confirm}
        onPress={onClose}
        testID={testId(testID, 'Confirm')}
        title="Подтвердить"
        type="secondary"
      />
      <DoubleTapGuard />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  modes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, marginTop: 16 },
  // All three fit beside each other on a narrow phone.
  mode: { paddingHorizontal: 10, marginRight: 0 },
  // The same for all modes: nothing moves when another one is chosen.
  choice: { minHeight: 80, marginTop: 6 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 16 },
  confirm: { marginTop: 8 },
});
