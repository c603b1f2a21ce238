import { Keyboard } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { registeredAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { validatePassword } from '@/components/text/textFormatters';
import { endSession } from '../endSession';
import { BLOCKED_ACCOUNT, tellRefusal } from '../refusals';
import { type Navigation, show, signIn } from './passwordSignIn';

const SIGN_IN_FAILED = 'Не удалось авторизаться, попробуй снова';

/** What is wrong with a new password and its repetition, if anything. */
export function faultOf(password: string, confirmation: string) {
  if (!password || !confirmation) return 'Задай пароль';
  if (password !== confirmation) return 'Пароли не совпадают';
  return validatePassword(password) ? undefined : 'Пароль не отвечает требованиям';
}

/** Why the portal did not take a dealer's new password, if it did not. */
async function refusalOfPortal(resetId: string, password: string) {
  try {
    const { hasErrors, errors } = await apiCatalogue.dealerAuth.createPassword(resetId, password);
    return hasErrors ? errors?.[0] || SOMETHING_WENT_WRONG : undefined;
  } catch {
    return SOMETHING_WENT_WRONG;
  }
}

/** A dealer's new password; to sign in with it is the next thing to do. */
export const saveDealerPassword = (resetId: string, password: string, navigation: Navigation) =>
  underLoader(async () => {
    Keyboard.dismiss();
    const refusal = await refusalOfPortal(resetId, password);
    if (refusal) {
      trackEvent('Auth', 'dealer_create_pass_submit', 'error', refusal);
      show(SOMETHING_WENT_WRONG);
    } else {
      trackEvent('Auth', 'dealer_create_pass_submit', 'success');
      navigation.replace('SuccessfulRegistrationScreen');
    }
  });

/** The password stands, but brought no session: from here on the seller is asked for it. */
function askForPassword(message: string, navigation: Navigation) {
  if (store.getState().persist.isRegistered) navigation.replace('LoginWithPassword');
  // The main stack takes the place of this one, finds no access code and asks for the password.
  else store.dispatch(registeredAction());
  show(message);
}

/** A seller's first password, or a new one with the proof that an SMS code gave; it signs in at once. */
export const saveSellerPassword = (
  password: string,
  recovery: { smsUuid: string } | undefined,
  navigation: Navigation,
) =>
  underLoader(async () => {
    const { phoneNumber } = store.getState().persist;
    const { recoveryPassword, setInitialPassword } = apiCatalogue.auth;
    try {
      failIfRefused(
        await (recovery
          ? recoveryPassword(phoneNumber, password, recovery.smsUuid)
          : setInitialPassword(phoneNumber, password)),
      );
    } catch (failure) {
      if (recovery && answerOf(failure).resultInfo === BLOCKED_ACCOUNT) {
        await endSession();
        show(BLOCKED_ACCOUNT);
      } else {
        tellRefusal(failure);
      }
      return;
    }
    try {
      const { token, isBlocked, resultDescription } = await signIn(password);
      if (token) navigation.replace('SetPin');
      else if (isBlocked) show(resultDescription || BLOCKED_ACCOUNT);
      else askForPassword(SIGN_IN_FAILED, navigation);
    } catch (failure) {
      const reason = recovery ? undefined : answerOf(failure).resultTitle;
      askForPassword(reason || SIGN_IN_FAILED, navigation);
    }
  });
