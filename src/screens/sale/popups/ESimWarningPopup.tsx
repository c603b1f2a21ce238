/*
 * Asks whether the client's phone is at hand and supports eSIM, and opens the order only on a
 * "yes". A "no" just hides the popup, so the seller stays on the same screen.
 */
import { POPUP_NAMES } from '@/app/config/popupNames';
import { useSellerNavigation } from '@/app/navigation/sellerRoutes';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

/** Asks before an eSIM sale whether the client's phone can take the eSIM at once. */
export function ESimWarningPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  const navigation = useSellerNavigation();
  return (
    <Popup
      name={POPUP_NAMES.ESIM_WARNING_POPUP}
      testID={testID}
      twoButtonsMode={{
        mainText:
          'Аппарат клиента в наличии и поддерживает технологию eSIM? Итогом продажи станет обязательная установка профиля.',
        primaryButton: {
          text: 'Да',
          onPress: () => {
            dispatch(hidePopupAction());
            // `push` puts a new `SimsInOrder` on the stack even if one is already there, so the
            // params go to a fresh screen.
            navigation.push('SimsInOrder', { addFirstSim: true, freshStart: true });
          },
        },
        secondaryButton: { text: 'Нет', onPress: () => dispatch(hidePopupAction()) },
      }}
    />
  );
}
