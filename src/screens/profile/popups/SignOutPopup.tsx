/*
 * Shows the question before signing out, with staying as the primary button and leaving as the
 * secondary one. Staying just hides the popup; leaving passes control to logout.
 */
import { logout } from '@/api/signOut';
import { isSingleSignOn } from '@/api/wfmSession';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { hidePopupAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';

/** Asks whether the seller really wants to leave the account. */
export function SignOutPopup({ testID }: { testID: string }) {
  const dispatch = useAppDispatch();
  return (
    <Popup
      name={POPUP_NAMES.LOGOUT}
      testID={testID}
      title="Хочешь выйти из учетной записи?"
      twoButtonsMode={{
        mainText:
          'Для повторного входа в приложение потребуется действующий номер телефона и постоянный пароль',
        primaryButton: {
          text: 'Остаться в учетной записи',
          onPress: () => dispatch(hidePopupAction()),
        },
        secondaryButton: {
          text: 'Выйти из учетной записи',
          // The session kind is read at the press and not at render, so logout gets the value that
          // holds at that moment.
          onPress: () => logout(isSingleSignOn()),
        },
      }}
    />
  );
}
