/*
 * Shows one month as rows of weeks and reports the day that is pressed. The month is a number, so
 * the arrows and a sideways swipe both turn it by adding one or minus one, and both stop at the
 * months of the two bounds. The marked day is kept here too, apart from whatever the parent does
 * with the press.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { colors } from '@/app/config/colors';
import { HeaderButton } from '@/components/page/HeaderButton';
import { icons, indexKey } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { monthOf, titleOf, WEEKDAYS, weeksOf } from './calendarMonth';
import { dayInWords } from './portingTime';
import { trackTime } from './trackTime';

/**
 * The distance that decides between a swipe and a scroll: 24 sideways starts the swipe, while 24
 * up or down gives it up and leaves the touch to the page.
 */
const SWIPE = 24;

/** Its days are "YYYY-MM-DD". */
interface CalendarProps {
  initialDate: string;
  minDate: string;
  maxDate: string;
  onDayPress: (day: string) => void;
  testID?: string;
}

/** One month at a time, of which the days between two bounds can be chosen. */
export function CalendarComponent({
  initialDate,
  minDate,
  maxDate,
  onDayPress,
  testID,
}: CalendarProps) {
  // The initial date is read at the first render alone; a later change of the prop moves neither
  // the mark nor the month.
  const [marked, setMarked] = useState(initialDate);
  const [month, setMonth] = useState(monthOf(initialDate));
  // Both bounds count. With days from 20 January to 5 February, January has only the arrow forward
  // and February only the arrow back.
  const holdsChoice = (other: number) => other >= monthOf(minDate) && other <= monthOf(maxDate);
  const turnBy = (months: number) => holdsChoice(month + months) && setMonth(month + months);

  // The callback sets React state, so it has to run on the JS thread. A cancelled gesture ends
  // with isFinished false and turns nothing. A finger that moves left, say by -60, brings the next
  // month; +60 brings the previous one.
  const swipe = Gesture.Pan()
    .withTestId('CalendarComponent.Swipe')
    .runOnJS(true)
    .activeOffsetX([-SWIPE, SWIPE])
    .failOffsetY([-SWIPE, SWIPE])
    .onEnd(({ translationX }, isFinished) => isFinished && turnBy(translationX < 0 ? 1 : -1));

  // The mark moves at once, without waiting for what the parent loads. A press on the marked day
  // is reported again, too.
  const choose = (day: string) => {
    onDayPress(day);
    setMarked(day);
    trackTime('select_date');
  };

  // The frame stays when its button is missing, so the title keeps its place at the first and the
  // last month.
  const arrow = (months: 1 | -1) => (
    <View style={styles.arrow}>
      {holdsChoice(month + months) && (
        <HeaderButton
          accessibilityLabel={months > 0 ? 'Следующий месяц' : 'Предыдущий месяц'}
          icon={months > 0 ? icons.ChevronRightBlackIcon : icons.ChevronLeftBlackIcon}
          onPress={() => turnBy(months)}
          reach={14}
          testID={testId(testID, months > 0 ? 'Next' : 'Previous')}
        />
      )}
    </View>
  );

  // Called by map, so the second argument is the place in the week. Empty places have no date and
  // take their key from it.
  const cell = (day: string | undefined, weekday: number) => {
    if (!day) return <View key={indexKey(weekday)} style={styles.cell} />;
    // Plain string comparison works because year, month and day have fixed widths: "2027-01-09"
    // comes before "2027-01-10". The bounds themselves can be chosen.
    const isOut = day < minDate || day > maxDate;
    return (
      <Pressable
        accessibilityLabel={dayInWords(day)}
        accessibilityRole="radio"
        aria-checked={day === marked}
        disabled={isOut}
        key={day}
        onPress={() => choose(day)}
        style={styles.cell}
      >
        <View style={[styles.day, day === marked && styles.marked]}>
          <TextStyled style={[isOut && styles.out, day === marked && styles.markedText]}>
            {Number(day.slice(8))}
          </TextStyled>
        </View>
      </Pressable>
    );
  };

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View collapsable={false} testID={testID}>
        <View style={styles.head}>
          {arrow(-1)}
          <TextStyled accessibilityRole="header" style={styles.title} title>
            {titleOf(month)}
          </TextStyled>
          {arrow(1)}
        </View>
        <View aria-hidden style={styles.week}>
          {WEEKDAYS.map((name) => (
            <TextStyled key={name} style={styles.weekday}>
              {name}
            </TextStyled>
          ))}
        </View>
        {weeksOf(month).map((days, week) => (
          <View key={indexKey(week)} style={styles.week}>
            {days.map(cell)}
          </View>
        ))}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', height: 44 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontFamily: fonts.KumraDisplaySerifWebSHORTbold, textAlign: 'center' },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: 4, fontSize: 13, color: colors.gray, textAlign: 'center' },
  cell: { flex: 1, height: 42, alignItems: 'center', justifyContent: 'center' },
  day: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    overflow: 'hidden',
  },
  marked: { backgroundColor: colors.blue },
  markedText: { fontFamily: fonts.KumraTextSansWebSHORTbold },
  out: { color: colors.slightlyBlue },
});
