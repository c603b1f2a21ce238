/*
 * Asks for a second confirmation before a SIM is removed from an order. Both buttons go through
 * afterClosing, and only the delete button gives it something to run, so the removal itself is
 * left to the caller.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/app/config/colors';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { afterClosing } from '@/components/popups/afterClosing';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';

/**
 * Serves as both the visible text and the popup's accessibility label, as this popup has no title;
 * one constant keeps the two alike.
 */
const WARNING = 'SIM не будет выдана клиенту и пропадет из заказа. Подтверди удаление SIM.';

interface ConfirmDeleteProps {
  onConfirmDelete: () => void;
  testID: string;
}

export const ConfirmDeleteSIMinOrderPopup = ({ onConfirmDelete, testID }: ConfirmDeleteProps) => (
  <Popup
    accessibilityLabel={WARNING}
    name={POPUP_NAMES.CONFIRM_DELETE_SIM_IN_ORDER_POPUP}
    testID={testID}
  >
    <TextStyled style={styles.warning}>{WARNING}</TextStyled>
    <ButtonOneTap
      onPress={afterClosing(onConfirmDelete)}
      testID={testId(testID, 'DeleteButton')}
      title="Удалить SIM"
      type="blackStroke"
    />
    <ButtonOneTap onPress={afterClosing()} testID={testId(testID, 'CancelButton')} title="Отмена" />
  </Popup>
);

const styles = StyleSheet.create({
  warning: { margin: 16, marginBottom: 22, color: colors.gray, textAlign: 'center' },
});
