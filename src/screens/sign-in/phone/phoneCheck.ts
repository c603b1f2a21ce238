/*
 * Asks the seller back end about a phone number and turns the answer into a route, a change in the
 * store or a message. A refusal is not simply an error here: its title names the way to go on,
 * while an accepted check leads straight to entering the code.
 */
import { INACTIVE } from '@/api/device/userData';
import { auth } from '@/api/groups/auth';
import { answerOf, failIfRefused, TIMEOUT_ERROR } from '@/api/requestParts';
import { nowInSeconds } from '@/app/config/time';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { registeredAction, setPhoneNumberAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { BLOCKED_ACCOUNT, blockedForAWhile, tellRefusal } from '../refusals';
import type { useSignInNavigation } from '../routes';

const { dispatch } = store;
const show = (text: string) => dispatch(showErrorMessageAction(text));

async function requestFirstCode(phoneNumber: string) {
  try {
    failIfRefused(await auth.sendCode(Number(phoneNumber), 'ENTER'));
    return true;
  } catch (failure) {
    // The refusal is told here, so the caller needs just the false to stay where it is.
    tellRefusal(failure);
    return false;
  }
}

/** Asks the back end about a number, and takes the way in that its answer names. */
export async function checkPhone(
  phoneNumber: string,
  navigate: ReturnType<typeof useSignInNavigation>['navigate'],
  emptyField: () => void,
) {
  // Called on the ways that go on with this number; an inactive account and an unknown refusal
  // leave the stored number as it was.
  const keepNumber = () => dispatch(setPhoneNumberAction(phoneNumber));
  const enterCode = () => navigate('ConfirmationCode', { phoneNumber, sentTime: nowInSeconds() });

  // Turns the promise into a plain value: undefined for an accepted check, otherwise the failure.
  // The empty object stands in for a failure without a value, which would otherwise pass for
  // success.
  const refusal: unknown = await auth
    .phoneCheck(Number(phoneNumber), false)
    .then(failIfRefused)
    .then(
      () => undefined,
      (failure: unknown) => failure ?? {},
    );
  if (!refusal) {
    // The check itself has sent the code.
    keepNumber();
    enterCode();
    return;
  }

  // Used in the default branch alone, so a title named in a case below takes precedence.
  const outcome = blockedForAWhile(refusal);
  switch (answerOf(refusal).resultTitle) {
    case 'Авторизация':
      keepNumber();
      // No navigation follows; the change in the store is the whole hand-over.
      dispatch(registeredAction());
      break;
    case 'Пароль':
      keepNumber();
      navigate('SetPassword');
      break;
    case 'Регистрация':
      keepNumber();
      if (await requestFirstCode(phoneNumber)) enterCode();
      break;
    case 'Заблокирован':
      keepNumber();
      emptyField();
      navigate('NumberBlocked', { type: 'blocked' });
      break;
    case INACTIVE:
      show(BLOCKED_ACCOUNT);
      break;
    default:
      if (outcome) navigate('NumberBlocked', outcome);
      // The call has told of a time-out itself.
      else if (refusal !== TIMEOUT_ERROR) show('Произошла неизвестная ошибка, попробуй позднее');
  }
}
