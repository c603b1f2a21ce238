/*
 * Requests a recovery code under the loader and ends in the code screen, the blocked-number screen
 * or an error message. The caller supplies the navigation as open, whose tuple type ties each
 * route name to its own parameters.
 */
import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, failIfRefused, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { nowInSeconds } from '@/app/config/time';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { blockedForAWhile, tellRefusal } from './refusals';
import type { SignInRoutes } from './routes';

type Opening = (
  ...screen:
    | ['ConfirmationCode', SignInRoutes['ConfirmationCode']]
    | ['NumberBlocked', SignInRoutes['NumberBlocked']]
) => void;

/** Asks for the SMS code that lets a seller choose a new password, and opens the screen that follows. */
export const requestRecoveryCode = (phoneNumber: string, open: Opening) =>
  underLoader(async () => {
    // Whatever the request or failIfRefused throws reaches the catch. A temporary block is looked
    // for first, because it has a screen of its own; tellRefusal gets the rest and speaks only for
    // an ERROR result.
    try {
      const answer = failIfRefused(await apiCatalogue.auth.sendCode(phoneNumber, 'RECOVERY'));
      if (answerOf(answer).resultType === 'OK') {
        open('ConfirmationCode', { phoneNumber, type: 'RECOVERY', sentTime: nowInSeconds() });
      } else {
        const { resultInfo } = answerOf(answer);
        store.dispatch(showErrorMessageAction(resultInfo || SOMETHING_WENT_WRONG));
      }
    } catch (failure) {
      const outcome = blockedForAWhile(failure);
      if (outcome) open('NumberBlocked', { ...outcome, passwordRecovery: true });
      else tellRefusal(failure);
    }
  });
