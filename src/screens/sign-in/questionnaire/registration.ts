import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, resultTypes, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import type { SellerRegistrationData } from '../routes';

/** How the back end refuses a number for which no SMS code was entered, or too long ago. */
const UNCONFIRMED_NUMBER = 'Номер не был подтверждён по sms';

type Outcome = 'registered' | 'refused' | 'number not confirmed';

async function send(seller: SellerRegistrationData, userSignature: string): Promise<Outcome> {
  let refusal: string | undefined;
  try {
    const answer = answerOf(
      await apiCatalogue.auth.registerUser({
        firstName: seller.firstName,
        surname: seller.surname,
        patronymicName: seller.patronymicName,
        outletCode: seller.outletCode,
        phoneNumber: seller.phoneNumber,
        phoneNumberBonus: seller.phoneNumberBonus || null,
        email: seller.email,
        // A photo may arrive while the seller is signing.
        userPhotoUuid: seller.userPhotoUuid ?? store.getState().user.avatarId ?? null,
        userSignature,
      }),
    );
    if (answer.resultType !== resultTypes.ERROR) {
      trackEvent('Auth', 'send_registration_seller');
      return 'registered';
    }
    refusal = answer.resultInfo || SOMETHING_WENT_WRONG;
  } catch (failure) {
    refusal = answerOf(failure).resultInfo;
  }
  // Where there is no answer, the request layer has said so.
  if (!refusal) return 'refused';
  trackEvent('Auth', 'unsuccessful_send_registration_seller');
  store.dispatch(showErrorMessageAction(refusal));
  return refusal === UNCONFIRMED_NUMBER ? 'number not confirmed' : 'refused';
}

/** Registers a new seller, and tells why when that fails. */
export const registerSeller = (seller: SellerRegistrationData, signature: string) =>
  underLoader(() => send(seller, signature));
