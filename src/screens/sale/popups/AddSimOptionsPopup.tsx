/*
 * Shows a popup with two ways to add a card: scanning a SIM card or taking an eSIM from the
 * storage. It keeps no state and decides nothing itself; the caller passes both actions, and each
 * is wrapped in `afterClosing` before it reaches its button. The popup is found by its name in
 * `POPUP_NAMES`.
 */
import { StyleSheet } from 'react-native';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { afterClosing } from '@/components/popups/afterClosing';
import { Popup } from '@/components/popups/Popup';
import { testId } from '@/components/testId';

interface AddSimOptionsPopupProps {
  onScanSimPress: () => void;
  onAddESimPress: () => void;
  /**
   * Blocks the eSIM button and also dims its title to half opacity; scanning stays available.
   */
  disabledESIM: boolean;
  testID?: string;
}

/** Asks from where the next card of an order comes. */
export const AddSimOptionsPopup = ({
  onScanSimPress,
  onAddESimPress,
  disabledESIM,
  testID,
}: AddSimOptionsPopupProps) => (
  <Popup accessibilityLabel="Добавить SIM" name={POPUP_NAMES.ADD_SIM_OPTIONS_POPUP} testID={testID}>
    <ButtonOneTap
      buttonStyle={styles.choice}
      onPress={afterClosing(onScanSimPress)}
      testID={testId(testID, 'ScanButton')}
      title="Сканировать SIM-карту"
      type="secondary"
    />
    <ButtonOneTap
      buttonStyle={styles.choice}
      disabled={disabledESIM}
      onPress={afterClosing(onAddESimPress)}
      testID={testId(testID, 'ESimButton')}
      textStyle={disabledESIM && styles.disabled}
      title="Получить eSIM из хранилища"
      type="secondary"
    />
  </Popup>
);

const styles = StyleSheet.create({
  choice: { alignSelf: 'stretch', marginBottom: 10, paddingHorizontal: 16 },
  disabled: { opacity: 0.5 },
});
