/*
 * The one place that says what a sign-out ends. One phone serves many people, and the next one must
 * find nothing of the last. What lives in screens and their contexts ends with the tree of screens.
 *
 * What stays on purpose: the phone's own settings and recognition database; the time of the last SMS
 * code; that a chat was once begun here; reports that a dealer has saved among the phone's public
 * downloads; and, until another phone number signs in, the training portal's account and the town of
 * the last partner order.
 */
import { clearCustomAttributes } from '@/app/analytics/analytics';
import {
  hidePopupAction,
  hideSecondaryPopupAction,
  saveControllerAction,
  toggleAppLoadingAction,
  toggleIsQivRecoveryPassword,
  togglePinReenterAction,
} from '@/app/store/appSlice';
import { resetNewsAction } from '@/app/store/newsSlice';
import {
  clearVsmAddressAction,
  setPhoneNumberAction,
  setPreviousPhoneNumberAction,
  setRedirectByDynamicPortalLinkAction,
  setWfmUserRoles,
  signOutAction,
  signOutWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { clearUserDataAction } from '@/app/store/userSlice';
import { files } from '@/platform/files';
import { log } from '@/platform/log';
import { localNotifications } from '@/platform/pushMessaging';
import { resetAvailableDealerPages } from '@/screens/dealer/model/dealerAppSlice';
import { resetAllFiltersAction } from '@/screens/dealer/model/dealerFiltersSlice';
import { updateReportsAction } from '@/screens/dealer/model/dealerReportSlice';
import { forgetOrdersAction } from '@/screens/eshop-orders/model/internetOrdersSlice';
import { setPelorinConfig } from '@/screens/home-internet/model/pelorinSlice';
import { forgetQuestionnaire } from '@/screens/sale/model/broadbandOffersSlice';
import { forgetSales } from '@/screens/sale/model/sellSimSlice';
import { forgetWorkShifts } from '@/screens/work-shifts/model/wfmSlice';
import { endChatSession } from './chatSession';
import { clearPortalCookies, emptyPortalAccount } from './portalAccount';
import { deleteValue, setValue } from './protectedStore';
import { dropWfmAnswers } from './wfmSession';

const PIN_ATTEMPTS = 3;
const DEALER_RECORDS = ['dealerUserTokenData', 'dealerUserInfo', 'dealerUserDetailInfo'];

const { dispatch } = store;

/** Removes what opens the session: the access code with its attempts, and the token. */
export async function forgetCodeAndToken() {
  await Promise.all([
    deleteValue('token'),
    deleteValue('pin'),
    setValue('remainedPinAuthAttemts', PIN_ATTEMPTS),
  ]);
}

/** Ends the workforce-management session in the app. */
export async function wfmUserLogout() {
  dropWfmAnswers();
  dispatch(forgetWorkShifts());
  dispatch(signOutWFMAction());
  dispatch(setWfmUserRoles([]));
  await Promise.all(['wfmAccessToken', 'wfmIdToken', 'wfmRefreshToken'].map(deleteValue));
}

/** What the work of a seller or a dealer leaves in the store, the protected store and files. */
async function forgetWork() {
  dispatch(clearUserDataAction());
  dispatch(resetNewsAction());
  dispatch(forgetSales());
  dispatch(forgetQuestionnaire());
  dispatch(forgetOrdersAction());
  dispatch(setPelorinConfig(null));
  dispatch(saveControllerAction(undefined));
  dispatch(resetAllFiltersAction());
  dispatch(resetAvailableDealerPages());
  // The poll of a report ends with its entry.
  dispatch(updateReportsAction([]));
  // The failure might quote a file's name.
  files.removeAll().catch(() => log.warn('Not all files were removed'));
  await Promise.all([
    wfmUserLogout(),
    deleteValue('sellSimClientData'),
    ...DEALER_RECORDS.map((key) => setValue(key, {})),
  ]);
}

/** What that work leaves with the phone's services. Nobody waits, and none holds up the others. */
function endServices() {
  endChatSession();
  clearPortalCookies();
  localNotifications.dismissAll().catch((error) => log.warn('Notifications are left', error));
}

/** Every way of signing out, a seller's and a dealer's, comes through here. */
async function endSession() {
  dispatch(signOutAction());
  dispatch(setPhoneNumberAction(''));
  dispatch(togglePinReenterAction(undefined));
  dispatch(hideSecondaryPopupAction());
  dispatch(hidePopupAction());
  // It would let the next person choose the password of this one's portal account.
  dispatch(toggleIsQivRecoveryPassword({ value: false }));
  endServices();
  await Promise.all([forgetCodeAndToken(), forgetWork()]);
  dispatch(toggleAppLoadingAction(false));
}

/** Ends the session of a seller whose number is kept, for the case that the same one comes back. */
export function dispatchLogout() {
  dispatch(setPreviousPhoneNumberAction(store.getState().persist.phoneNumber));
  endSession();
  clearCustomAttributes().catch((error) => log.warn('An analytics service failed', error));
}

/** Ends a session that the back end has ended, or a sign-in that is broken off. */
export async function clearUserData() {
  dispatch(setRedirectByDynamicPortalLinkAction(false));
  await endSession();
}

/** A dealer leaves no number behind, and nothing else sets this end apart. */
export const clearDealerUserData = () => clearUserData();

/** A seller who has deleted the account doesn't come back: nothing is kept for that. */
export function forgetDeletedAccount() {
  emptyPortalAccount();
  dispatch(clearVsmAddressAction());
  dispatch(setPreviousPhoneNumberAction(''));
}

const isOfAnotherSeller = (phoneNumber: string) =>
  phoneNumber !== '' && phoneNumber !== store.getState().persist.previousPhoneNumber;

/**
 * Before every sign-in: the app may have been ended in the midst of the last one, or of a sign-out.
 * The training portal's account goes too, unless it is that of the number which signs in.
 */
export async function clearLastSession(phoneNumber = '') {
  await Promise.all([...['token', 'remainedPinAuthAttemts', 'pin'].map(deleteValue), forgetWork()]);
  if (isOfAnotherSeller(phoneNumber)) emptyPortalAccount();
}

/** Removes the address that another seller's last partner order left to be used again. */
export function clearOthersAddress(phoneNumber: string) {
  if (!isOfAnotherSeller(phoneNumber)) return;
  dispatch(clearVsmAddressAction());
  // From now on this phone holds things of the new one, also when the sign-in is broken off.
  dispatch(setPreviousPhoneNumberAction(''));
}
