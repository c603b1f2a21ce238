import { clearSensitiveInfoStorage } from '@/api/device/session';
import { emptyPortalAccount } from '@/api/portalAccount';
import { wfmUserLogout } from '@/api/sessionClearing';
import { clearVsmAddressAction, setPreviousPhoneNumberAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { savePhotoAction } from '@/app/store/userSlice';

const isOfAnotherSeller = (phoneNumber: string) =>
  phoneNumber !== '' && phoneNumber !== store.getState().persist.previousPhoneNumber;

/** Removes the last session, and the training-portal account unless it is this seller's own. */
export async function clearLastSession(phoneNumber = '') {
  await clearSensitiveInfoStorage();
  await wfmUserLogout();
  store.dispatch(savePhotoAction(undefined));
  if (isOfAnotherSeller(phoneNumber)) emptyPortalAccount();
}

/** Removes the address that another seller's last partner order left to be used again. */
export function clearOthersAddress(phoneNumber: string) {
  if (!isOfAnotherSeller(phoneNumber)) return;
  store.dispatch(clearVsmAddressAction());
  // From now on this phone holds things of the new one, also when the sign-in is broken off.
  store.dispatch(setPreviousPhoneNumberAction(''));
}
