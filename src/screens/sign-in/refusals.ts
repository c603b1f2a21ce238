import { answerOf, resultTypes, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';

/** By these words the back end refuses a number that has asked for too many codes ... */
const BLOCKED_FOR_A_WHILE = 'Номер временно заблокирован.';

/** ... and a seller who has been shut out. */
export const BLOCKED_ACCOUNT =
  'Учетная запись пользователя заблокирована. Обратись к своему дилеру';

/** The outcome for a number that is blocked for a while; none when the failure is another one. */
export function blockedForAWhile(failure: unknown) {
  const { resultTitle, resultInfo } = answerOf(failure);
  if (resultTitle !== BLOCKED_FOR_A_WHILE) return undefined;
  return { title: resultTitle, description: resultInfo, type: 'tryLater' } as const;
}

/** Tells of a refusal that came with the status of a success; the request layer tells of all others. */
export function tellRefusal(failure: unknown) {
  const { resultType, resultInfo, message } = answerOf(failure);
  if (resultType !== resultTypes.ERROR) return;
  store.dispatch(showErrorMessageAction(message || resultInfo || SOMETHING_WENT_WRONG));
}
