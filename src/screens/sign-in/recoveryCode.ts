import { apiCatalogue } from '@/api/apiCatalogue';
import type { SellerApiAnswer } from '@/api/requestParts';
import { showErrorMessageAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { SignInRoutes } from './routes';

/** The title with which the back end refuses a number that has asked for too many codes. */
const BLOCKED_FOR_A_WHILE = 'Номер временно заблокирован.';

export const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** What a failed call to the seller back end brought: its answer, or nothing to read. */
export const answerOf = (failure: unknown) => (failure ?? {}) as SellerApiAnswer;

/** The outcome for a number that is blocked for a while; none when the failure is another one. */
export function blockedForAWhile(failure: unknown) {
  const { resultTitle, resultInfo } = answerOf(failure);
  if (resultTitle !== BLOCKED_FOR_A_WHILE) return undefined;
  return { title: resultTitle, description: resultInfo, type: 'tryLater' } as const;
}

type NextScreen =
  | { name: 'ConfirmationCode'; params: SignInRoutes['ConfirmationCode'] }
  | { name: 'NumberBlocked'; params: NonNullable<ReturnType<typeof blockedForAWhile>> };

/** Asks for the SMS code that lets a seller choose a new password, and tells which screen follows. */
export async function requestRecoveryCode(phoneNumber: string): Promise<NextScreen | undefined> {
  store.dispatch(toggleAppLoadingAction(true));
  try {
    const { resultType, resultInfo } = answerOf(
      await apiCatalogue.auth.sendCode(phoneNumber, 'RECOVERY'),
    );
    if (resultType === 'OK') {
      const params = { phoneNumber, type: 'RECOVERY', sentTime: nowInSeconds() } as const;
      return { name: 'ConfirmationCode', params };
    }
    if (resultInfo) store.dispatch(showErrorMessageAction(resultInfo));
  } catch (failure) {
    const params = blockedForAWhile(failure);
    if (params) return { name: 'NumberBlocked', params };
  } finally {
    store.dispatch(toggleAppLoadingAction(false));
  }
  return undefined;
}
