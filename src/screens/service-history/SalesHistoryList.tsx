import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useEffect, useRef } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { PullToRefresh } from '@/components/lists/PullToRefresh';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import type { HistoryRow } from './historyRows';
import { SalesHistoryItem } from './SalesHistoryItem';

/** A screen ahead of the finger, rows are there before a hard fling reaches them. */
const DRAW_DISTANCE = Dimensions.get('window').height;

/**
 * Tells rows apart by their pictures. A place that went out of sight serves another row of its type,
 * and a browser would load the picture anew if it changed.
 */
const pictureOf = (row: HistoryRow) =>
  row.kind === 'entry' ? `${row.entry.saleTypeName} ${row.entry.mnpStatus}` : row.kind;

interface SalesHistoryListProps {
  rows: HistoryRow[];
  /** Another text begins at the top. */
  period: string;
  isRefreshing: boolean;
  onRefresh: () => void;
  foot: ReactElement | null;
  testID?: string;
}

export function SalesHistoryList({
  rows,
  period,
  isRefreshing,
  onRefresh,
  foot,
  testID,
}: SalesHistoryListProps) {
  const list = useRef<FlashListRef<HistoryRow>>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the period alone decides
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [period]);

  return (
    <FlashList
      data={rows}
      drawDistance={DRAW_DISTANCE}
      getItemType={pictureOf}
      indicatorStyle="black"
      ListFooterComponent={foot}
      maintainVisibleContentPosition={{ disabled: true }}
      ref={list}
      refreshControl={<PullToRefresh onRefresh={onRefresh} refreshing={isRefreshing} />}
      renderItem={({ item }) => <Row row={item} testID={testID} />}
      // Without it a browser tells of a scroll's beginning and end alone, and rows come late.
      scrollEventThrottle={16}
      testID={testID}
    />
  );
}

function Row({ row, testID }: { row: HistoryRow; testID?: string }) {
  if (row.kind === 'entry') {
    return <SalesHistoryItem simItem={row.entry} testID={testId(testID, 'SalesHistoryItem')} />;
  }
  if (row.kind === 'day') {
    return (
      <TextStyled style={styles.day} testID={testId(testID, 'Day')}>
        {row.title}
      </TextStyled>
    );
  }
  return (
    <View style={styles.heading} testID={testId(testID, 'Heading')}>
      <TextStyled accessibilityRole="header" style={styles.title} title>
        {row.title}
      </TextStyled>
      <TextStyled style={styles.note}>{row.note}</TextStyled>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    gap: 12,
    paddingTop: 20,
    paddingBottom: 8,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
  },
  title: { flexShrink: 1 },
  note: { color: colors.darkGray },
  day: {
    paddingTop: 12,
    paddingBottom: 2,
    paddingHorizontal: HORIZONTAL_PAGE_PADDING,
    fontFamily: fonts.KumraTextSansWebSHORTbold,
    fontSize: 13,
    color: colors.darkGray,
  },
});
