import { apiCatalogue } from '@/api/apiCatalogue';
import { answerOf, failIfRefused } from '@/api/requestParts';
import { trackEvent } from '@/app/analytics/analytics';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { tellRefusal } from '../refusals';
import type { SellerRegistrationData } from '../routes';

/** How the back end refuses a number for which no SMS code was entered, or too long ago. */
const UNCONFIRMED_NUMBER = 'Номер не был подтверждён по sms';

type Outcome = 'registered' | 'refused' | 'number not confirmed';

async function send(seller: SellerRegistrationData, userSignature: string): Promise<Outcome> {
  try {
    failIfRefused(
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
    trackEvent('Auth', 'send_registration_seller');
    return 'registered';
  } catch (failure) {
    const { resultInfo } = answerOf(failure);
    if (resultInfo) {
      trackEvent('Auth', 'unsuccessful_send_registration_seller');
      store.dispatch(showErrorMessageAction(resultInfo));
    } else {
      tellRefusal(failure);
    }
    return resultInfo === UNCONFIRMED_NUMBER ? 'number not confirmed' : 'refused';
  }
}

/** Registers a new seller, and tells why when that fails. */
export const registerSeller = (seller: SellerRegistrationData, signature: string) =>
  underLoader(() => send(seller, signature));
