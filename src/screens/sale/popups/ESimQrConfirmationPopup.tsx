/*
 * Asks for a yes or no on whether the eSIM profile is installed, and passes the answer to the
 * caller's handlers through `afterClosing`.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { afterClosing } from '@/components/popups/afterClosing';
import { Popup } from '@/components/popups/Popup';

interface ESimQrConfirmationPopupProps {
  onConfirmPress: () => void;
  /**
   * May be left out, as `QrScreen` does: there a "no" leads nowhere, and the seller stays with the
   * code.
   */
  onCancelPress?: () => void;
  testID?: string;
}

/** Asks before a sale is finished whether its eSIM is in the client's phone. */
export const ESimQrConfirmationPopup = ({
  onConfirmPress,
  onCancelPress,
  testID,
}: ESimQrConfirmationPopupProps) => (
  <Popup
    name={POPUP_NAMES.ESIM_QR_CONFIRMATION_POPUP}
    testID={testID}
    twoButtonsMode={{
      mainText: 'Профиль eSIM установлен в телефон клиента? Это обязательный шаг при подключении.',
      primaryButton: { text: 'Да', onPress: afterClosing(onConfirmPress) },
      secondaryButton: { text: 'Нет', onPress: afterClosing(onCancelPress) },
    }}
  />
);
