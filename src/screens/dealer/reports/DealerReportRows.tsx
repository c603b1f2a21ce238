/*
 * Lays out the reports as a table of two columns, the name with its description and the day of the
 * last update. The heads and the rows take the same styles and the same share for the right
 * column, which keeps them in line. A press on a row hands its whole report to the parent, which
 * decides what follows.
 */
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import { style } from '@/components/theme/style';
import type { DealerReportDescriptor } from '../model/dealerReports';
import { dayOf } from './reportRules';

/**
 * The limit counts as narrow itself: a width of 320 gets the wider right column.
 */
const NARROWEST_SCREEN = 320;

interface DealerReportRowsProps {
  data: DealerReportDescriptor[];
  handlePressDownloadButton: (report: DealerReportDescriptor) => void;
}

/** The reports under the heads of their two columns. A finger may hit any place of a row. */
export function DealerReportRows({ data, handlePressDownloadButton }: DealerReportRowsProps) {
  // The left column has a share of 5. At a width of 320, margins of 32 and a gap of 12 leave 276:
  // with 4 shares of 9 the right column gets about 123, with 3 of 8 it would get 103.5, and it has
  // to hold a date at least 75 wide beside the arrow.
  const rightShare = { flex: useWindowDimensions().width <= NARROWEST_SCREEN ? 4 : 3 };
  return (
    <>
      <View style={styles.row}>
        <TextStyled style={[styles.left, styles.small]}>Название и описание</TextStyled>
        <TextStyled style={[rightShare, styles.small]}>Обновление</TextStyled>
      </View>
      {data.map((report) => (
        <Pressable
          accessibilityRole="button"
          key={report.id}
          onPress={() => handlePressDownloadButton(report)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <View style={styles.left}>
            <TextStyled style={style.textTitle}>{report.title}</TextStyled>
            <TextStyled style={styles.small}>{report.description}</TextStyled>
          </View>
          <View style={[rightShare, styles.right]}>
            <TextStyled style={[styles.small, styles.date]}>{dayOf(report.reportDate)}</TextStyled>
            <Image source={icons.ChevronRightBlackIcon} />
          </View>
        </Pressable>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: colors.verySlightBlue,
  },
  pressed: { opacity: 0.5 },
  left: { flex: 5, gap: 4 },
  right: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  small: { fontSize: 13, color: colors.darkGray },
  date: { minWidth: 75 },
});
