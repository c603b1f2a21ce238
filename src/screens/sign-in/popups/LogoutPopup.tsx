/*
 * Shows a single button that ends the session, with the wording and the way out both chosen by the
 * role in the persisted state. The component follows the role through a hook, while the handler
 * reads it from the store when pressed.
 */
import { dealerUserLogout, logout } from '@/api/signOut';
import { isSingleSignOn } from '@/api/wfmSession';
import { trackEvent } from '@/app/analytics/analytics';
import { UserRole } from '@/app/config/userRole';
import { store, useAppSelector } from '@/app/store/store';
import { PopupBody } from '@/components/popups/PopupBody';

/**
 * A dealer leaves by a separate call and without the event. For the others the event goes first.
 */
function signOut() {
  const { userRole } = store.getState().persist;
  if (userRole === UserRole.DEALER) return dealerUserLogout();
  trackEvent('Auth', 'sign_out_account');
  return logout(isSingleSignOn());
}

/** The content of the popup "LOGOUT": the way out of the account on this phone. */
export function LogoutPopup({ testID }: { testID?: string }) {
  const isDealer = useAppSelector(({ persist }) => persist.userRole === UserRole.DEALER);
  return (
    <PopupBody
      oneButtonMode={{
        mainText: `${isDealer ? 'Ваша' : 'Твоя'} учетная запись активирована на этом устройстве`,
        button: { text: 'Выйти из учетной записи', onPress: signOut },
      }}
      testID={testID}
    />
  );
}
