/*
 * Signs a seller in with a password and moves the navigation on. signIn asks the back end and puts
 * the stored session in order; signInWithPassword runs it under the loader and turns its outcome
 * into a screen or an error message. The phone number is not a parameter but is read from the
 * persisted state, so it has to be stored there before either is called.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { setValue } from '@/api/protectedStore';
import { answerOf, failIfRefused } from '@/api/requestParts';
import { forgetCodeAndToken } from '@/api/sessionClearing';
import { checkPermission, getTokenPermissions, SellerPermissions } from '@/api/tokenClaims';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { setCanPromocode } from '@/app/store/userSlice';
import { endSession } from '../endSession';
import type { useSignInNavigation } from '../routes';

const UNKNOWN_ERROR = 'Произошла неизвестная ошибка';

export type Navigation = ReturnType<typeof useSignInNavigation>;

export const show = (message: string) => {
  store.dispatch(showErrorMessageAction(message));
};

/**
 * Signs in the seller whose phone number is known. With a token in the answer the new session is
 * stored; for a blocked account the old one has ended.
 */
export async function signIn(password: string) {
  const { phoneNumber } = store.getState().persist;
  const { success, data = {} } = failIfRefused(
    await apiCatalogue.auth.loginWithPassword(phoneNumber, password),
  );
  const token = success ? data.token : undefined;
  if (token) {
    // The clearing has to finish first, so that it cannot touch the token stored next.
    await forgetCodeAndToken();
    await setValue('token', token);
  }
  // An answer that brings a token does not count as blocked, whatever its result says.
  const isBlocked = !token && data.result === 'USER_IS_NO_ACTIVE_BLOCKED';
  if (isBlocked) await endSession();
  return { ...data, token, isBlocked };
}

/** The way in for a seller whose access code is gone. */
export const signInWithPassword = (password: string, navigation: Navigation) =>
  underLoader(async () => {
    try {
      const { token, result, resultDescription } = await signIn(password);
      // This result is looked at before the token, so it wins if both come. The reset leaves the
      // new screen as the sole route, with no way back to the password.
      if (result === 'TOO_MANY_LOGIN_ATTEMPTS') {
        const { phoneNumber } = store.getState().persist;
        const outcome = { name: 'TooManyLoginAttemptsScreen', params: { phoneNumber } } as const;
        navigation.reset({ index: 0, routes: [outcome] });
      } else if (token) {
        if (checkPermission(getTokenPermissions(token), SellerPermissions.PROMOCODE_READ)) {
          store.dispatch(setCanPromocode(true));
        }
        navigation.replace('SetPin');
      } else {
        show(resultDescription || UNKNOWN_ERROR);
      }
    } catch (failure) {
      // A refusal thrown inside signIn ends here too; without a title in its answer the general
      // text is shown.
      show(answerOf(failure).resultTitle || UNKNOWN_ERROR);
    }
  });
