import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, failIfRefused } from '@/api/requestParts';
import { reset } from '@/app/navigation/navigationService';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { validateCyrillic, validateEmail } from '@/components/text/textFormatters';

export const MAX_INPUT_LENGTH = 255;
export const MAX_COMMENT_LENGTH = 512;

/** What somebody writes who wants to become a seller. */
export interface Application {
  fullName: string;
  email: string;
  comment: string;
}

/** What keeps an application from being sent. */
export function findFaults({ fullName, email, comment }: Application) {
  const lacksName = !fullName.trim();
  return {
    isIncomplete: lacksName || !email,
    isFullNameError: lacksName || validateCyrillic(fullName),
    isEmailError: validateEmail(email),
    isCommentError: comment.length > MAX_COMMENT_LENGTH,
  };
}

/** Sends the application; its end, good or bad, takes the place of the form. */
export const sendApplication = ({ fullName, email, comment }: Application) =>
  underLoader(async () => {
    try {
      const answer = failIfRefused(await apiCatalogue.auth.becomeSeller(fullName, email, comment));
      reset('ApplicationSent', { description: answerOf(answer).resultInfo });
    } catch (failure) {
      const { resultInfo } = answerOf(failure);
      // What the back end objects to can be corrected.
      if (resultInfo) store.dispatch(showErrorMessageAction(resultInfo));
      else reset('ApplicationSendingFailed');
    }
  });
