/*
 * Shows a month and its year between arrows and reports each step to the screen. `MonthFilter`
 * holds the selected date and works out at every drawing where each arrow would lead, with
 * undefined at the ends of the range. `MonthSteppers` turns those dates into press handlers, and a
 * `Stepper` draws an arrow without a handler gray and disabled. A press sends its date back up,
 * where it becomes the selection and is reported. `MonthSteppers` holds no state, so its limits
 * are wholly its owner's.
 */
import { addMonths } from 'date-fns/addMonths';
import { addYears } from 'date-fns/addYears';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { writeDate } from '@/app/config/dateTexts';
import { monthNumber } from '@/app/config/time';
import { icons } from '../pictures/icons';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

interface MonthFilterProps {
  /** Told of the month from 0 for January, at first and after every step. */
  onMonthChanged: (month: number, year: number) => void;
  /** Its month is the first one shown. */
  selectedFromDate?: Date;
  testID?: string;
}

/**
 * The month arrow stops going back at January of this year, and the year arrow is off while this
 * year is shown.
 */
const FIRST_YEAR = 2023;
const WIDEST_MONTH = 'сентябрь';

/** Steps through the months up to the current one. */
export function MonthFilter({ onMonthChanged, selectedFromDate, testID }: MonthFilterProps) {
  // Read on mounting alone: a later `selectedFromDate` does not move the filter.
  const [selected, setSelected] = useState(() => selectedFromDate ?? new Date());
  // Compares whole months, so the current month still counts: on 5 May, a step that lands on 31
  // May is allowed.
  const isPast = (date: Date) => monthNumber(date) <= monthNumber(new Date());

  const report = (date: Date) => onMonthChanged(date.getMonth(), date.getFullYear());
  // An effect event sees the current props without being a dependency, so a new `onMonthChanged`
  // at every drawing does not repeat the first report.
  const reportFirst = useEffectEvent(() => report(selected));
  useEffect(() => reportFirst(), []);

  // A day that the target month lacks is lowered: 31 January leads to the end of February, not
  // into March. Later steps go on from the lowered day, which is never reported.
  const nextMonth = addMonths(selected, 1);
  const nextYear = addYears(selected, 1);
  return (
    <MonthSteppers
      onStep={(date) => {
        setSelected(date);
        // Takes the date from the step, because `selected` keeps its old value until the next
        // drawing.
        report(date);
      }}
      selected={selected}
      steps={{
        prevMonth: monthNumber(selected) > FIRST_YEAR * 12 ? addMonths(selected, -1) : undefined,
        nextMonth: isPast(nextMonth) ? nextMonth : undefined,
        prevYear: selected.getFullYear() !== FIRST_YEAR ? addYears(selected, -1) : undefined,
        nextYear: isPast(nextYear) ? nextYear : undefined,
      }}
      testID={testID}
    />
  );
}

export type MonthStep = 'prevMonth' | 'nextMonth' | 'prevYear' | 'nextYear';

interface MonthSteppersProps {
  selected: Date;
  /** Where each arrow leads; one that leads nowhere is disabled. */
  steps: Record<MonthStep, Date | undefined>;
  onStep: (date: Date, step: MonthStep) => void;
  testID?: string;
}

/** A month and its year, each between two arrows. */
export function MonthSteppers({ selected, steps, onStep, testID }: MonthSteppersProps) {
  // Returns undefined, not an idle function, for a step without a date; that absence is what
  // disables the arrow.
  const take = (step: MonthStep) => {
    const date = steps[step];
    return date && (() => onStep(date, step));
  };
  return (
    <View style={styles.row}>
      <Stepper
        name="месяц"
        onBack={take('prevMonth')}
        onOn={take('nextMonth')}
        testID={testId(testID, 'Month')}
        title={writeDate(selected, 'LLLL')}
        widestTitle={WIDEST_MONTH}
      />
      <Stepper
        name="год"
        onBack={take('prevYear')}
        onOn={take('nextYear')}
        testID={testId(testID, 'Year')}
        title={String(selected.getFullYear())}
      />
    </View>
  );
}

interface StepperProps {
  name: string;
  title: string;
  /** Its room is kept, so that the arrows stay where they are. */
  widestTitle?: string;
  onBack?: () => void;
  onOn?: () => void;
  testID?: string;
}

/**
 * `name` follows "Предыдущий" and "Следующий" in the labels, so it must be a masculine noun, as
 * "месяц" and "год" are.
 */
function Stepper({ name, title, widestTitle, onBack, onOn, testID }: StepperProps) {
  // On a screen 390 wide the title gets at least 93. With two arrows of 40 a stepper takes 173,
  // and two of them with the gap of 12 take 358, which leaves 32 of the width.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.stepper}>
      <Pressable
        accessibilityLabel={`Предыдущий ${name}`}
        accessibilityRole="button"
        disabled={!onBack}
        onPress={onBack}
        style={[styles.arrow, styles.left]}
        testID={testId(testID, 'Previous')}
      >
        <Image source={onBack ? icons.ChevronLeftBlackIcon : icons.ChevronLeftGrayIcon} />
      </Pressable>
      <View style={[styles.title, { minWidth: width / 2 - 102 }]}>
        <TextStyled
          numberOfLines={1}
          style={styles.text}
          testID={testId(testID, 'TextStyled')}
          title
        >
          {title}
        </TextStyled>
        {widestTitle !== title && (
          <TextStyled aria-hidden style={[styles.text, styles.widest]} title>
            {widestTitle}
          </TextStyled>
        )}
      </View>
      <Pressable
        accessibilityLabel={`Следующий ${name}`}
        accessibilityRole="button"
        disabled={!onOn}
        onPress={onOn}
        style={[styles.arrow, styles.right]}
        testID={testId(testID, 'Next')}
      >
        <Image source={onOn ? icons.ChevronRightBlackIcon : icons.ChevronRightGrayIcon} />
      </Pressable>
    </View>
  );
}

/**
 * Also the arrows' width, so the 102 taken off the title's least width depends on it.
 */
const HEIGHT = 40;
const RADIUS = 8;

/**
 * `widest` has no height and can't be seen, yet its text still counts towards the title's width.
 */
const styles = StyleSheet.create({
  // In large type the steppers stand one under the other.
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  stepper: { flexGrow: 1, flexDirection: 'row', height: HEIGHT, marginBottom: 24 },
  arrow: {
    width: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.verySlightBlue,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  left: { borderLeftWidth: 1, borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  right: { borderRightWidth: 1, borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  title: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.verySlightBlue,
  },
  text: { fontSize: 15 },
  widest: { height: 0, opacity: 0 },
});
