/*
 * Draws the card of one shift and works out everything that depends on the time from a single
 * `now` per render. The functions of `shiftTimes` turn the shift and that moment into ready text,
 * or into nothing where a line is to be left out. Address, colleagues and actions go to components
 * of their own, and the buttons are told whether a next shift may be begun instead of reckoning it
 * again.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CustomProgressBar } from '@/components/progress/CustomProgressBar';
import { TextStyled } from '@/components/text/TextStyled';
import { CARD_SHADOW, colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import type { WorkShift } from '../model/workShift';
import { EmployeesWithMe } from './EmployeesWithMe';
import { SalonAddressInfo } from './SalonAddressInfo';
import { ShiftActionsButtons } from './ShiftActionsButtons';
import {
  checkIsAllowActiveNextShift,
  countdownOf,
  dateOf,
  hoursOf,
  progressOf,
} from './shiftTimes';
import { useNow } from './useNow';

interface ShiftProps {
  shift: WorkShift;
  shiftType: 'current' | 'next';
  /**
   * Without it the buttons are not mounted at all, so the location check that they start for a
   * current shift does not run either.
   */
  viewActions: boolean;
}

/** The card of one shift, as wide as a page. */
export function Shift({ shift, shiftType, viewActions }: ShiftProps) {
  // The page must be exactly as wide as the window, because `Shifts` divides the scroll offset by
  // that same width.
  const { width } = useWindowDimensions();
  const now = useNow();
  const isCurrent = shiftType === 'current';
  // A current shift has a bar and a next one a countdown, never both. Either may still be
  // undefined: progress for times that cannot be read, the countdown at the start itself or a full
  // week ahead.
  const progress = isCurrent ? progressOf(shift, now) : undefined;
  const countdown = isCurrent ? undefined : countdownOf(shift, now);

  // `dateOf` needs the flag because a current shift is dated by its own start and a next one by
  // the planned start, which may fall on different days.
  return (
    <View style={[styles.page, { width }]}>
      <View style={styles.card} testID={`Shift.${shiftType}`}>
        <View style={styles.row}>
          <TextStyled accessibilityRole="header" title>
            {dateOf(shift, isCurrent)}
          </TextStyled>
          <TextStyled style={styles.grey}>{isCurrent ? 'текущая' : 'следующая'}</TextStyled>
        </View>
        <View style={styles.row}>
          <TextStyled style={styles.activity} title>
            {shift.workShiftActivityName}
          </TextStyled>
          <TextStyled>{hoursOf(shift)}</TextStyled>
        </View>
        {progress && (
          <View>
            <CustomProgressBar
              currentProgress={progress.passed}
              showUnderProgressValue
              totalValue={progress.total}
              underProgressValue={progress.text}
            />
          </View>
        )}
        {countdown ? <TextStyled>{countdown}</TextStyled> : null}
        <SalonAddressInfo shift={shift} />
        {shift.workShiftColleagues.length > 0 && (
          <View style={styles.colleagues}>
            <TextStyled style={styles.grey}>Со мной на смене</TextStyled>
            <EmployeesWithMe employees={shift.workShiftColleagues} />
          </View>
        )}
        {viewActions && (
          <ShiftActionsButtons
            activeNextShiftAction={checkIsAllowActiveNextShift(shift, now)}
            isCurrentShift={isCurrent}
            shift={shift}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `flexShrink` lets a long activity wrap instead of pushing the hours out of the row.
 */
const styles = StyleSheet.create({
  page: { paddingVertical: 15, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  card: {
    gap: 15,
    padding: 16,
    borderRadius: 10,
    backgroundColor: colors.white,
    boxShadow: CARD_SHADOW,
  },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
  activity: { flexShrink: 1, fontSize: 15 },
  grey: { color: colors.gray },
  colleagues: { gap: 10 },
});
