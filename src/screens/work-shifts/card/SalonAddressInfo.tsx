/*
 * Shows the address of a shift in one line, with a button that opens the figures of its office.
 * The button dispatches just the office's id and two figures, not the whole shift, to the popup.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { HeaderButton } from '@/components/page/HeaderButton';
import { icons } from '@/components/pictures/icons';
import { TextStyled } from '@/components/text/TextStyled';
import type { WorkShift } from '../model/workShift';

/** A kind of place ("ул.") says nothing without its name. */
const named = (kind?: string, name?: string) => name && `${kind ?? ''} ${name}`.trim();

/**
 * Missing parts leave no stray comma: "г." and "Тула" without a street but with house "5" give "г.
 * Тула, 5". The default covers a shift without an address, whose line is then empty.
 */
const addressLine = ({ cityType, city, streetType, street, house }: WorkShift['address'] = {}) =>
  [named(cityType, city), named(streetType, street), house].filter(Boolean).join(', ');

/** Where the shift is, with the way to the office's figures. */
export function SalonAddressInfo({ shift }: { shift: WorkShift }) {
  const dispatch = useAppDispatch();
  const { officeId, giPlan, traffic } = shift;
  const showFigures = () =>
    dispatch(
      showPopupAction({
        name: POPUP_NAMES.OFFICE_INFO_POPUP,
        officeInfo: { officeId, giPlan, traffic },
      }),
    );
  return (
    <View style={styles.block}>
      <TextStyled style={styles.label}>Адрес салона</TextStyled>
      <TextStyled>{addressLine(shift.address)}</TextStyled>
      <View style={styles.button}>
        <HeaderButton
          accessibilityLabel="О салоне"
          icon={icons.InfoIcon}
          onPress={showFigures}
          reach={12}
        />
      </View>
    </View>
  );
}

/**
 * The button is placed absolutely and takes no room, so the block's right padding keeps a long
 * address from running beneath it.
 */
const styles = StyleSheet.create({
  block: { gap: 4, paddingRight: 32 },
  label: { color: colors.gray },
  button: { position: 'absolute', top: 0, right: 0 },
});
