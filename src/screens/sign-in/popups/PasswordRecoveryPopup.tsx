/*
 * Breaks off the password recovery once that is confirmed, and otherwise only hides the popup. The
 * role in the store picks the way out: a dealer's data are cleared and the dealer sign-in opens,
 * while for anyone else `endSession` does the work.
 */
import { clearDealerUserData } from '@/api/sessionClearing';
import { trackEvent } from '@/app/analytics/analytics';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { reset } from '@/app/navigation/navigationService';
import { hidePopupAction } from '@/app/store/appSlice';
import { store, useAppDispatch } from '@/app/store/store';
import { Popup } from '@/components/popups/Popup';
import { endSession } from '../endSession';

async function breakOff() {
  store.dispatch(hidePopupAction());
  if (store.getState().persist.userRole === UserRole.DEALER) {
    // Waited for, so that the dealer sign-in opens only after the clearing has ended. If the
    // clearing fails, neither the event nor the reset follows.
    await clearDealerUserData();
    trackEvent('Auth', 'dealer_create_pass_reset');
    reset('DealerAuthorizationScreen');
  } else {
    await endSession();
  }
}

/** Asks whether the way to a new password shall really be broken off. */
export function PasswordRecoveryPopup({ testID }: { testID?: string }) {
  const dispatch = useAppDispatch();
  return (
    <Popup
      name={POPUP_NAMES.RECOVERY_PASSWORD}
      testID={testID}
      twoButtonsMode={{
        mainText: 'Прекратить восстановление пароля?',
        primaryButton: { text: 'Нет, продолжить', onPress: () => dispatch(hidePopupAction()) },
        secondaryButton: { text: 'Прекратить восстановление', onPress: breakOff },
      }}
    />
  );
}
