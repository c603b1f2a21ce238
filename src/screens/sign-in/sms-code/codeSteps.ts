import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, ERROR_OCCURED, failIfRefused } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { nowInSeconds } from '@/app/config/time';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { saveSmsRequestTimeAction } from '@/app/store/userSlice';
import { blockedForAWhile, tellRefusal } from '../refusals';
import type { CodeType, SignInRoutes } from '../routes';

/** What the back end says of a code that is not the one it sent. */
const WRONG_CODE = 'Неверно введен код из SMS';

type Replacing = (
  ...screen:
    | ['SellerProfile']
    | ['SetPassword', SignInRoutes['SetPassword']]
    | ['NumberBlocked', SignInRoutes['NumberBlocked']]
) => void;

interface Confirmation {
  phoneNumber: string;
  type: CodeType;
  /** Puts another screen in the place of the one for the code. */
  replace: Replacing;
}

/** Has the code checked; the right one opens the screen that follows. */
export const checkCode = (code: string, { phoneNumber, type, replace }: Confirmation) =>
  underLoader(async () => {
    try {
      const answer = failIfRefused(await apiCatalogue.auth.SMSCodeCheck(phoneNumber, code));
      if (type === 'RECOVERY') {
        replace('SetPassword', { phoneNumber, smsUuid: answer.resultBody?.smsUuid, type });
      } else {
        replace('SellerProfile');
      }
    } catch (failure) {
      if (answerOf(failure).resultInfo === WRONG_CODE) {
        trackEvent('Auth', 'unsuccessful_send_verification_code');
      }
      tellRefusal(failure);
    }
  });

/** Has another code sent, from which the countdown begins anew; answers whether it was. */
export const sendCodeAgain = ({ phoneNumber, type, replace }: Confirmation) =>
  underLoader(async () => {
    trackEvent('Auth', 'send_again_verification_code');
    const { sendCode } = apiCatalogue.auth;
    try {
      failIfRefused(
        await (type === 'RECOVERY'
          ? sendCode(phoneNumber, type)
          : sendCode(Number(phoneNumber), type)),
      );
      store.dispatch(saveSmsRequestTimeAction(nowInSeconds()));
      return true;
    } catch (failure) {
      const outcome = blockedForAWhile(failure);
      if (outcome) replace('NumberBlocked', outcome);
      else store.dispatch(showErrorMessageAction(ERROR_OCCURED));
      return false;
    }
  });
