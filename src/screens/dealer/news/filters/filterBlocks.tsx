/*
 * Draws the parts of a news filter form: a titled block, a row of category buttons and the choice
 * of a period. The choice itself is held by the owner: it comes in through props, and a press
 * hands a new value to a callback, so the buttons change only after the owner passes the result
 * back. The period part sends partial changes that name just the fields to replace. The type of
 * period decides what stands below its buttons: a month picker, two date fields or nothing.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SelectionButton } from '@/components/buttons/SelectionButton';
import { DateFilter } from '@/components/pickers/DateFilter';
import { Loader } from '@/components/progress/Loader';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { DealerMonthFilter } from '../../choices/DealerMonthFilter';
import { isChosen, toggled } from '../../choices/valueChoice';
import type { DealerFilterValue } from '../../model/dealerFilters';
import { newsDay, type Period } from '../newsRules';
import { type NewsChoice, type PeriodType, periodFor, type Range, wholeMonths } from './newsChoice';

interface BlockProps {
  title: string;
  /**
   * While it is true the children are not mounted, so state of their own is lost when a loaded
   * block goes back to loading.
   */
  isLoading?: boolean;
  children: ReactNode;
}

export const Block = ({ title, isLoading = false, children }: BlockProps) => (
  <View style={styles.block}>
    <TextStyled accessibilityRole="header" style={styles.heading}>
      {title}
    </TextStyled>
    {isLoading ? <Loader containerStyle={styles.loader} showLoader /> : children}
  </View>
);

interface CategoriesProps {
  offered: DealerFilterValue[];
  chosen: DealerFilterValue[];
  /**
   * Gets the whole new list, not the one category that was pressed.
   */
  onChange: (chosen: DealerFilterValue[]) => void;
}

export const DealersNewsCategories = ({ offered, chosen, onChange }: CategoriesProps) => (
  <View style={styles.chips}>
    {offered.map((category) => (
      <SelectionButton
        bold
        key={category.value}
        onPress={() => onChange(toggled(chosen, category))}
        selected={isChosen(chosen, category)}
        title={category.name}
      />
    ))}
  </View>
);

/**
 * The order here is the order of the buttons. The type also serves as the React key, so it must
 * not repeat.
 */
const PERIOD_TYPES: { type: PeriodType; title: string }[] = [
  { type: 'All', title: 'Все время' },
  { type: 'Month', title: 'Месяц' },
  { type: 'Dates', title: 'Даты' },
];

interface PeriodProps {
  choice: NewsChoice;
  /**
   * Undefined when the bounds of the news are not known; a press on the type All then gives an
   * empty period.
   */
  range?: Range;
  /**
   * A press on a type sends the type and its period in one change, so the two cannot be stored
   * apart from each other.
   */
  onChange: (change: Partial<NewsChoice>) => void;
  /**
   * Gets the name of a bound and no date; a new day reaches the fields only through the choice.
   */
  onPickBound: (bound: 'from' | 'to') => void;
}

export function DealerNewsPeriodFilters({ choice, range, onChange, onPickBound }: PeriodProps) {
  const { selectedPeriod, selectedPeriodType } = choice;
  return (
    <>
      <View style={styles.chips}>
        {PERIOD_TYPES.map(({ type, title }) => (
          <SelectionButton
            bold
            buttonStyle={styles.periodType}
            key={type}
            onPress={() =>
              onChange({
                selectedPeriodType: type,
                selectedPeriod: periodFor(type, selectedPeriod, range, new Date()),
              })
            }
            selected={type === selectedPeriodType}
            title={title}
          />
        ))}
      </View>
      {selectedPeriodType === 'Month' && (
        <Month
          end={selectedPeriod.toDate}
          onChange={(month) => onChange({ selectedPeriod: month })}
          range={range}
        />
      )}
      {selectedPeriodType === 'Dates' && (
        <DateFilter {...selectedPeriod} datePickerSelector={onPickBound} />
      )}
    </>
  );
}

interface MonthProps {
  /**
   * Says at which date the picker starts; without it that is today.
   */
  end?: Date;
  range?: Range;
  /**
   * Gets a whole month, whatever day the picker gives: 10 February 2024 becomes 1 to 29 February.
   */
  onChange: (month: Period) => void;
}

/** Without a known range it offers only the month at which it starts. */
function Month({ end, range, onChange }: MonthProps) {
  // Fixed when the component mounts: picking a month changes the end of the period, but not the
  // start date given to the picker. Another type of period unmounts it, so coming back to the
  // months reads the end anew.
  const [first] = useState(() => end ?? new Date());
  return (
    <DealerMonthFilter
      dateParameters={{
        fromDate: newsDay(range?.fromDate ?? first),
        toDate: newsDay(range?.toDate ?? first),
      }}
      initialDate={first}
      onChangeSelectedDate={(date) => onChange(wholeMonths(date))}
    />
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  heading: { fontFamily: fonts.KumraDisplaySerifWebSHORTbold, fontSize: 18 },
  // All three fit in one row of a narrow phone.
  periodType: { marginRight: 6, paddingLeft: 10, paddingRight: 8 },
  loader: { height: 104 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginRight: -10 },
});
