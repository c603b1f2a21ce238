/*
 * Shows the cards of one table row in a sheet, with two halves below that lead to the rows before
 * and after. The popup keeps no row of its own: an arrow passes an index to the owner, which
 * answers with new details through the props. Title, cards and neighbours' names therefore change
 * together.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Button } from '@/components/buttons/Button';
import { fieldLabel } from '@/components/fields/fieldLabel';
import { icons } from '@/components/pictures/icons';
import { Popup } from '@/components/popups/Popup';
import { SheetScrollView } from '@/components/popups/PopupScrolling';
import { TextStyled } from '@/components/text/TextStyled';
import { MB_KPI_DEALER } from '../../model/analyticsLevels';
import { MonobrandSectionCards } from './MonobrandSectionCards';
import type { RowDetails } from './sections';

interface TablePopupProps {
  monobrandKPIPopupData: RowDetails;
  /**
   * Gets the index of the row to show, not a direction.
   */
  onPressArrow: (rowIndex: number) => void;
  tableRowsCount: number;
}

/** One row of the table, with the way to its neighbours. */
export function MonobrandKpiTablePopup(props: TablePopupProps) {
  const dispatch = useAppDispatch();
  const { name, cards } = props.monobrandKPIPopupData;
  // Tracks the press on the button below and then hides the popup through the store.
  const close = () => {
    trackEvent(MB_KPI_DEALER, 'open_row_popup_close');
    dispatch(hidePopupAction());
  };
  return (
    <Popup name={POPUP_NAMES.DEALER_MONOBRAND_TABLE_POPUP} title={name}>
      <SheetScrollView alwaysBounceVertical={false} style={styles.cards}>
        <MonobrandSectionCards sectionContent={cards} />
      </SheetScrollView>
      <MonobrandKPITablePopupSwitcher {...props} />
      <Button onPress={close} title="Закрыть" type="secondary" />
    </Popup>
  );
}

/**
 * The constant types keep the layout values as literals, which the styles require, and let both
 * sides share one function.
 */
const LEFT = {
  label: 'Предыдущий показатель',
  event: 'open_row_popup_left',
  on: icons.ChevronLeftBlackIcon,
  off: icons.ChevronLeftGrayIcon,
  flexDirection: 'row',
  textAlign: 'left',
} as const;

/**
 * The reversed row puts the arrow at the outer right edge, mirroring the left half.
 */
const RIGHT = {
  label: 'Следующий показатель',
  event: 'open_row_popup_right',
  on: icons.ChevronRightBlackIcon,
  off: icons.ChevronRightGrayIcon,
  flexDirection: 'row-reverse',
  textAlign: 'right',
} as const;

function MonobrandKPITablePopupSwitcher({
  monobrandKPIPopupData: { rowIndex, previosRowIndicatorName, nextRowIndicatorName },
  onPressArrow,
  tableRowsCount,
}: TablePopupProps) {
  // Both halves use this, with the neighbour's name and its index in the table.
  const half = (side: typeof LEFT | typeof RIGHT, name: string, index: number) => {
    // In a table of ten rows, the first row's left index is -1 and the last row's right index is
    // 10; neither exists. Such a half is disabled and gets a gray arrow but keeps its place, so
    // the other does not move.
    const isThere = index >= 0 && index < tableRowsCount;
    return (
      <Pressable
        accessibilityLabel={fieldLabel(side.label, name)}
        accessibilityRole="button"
        disabled={!isThere}
        onPress={() => {
          // The event carries the name of the row being opened, not of the one being left.
          trackEvent(MB_KPI_DEALER, side.event, name);
          onPressArrow(index);
        }}
        style={({ pressed }) => [
          styles.half,
          { flexDirection: side.flexDirection },
          pressed && styles.pressed,
        ]}
      >
        <Image source={isThere ? side.on : side.off} />
        <TextStyled style={[styles.name, { textAlign: side.textAlign }]} title>
          {name}
        </TextStyled>
      </Pressable>
    );
  };
  return (
    <View style={styles.switcher}>
      {half(LEFT, previosRowIndicatorName, rowIndex - 1)}
      {half(RIGHT, nextRowIndicatorName, rowIndex + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexGrow: 0 },
  switcher: { flexDirection: 'row', gap: 12, paddingHorizontal: 10 },
  // High enough for a long name, so that the sheet stands still from row to row.
  half: { flex: 1, alignItems: 'center', gap: 4, minHeight: 68 },
  pressed: { opacity: 0.4 },
  name: { flex: 1, fontSize: 13 },
});
