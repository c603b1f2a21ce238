/*
 * Draws a horizontal strip that begins with today, which cannot be tapped, followed by the offered
 * days as radio buttons. The choice lives with the caller: a tap hands the whole option to
 * setSelectedDate, and the strip marks whatever selectedDate comes back. Month names are worked
 * out from neighbouring options, so dateOptions need to be in date order.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { capitalize } from '@/api/device/text';
import { writeDate } from '@/app/config/dateTexts';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, fonts, HORIZONTAL_PAGE_PADDING } from '@/components/theme';

export interface DateOption {
  id: string | number;
  /** Any moment of that day on this phone's calendar. */
  date: Date;
}

interface DateSlotsProps<Option> {
  dateOptions: Option[];
  selectedDate?: Option;
  setSelectedDate: (option: Option) => void;
  /** The choice stands, and cannot be changed. */
  isFixed?: boolean;
  testID?: string;
}

const monthOf = (date: Date) => capitalize(writeDate(date, 'LLLL'));

/** The days on which an installer may come, after today. It reaches to the page's edges. */
export function DateSlots<Option extends DateOption>({
  dateOptions,
  selectedDate,
  setSelectedDate,
  isFixed = false,
  testID,
}: DateSlotsProps<Option>) {
  // Taken once on mounting, so redraws keep the same first tile and the same start for the month
  // comparison, even if midnight passes meanwhile.
  const [today] = useState(() => new Date());
  return (
    <ScrollView
      contentContainerStyle={styles.days}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      testID={testID}
    >
      <CurrentDate today={today} />
      {dateOptions.map((option, index) => {
        const { id, date } = option;
        // Compared by id, so an option that the caller has built anew still counts as chosen.
        // Without a selectedDate no day is marked.
        const isChosen = id === selectedDate?.id;
        // No installer may be free on the first of a month.
        const beginsMonth = date.getMonth() !== (dateOptions[index - 1]?.date ?? today).getMonth();
        return (
          <View key={id}>
            {beginsMonth && <Month date={date} />}
            <Pressable
              accessibilityLabel={writeDate(date, 'd MMMM, EEEE')}
              accessibilityRole="radio"
              aria-checked={isChosen}
              disabled={isFixed}
              onPress={() => setSelectedDate(option)}
              style={({ pressed }) => [
                styles.day,
                isChosen ? styles.chosen : styles.free,
                (pressed || (isFixed && !isChosen)) && styles.faint,
              ]}
              testID={testId(testID, `Day${id}`)}
            >
              <TextStyled style={[styles.number, isChosen && styles.onChosen]}>
                {date.getDate()}
              </TextStyled>
              <TextStyled style={[styles.weekday, isChosen && styles.onChosen]}>
                {writeDate(date, 'EEEEEE')}
              </TextStyled>
            </Pressable>
          </View>
        );
      })}
    </ScrollView>
  );
}

const Month = ({ date }: { date: Date }) => (
  <TextStyled numberOfLines={1} style={styles.month}>
    {monthOf(date)}
  </TextStyled>
);

const CurrentDate = ({ today }: { today: Date }) => (
  <View>
    <Month date={today} />
    <View style={styles.day}>
      <TextStyled style={[styles.number, styles.past]}>{today.getDate()}</TextStyled>
      <TextStyled style={styles.weekday}>сегодня</TextStyled>
    </View>
  </View>
);

/**
 * Serves as height and least width, with half of it as the radius: narrow content gives a circle,
 * wider content a pill.
 */
const SIZE = 56;

/**
 * The negative margin of the strip cancels the page's padding, and the same padding inside the
 * content brings the first day back in line. Aligning to the end keeps the day circles level,
 * though only some have a month above them.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginHorizontal: -HORIZONTAL_PAGE_PADDING },
  days: { alignItems: 'flex-end', gap: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  month: { marginBottom: 8, fontSize: 13, textAlign: 'center' },
  day: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
  },
  free: { backgroundColor: colors.lightGray3 },
  chosen: { backgroundColor: colors.blue },
  faint: { opacity: 0.4 },
  number: { fontFamily: fonts.KumraTextSansWebSHORTbold, fontSize: 17 },
  weekday: { fontSize: 12, color: colors.gray },
  past: { color: colors.gray },
  onChosen: { color: colors.white },
});
