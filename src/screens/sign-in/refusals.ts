import { answerOf } from '@/api/requestParts';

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
