import { apiCatalogue } from '@/api/apiCatalogue';
import { resultTypes, type SellerApiAnswer, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { SignInRoutes } from './routes';

/** The title with which the back end refuses a number that has asked for too many codes. */
const BLOCKED_FOR_A_WHILE = 'Номер временно заблокирован.';

export const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** What a failed call to the seller back end brought: its answer, or nothing to read. */
export const answerOf = (failure: unknown) => (failure ?? {}) as SellerApiAnswer;

/** A refusal may come with a 2xx status; here it takes the road of those that fail. */
export function failIfRefused<Answer extends SellerApiAnswer>(answer: Answer) {
  if (answerOf(answer).resultType === resultTypes.ERROR) throw answer;
  return answer;
}

/** The outcome for a number that is blocked for a while; none when the failure is another one. */
export function blockedForAWhile(failure: unknown) {
  const { resultTitle, resultInfo } = answerOf(failure);
  if (resultTitle !== BLOCKED_FOR_A_WHILE) return undefined;
  return { title: resultTitle, description: resultInfo, type: 'tryLater' } as const;
}

type Opening = (
  ...screen:
    | ['ConfirmationCode', SignInRoutes['ConfirmationCode']]
    | ['NumberBlocked', SignInRoutes['NumberBlocked']]
) => void;

/** Asks for the SMS code that lets a seller choose a new password, and opens the screen that follows. */
export async function requestRecoveryCode(phoneNumber: string, open: Opening) {
  store.dispatch(toggleAppLoadingAction(true));
  try {
    const { resultType, resultInfo } = answerOf(
      await apiCatalogue.auth.sendCode(phoneNumber, 'RECOVERY'),
    );
    if (resultType === 'OK') {
      open('ConfirmationCode', { phoneNumber, type: 'RECOVERY', sentTime: nowInSeconds() });
    } else {
      store.dispatch(showErrorMessageAction(resultInfo || SOMETHING_WENT_WRONG));
    }
  } catch (failure) {
    const outcome = blockedForAWhile(failure);
    if (outcome) open('NumberBlocked', { ...outcome, passwordRecovery: true });
  } finally {
    store.dispatch(toggleAppLoadingAction(false));
  }
}
