/*
 * Sends a submitted number to single sign-on or to the check at the seller back end, or stops it
 * on the screen. Which server is meant is asked first, and the last session is cleared whichever
 * way follows, even for a number that is then turned down.
 */
import { clearLastSession, clearOthersAddress } from '@/api/sessionClearing';
import { trackEvent } from '@/app/analytics/analytics';
import { validatePhoneNumber } from '@/components/fields/validatePhoneNumber';
import { PHONE_DIGITS } from '@/components/text/textFormatters';
import type { useSignInNavigation } from '../routes';
import { checkPhone } from './phoneCheck';
import { signInOnce, usesSingleSignOn } from './singleSignOn';

interface Screen {
  navigate: ReturnType<typeof useSignInNavigation>['navigate'];
  markIncomplete(): void;
  emptyField(): void;
}

/** Signs in with the digits typed after "+7", at the identity server or at the seller back end. */
export async function signIn(phoneNumber: string, screen: Screen) {
  const isSingleSignOn = await usesSingleSignOn(phoneNumber);
  if (!isSingleSignOn) trackEvent('Auth', 'send_phone_number');
  // Awaited before any sign-in starts, so that the clearing cannot hit the new session.
  await clearLastSession(phoneNumber);
  if (isSingleSignOn) {
    clearOthersAddress(phoneNumber);
    await signInOnce(phoneNumber);
  } else if (phoneNumber.length < PHONE_DIGITS) {
    screen.markIncomplete();
  } else if (!validatePhoneNumber(phoneNumber)) {
    trackEvent('Auth', 'unsuccessful_send_phone_number');
  } else {
    // Reached by a valid number only; a mistyped one leaves the address in place.
    clearOthersAddress(phoneNumber);
    await checkPhone(phoneNumber, screen.navigate, screen.emptyField);
  }
}
