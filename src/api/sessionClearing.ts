import { clearCustomAttributes } from '@/app/analytics/analytics';
import {
  hidePopupAction,
  hideSecondaryPopupAction,
  saveControllerAction,
  toggleAppLoadingAction,
  togglePinReenterAction,
} from '@/app/store/appSlice';
import { resetNewsAction } from '@/app/store/newsSlice';
import {
  setPhoneNumberAction,
  setPreviousPhoneNumberAction,
  setRedirectByDynamicPortalLinkAction,
  setWfmUserRoles,
  signOutAction,
  signOutWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { clearUserDataAction, savePhotoAction } from '@/app/store/userSlice';
import { log } from '@/platform/log';
import { resetAvailableDealerPages } from '@/screens/dealer/model/dealerAppSlice';
import { resetAllFiltersAction } from '@/screens/dealer/model/dealerFiltersSlice';
import { updateReportsAction } from '@/screens/dealer/model/dealerReportSlice';
import { forgetOrdersAction } from '@/screens/eshop-orders/model/internetOrdersSlice';
import { setPelorinConfig } from '@/screens/home-internet/model/pelorinSlice';
import { forgetQuestionnaire } from '@/screens/sale/model/broadbandOffersSlice';
import { clearSiteIdData } from '@/screens/sale/model/sellSimSlice';
import { forgetWorkShifts } from '@/screens/work-shifts/model/wfmSlice';
import { endChatSession } from './chatSession';
import { deleteValue, setValue } from './protectedStore';
import { dropWfmAnswers } from './wfmSession';

const PIN_ATTEMPTS = 3;

const { dispatch } = store;

/** Removes what opens the session: the access code with its attempts, and the token. */
export async function forgetCodeAndToken() {
  await setValue('remainedPinAuthAttemts', PIN_ATTEMPTS);
  await deleteValue('pin');
  await deleteValue('token');
}

/** Ends the workforce-management session in the app. */
export async function wfmUserLogout() {
  dropWfmAnswers();
  dispatch(forgetWorkShifts());
  dispatch(signOutWFMAction());
  dispatch(setWfmUserRoles([]));
  await deleteValue('wfmAccessToken');
  await deleteValue('wfmIdToken');
  await deleteValue('wfmRefreshToken');
}

/**
 * All that a seller's work leaves in the running app. Every way of signing out ends it, so that the
 * next person on this phone finds none of it.
 */
function endSellerWork() {
  dispatch(signOutAction());
  wfmUserLogout();
  dispatch(setPhoneNumberAction(''));
  dispatch(clearUserDataAction());
  dispatch(savePhotoAction(undefined));
  dispatch(resetNewsAction());
  endChatSession();
  dispatch(togglePinReenterAction(undefined));
  dispatch(clearSiteIdData());
  dispatch(forgetQuestionnaire());
  dispatch(forgetOrdersAction());
  dispatch(setPelorinConfig(null));
  dispatch(saveControllerAction(undefined));
}

/** Clears the seller session in the store, and starts the clearing of its stored values. */
export function dispatchLogout() {
  const { phoneNumber } = store.getState().persist;
  dispatch(setPreviousPhoneNumberAction(phoneNumber));
  endSellerWork();
  dispatch(hidePopupAction());
  forgetCodeAndToken();
  clearCustomAttributes().catch((error) => log.warn('An analytics service failed', error));
}

/** Clears the seller session after the back end has ended it; the previous number stays. */
export async function clearUserData() {
  endSellerWork();
  dispatch(setRedirectByDynamicPortalLinkAction(false));
  try {
    await forgetCodeAndToken();
  } catch (error) {
    log.warn('The seller session is not cleared completely', error);
  }
  dispatch(toggleAppLoadingAction(false));
}

/** All that a dealer's work leaves on the phone. The next person must find none of it. */
export async function endDealerWork() {
  dispatch(resetAllFiltersAction());
  dispatch(resetAvailableDealerPages());
  dispatch(updateReportsAction([]));
  dispatch(hideSecondaryPopupAction());
  dispatch(hidePopupAction());
  for (const key of ['dealerUserTokenData', 'dealerUserInfo', 'dealerUserDetailInfo']) {
    await setValue(key, {});
  }
}

/** Clears the dealer session. */
export async function clearDealerUserData() {
  dispatch(signOutAction());
  dispatch(togglePinReenterAction(undefined));
  dispatch(setRedirectByDynamicPortalLinkAction(false));
  // The token goes first: while it is there, an answer that comes still counts.
  await forgetCodeAndToken();
  await endDealerWork();
  dispatch(toggleAppLoadingAction(false));
}
