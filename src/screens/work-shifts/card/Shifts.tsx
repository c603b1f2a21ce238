/*
 * Lays the current and the next shift side by side in a pager, with dots below and a notice about
 * the location check above. With both present the current one is the first page, and it alone gets
 * action buttons; the next shift has them only when there is no current one.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppSelector } from '@/app/store/store';
import { icons } from '@/components/pictures/icons';
import { Dots } from '@/components/progress/Dots';
import { TextStyled } from '@/components/text/TextStyled';
import { colors, HORIZONTAL_PAGE_PADDING } from '@/components/theme';
import type { WorkShift, WorkShiftsDashboard } from '../model/workShift';
import { Shift } from './Shift';

/** The cards of the shifts, a page each. */
export function Shifts({ workShifts: { current, next } }: { workShifts: WorkShiftsDashboard }) {
  const { width } = useWindowDimensions();
  // The dot follows the nearest page and changes at half a width: on a screen 400 wide, an offset
  // of 190 rounds to 0 and one of 210 to 1.
  const [selectedDot, setSelectedDot] = useState(0);
  return (
    <>
      <GeolocationStatus shift={current} />
      <ScrollView
        contentContainerStyle={styles.pages}
        horizontal
        // A browser does not tell when a swipe has come to rest.
        onScroll={({ nativeEvent }) =>
          setSelectedDot(Math.round(nativeEvent.contentOffset.x / width))
        }
        pagingEnabled
        scrollEventThrottle={50}
        showsHorizontalScrollIndicator={false}
        style={styles.pager}
      >
        {current && <Shift shift={current} shiftType="current" viewActions />}
        {next && <Shift shift={next} shiftType="next" viewActions={!current} />}
      </ScrollView>
      <Dots dotsCount={current && next ? 2 : 1} selectedDot={selectedDot} />
    </>
  );
}

function GeolocationStatus({ shift }: { shift?: WorkShift }) {
  const isConfirmationDue = useAppSelector(({ wfm }) => wfm.buttonOn);
  // Once a confirmation is due, the notice makes way for the button on the card. A next shift
  // alone never shows it.
  if (!shift?.checkStatus || isConfirmationDue) return null;
  return (
    <View style={styles.notice}>
      <Image source={icons.LocationIcon} />
      <TextStyled style={styles.noticeText}>Геолокация в процессе проверки...</TextStyled>
    </View>
  );
}

/**
 * `flexGrow: 0` keeps the pager as high as its cards, so the dots follow right below, and
 * `flex-start` leaves the shorter card its own height.
 */
const styles = StyleSheet.create({
  pager: { flexGrow: 0 },
  pages: { alignItems: 'flex-start' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    marginHorizontal: HORIZONTAL_PAGE_PADDING,
    padding: 12,
    borderRadius: 10,
    backgroundColor: colors.verySlightBlue,
  },
  noticeText: { flex: 1 },
});
