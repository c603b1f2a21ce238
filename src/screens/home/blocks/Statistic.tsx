/*
 * Shows the seller's sales of one month, with a switcher for the others. Statistic owns the chosen
 * month and hands it to the switcher and to MonthFigures, which loads that month and fills the
 * rows. Captions may come from the last figures that were loaded, but numbers only from those of
 * the month itself.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useLoaded } from '@/api/useLoaded';
import { monthNumber } from '@/app/config/time';
import { useAppSelector } from '@/app/store/store';
import { BlockHeader, Figure, FiguresPanel, MoreLink } from '@/components/page/Figures';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { MonthSwitcher } from './MonthSwitcher';
import { periodOf } from './months';

interface StatisticProps {
  onAllStatisticsButtonPress: () => void;
  testID?: string;
}

/** The seller's own results, month by month. */
export function Statistic({ onAllStatisticsButtonPress, testID }: StatisticProps) {
  // The current month is only the start: when a new one begins, the shown month stays until the
  // seller steps on.
  const [month, setMonth] = useState(() => monthNumber(new Date()));
  return (
    <View testID={testID}>
      <BlockHeader title="Обзор">
        <MonthSwitcher month={month} onChange={setMonth} testID={testId(testID, 'MonthSwitcher')} />
      </BlockHeader>
      <FiguresPanel>
        <View style={styles.header}>
          <TextStyled style={styles.title}>Твои результаты за месяц</TextStyled>
          <MoreLink
            onPress={onAllStatisticsButtonPress}
            testID={testId(testID, 'AllStatistics')}
            title="Вся история"
          />
        </View>
        <MonthFigures month={month} testID={testID} />
      </FiguresPanel>
    </View>
  );
}

/** Loads a month's figures. Until they are there, or without them, those before lend their captions. */
function MonthFigures({ month, testID }: { month: number; testID?: string }) {
  const { canMnp, canVsm } = useAppSelector(({ user }) => user);
  // The month is part of the key, so another month is another question. Here value is what is
  // known of this month, and last also serves while that is missing.
  const { value, last } = useLoaded(
    `sales of ${month}`,
    () => apiCatalogue.sales.getSummarySalesStatistics(periodOf(month)),
    'The figures of a month are not known',
  );

  const { saleCount, transferCount, vsmCount } = last ?? {};
  // What the outlet may sell decides the number of rows, from one to three, whether or not the
  // figures are there.
  const offered = [saleCount, ...(canMnp ? [transferCount] : []), ...(canVsm ? [vsmCount] : [])];
  // Missing figures are left out, so the others move up: with sales, no transfers and vsmCount,
  // rows 0 and 1 are filled and row 2 stays blank.
  const figures = offered.filter(Boolean);
  return offered.map((_, row) => {
    const figure = figures[row];
    // The room of a figure that is missing is kept, so that the panel never changes its size.
    if (!figure) return <Figure caption={'\u00a0'} key={row} />;
    return (
      <Figure
        caption={figure.description ?? ''}
        key={row}
        testID={testId(testID, `Figure${row}`)}
        value={value ? (figure.count ?? 0) : '–'}
      />
    );
  });
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
