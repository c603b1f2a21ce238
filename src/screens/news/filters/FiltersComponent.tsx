/*
 * Draws the page on which categories and a period are marked, without keeping the choice itself. A
 * press on a chip or a date builds a whole new choice and hands it to onChange; the parent stores
 * it and passes it back as a prop, which redraws the marks. The only local state is which end of
 * the range the date popup edits. Applying and discarding are left to the parent.
 */
import { parseISO } from 'date-fns/parseISO';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownDayOf } from '@/app/config/dateTexts';
import { type Day, dayAt, utcDayOf } from '@/app/config/days';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { DateFilter } from '@/components/pickers/DateFilter';
import { DatePickerPopup } from '@/components/pickers/DatePickerPopup';
import { MonthFilter } from '@/components/pickers/MonthFilter';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import type { NewsCategory } from '../model/articles';
import { type FilterChoice, isChosen, type Period, toggled } from './filterChoice';

interface FiltersComponentProps {
  /**
   * Empty means not loaded yet: the loader shows for as long as it is.
   */
  offered: NewsCategory[];
  choice: FilterChoice;
  /**
   * Gets the complete next choice, not just the part that changed, so it can be a plain state
   * setter.
   */
  onChange: (choice: FilterChoice) => void;
  onApply: () => void;
  onDiscard: () => void;
  testID: string;
}

/**
 * Shown in this order. 'month' and 'period' both end as a pair of days and differ in the picker
 * that sets them.
 */
const PERIODS: { period: Period; title: string }[] = [
  { period: 'all', title: 'Все время' },
  { period: 'month', title: 'Месяц' },
  { period: 'period', title: 'Даты' },
];

/** The pickers read their dates in the phone's own time. */
const forPicker = (day?: Day) => (day ? parseISO(day) : undefined);

export function FiltersComponent({
  offered,
  choice,
  onChange,
  onApply,
  onDiscard,
  testID,
}: FiltersComponentProps) {
  // The picker is the last block in the scroll view and may open below its edge, so the view is
  // scrolled to the end once the picker is laid out.
  const page = useRef<ScrollView>(null);
  // The key of the choice that the popup reads and writes. With 'to' picked, selecting 5 March
  // 2024 sets only `to` to 2024-03-05. The start stays as it was, even if it is now the later of
  // the two; the order of the days is judged when the choice is applied.
  const [picked, setPicked] = useState<'from' | 'to'>('from');

  // Only 'period' sets new days, both of them today, so that its two fields are never empty at
  // first. 'all' and 'month' keep the days of the last choice: under 'all' they are ignored when
  // judged, under 'month' the old start is what the month picker is given.
  const choosePeriod = (period: Period) => {
    const today = utcDayOf(new Date());
    onChange({ ...choice, period, ...(period === 'period' && { from: today, to: today }) });
  };

  // The picker's block is keyed by the period, so going from 'month' to 'period' mounts a new one,
  // whose layout event scrolls the page down again. For a month, day 0 of the following month
  // stands for the last day of the chosen one, which spares a table of month lengths. The popup
  // sits outside the scroll view and follows `picked`.
  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Настройка показа новостей"
      isShowRightButton={false}
      testID={testID}
    >
      <ScrollView alwaysBounceVertical={false} ref={page}>
        <Heading title="Категории новостей" />
        <Loader showLoader={offered.length === 0} />
        <View style={[styles.block, styles.chips]}>
          {offered.map((category) => (
            <SelectionButton
              bold
              key={category.code}
              onPress={() => onChange(toggled(choice, category))}
              selected={isChosen(choice, category)}
              testID={testId(testID, `Category${category.code}`)}
              title={category.title}
            />
          ))}
        </View>
        <Heading title="Период новостей" />
        <ScrollView
          contentContainerStyle={styles.block}
          horizontal
          showsHorizontalScrollIndicator={false}
        >
          {PERIODS.map(({ period, title }) => (
            <SelectionButton
              bold
              buttonStyle={styles.period}
              key={period}
              onPress={() => choosePeriod(period)}
              selected={period === choice.period}
              testID={testId(testID, `Period${period}`)}
              title={title}
            />
          ))}
        </ScrollView>
        {choice.period !== 'all' && (
          <View
            key={choice.period}
            onLayout={() => page.current?.scrollToEnd()}
            style={[styles.block, styles.picker]}
          >
            {choice.period === 'month' ? (
              <MonthFilter
                onMonthChanged={(month, year) =>
                  onChange({
                    ...choice,
                    from: dayAt(year, month, 1),
                    to: dayAt(year, month + 1, 0),
                  })
                }
                selectedFromDate={forPicker(choice.from)}
                testID={testId(testID, 'MonthFilter')}
              />
            ) : (
              <DateFilter
                datePickerSelector={setPicked}
                fromDate={forPicker(choice.from)}
                testID={testId(testID, 'DateFilter')}
                toDate={forPicker(choice.to)}
              />
            )}
          </View>
        )}
      </ScrollView>
      <View style={styles.foot}>
        <ButtonOneTap
          buttonStyle={styles.apply}
          onPress={onApply}
          testID={testId(testID, 'Apply')}
          title="Показать новости"
        />
        <ButtonOneTap
          onPress={onDiscard}
          testID={testId(testID, 'Discard')}
          title="Сбросить настройки"
          type="secondary"
        />
      </View>
      <DatePickerPopup
        date={forPicker(choice[picked])}
        onSelectDate={(date) => onChange({ ...choice, [picked]: ownDayOf(date) })}
        testID={testId(testID, 'DatePickerPopup')}
      />
    </ScreenWrapper>
  );
}

/**
 * The header role lets a screen reader announce the title as a heading. Being a const, it can
 * stand below its use only because the page is rendered after the module has loaded.
 */
const Heading = ({ title }: { title: string }) => (
  <TextStyled accessibilityRole="header" style={[styles.block, styles.heading]}>
    {title}
  </TextStyled>
);

/**
 * The side padding belongs to the blocks, not to the page, so the row of periods can scroll right
 * up to the screen's edges.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  heading: { marginVertical: 16, fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 18 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  // All three fit beside each other on a narrow phone.
  period: { paddingHorizontal: 9, marginRight: 4 },
  picker: { paddingTop: 10 },
  foot: { paddingTop: 8 },
  apply: { marginBottom: 4 },
});
