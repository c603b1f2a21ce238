/*
 * Asks the server for a password letter and leads the user on according to the outcome. A staff
 * address is turned away before any request, a failed request shows an error on the current
 * screen, and a success opens the confirmation. All three are tracked.
 */
import { Keyboard } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { ERROR_OCCURED } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { settings } from '@/app/config/settings';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import type { AuthorizationNavigation, RecoveryText } from '../routes';

export const ASK_SUPPORT =
  'По вопросу смены пароля учетной записи Kumra обратитесь в техническую поддержку.';

/** The portal doesn't keep the passwords of the operator's own staff. */
export const isStaffAddress = (email: string, domain = settings.staffMailDomain) =>
  domain !== '' && email.includes(`@${domain}`);

/** Asks for a letter with a link to a new password; answers whether it was sent. */
export async function requestRecoveryLetter(
  email: string,
  recoveryText: RecoveryText,
  navigation: AuthorizationNavigation,
) {
  Keyboard.dismiss();
  // Does not apply when no staff domain is set; without that condition a bare '@' would match
  // ordinary addresses too.
  if (isStaffAddress(email)) {
    trackEvent('Auth', 'dealer_pass_recover_submit_error', ASK_SUPPORT);
    // Replaces the screen, so the back key does not return to a form that cannot help this
    // address.
    navigation.replace('DealerNotAvailableRecoveryPasswordScreen');
    return false;
  }
  return underLoader(async () => {
    try {
      await apiCatalogue.dealerAuth.recoveryPassword(email);
    } catch {
      store.dispatch(showErrorMessageAction(ERROR_OCCURED));
      trackEvent('Auth', 'dealer_pass_recover_submit_error', ERROR_OCCURED);
      return false;
    }
    // Stands outside the try, so that an error in tracking or navigation is not reported as a
    // failed request.
    trackEvent('Auth', 'dealer_pass_recover_submit');
    navigation.navigate('DealerSendRecoveryLetterScreen', { email, recoveryText });
    return true;
  });
}
