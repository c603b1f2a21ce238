import { checkDealerToken } from '@/api/dealerSession';
import { checkToken } from '@/api/device/session';
import { INACTIVE, refusalOfPhone } from '@/api/device/userData';
import { enablePushService } from '@/api/pushMessages';
import { rememberSession } from '@/api/rememberSession';
import { answerOf, SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { whileSellerLoads } from '@/api/sellerLoading';
import { clearUserData } from '@/api/sessionClearing';
import { dealerUserLogout, logout } from '@/api/signOut';
import { isSingleSignOn } from '@/api/wfmSession';
import { trackEvent } from '@/app/analytics/analytics';
import { UserRole } from '@/app/config/userRole';
import { getCurrentRouteName } from '@/app/navigation/navigationService';
import { showErrorMessageAction, togglePinReenterAction } from '@/app/store/appSlice';
import { requestReAuthAction, resetBiometryAction, signInAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { BLOCKED_ACCOUNT } from '../refusals';
import { dropCode, restoreAttempts } from '../shared/access-code/accessCode';

/** By what the user has shown to be the one who belongs to this phone. */
type Proof = 'code' | 'biometry';

async function endSession(message = SOMETHING_WENT_WRONG) {
  // Nobody is registered any more, so the sign-in takes the place of this screen.
  await clearUserData();
  store.dispatch(showErrorMessageAction(message));
}

/** Whether the seller's session goes on. After a code any refusal ends it, after biometry only one. */
async function checkSellerSession(proof: Proof): Promise<boolean> {
  const isSameSession = await rememberSession();
  try {
    await checkToken();
    return isSameSession();
  } catch (failure) {
    // The request layer has told of a missing answer, and of a version that has to be updated first.
    if (failure === undefined || getCurrentRouteName() === 'UpdateRequired') return false;
    // It ends some sessions itself.
    if (!(await isSameSession())) return false;
    const { resultInfo } = answerOf(failure);
    if (proof === 'code' || resultInfo === BLOCKED_ACCOUNT) await endSession(resultInfo);
    return false;
  }
}

function sessionGoesOn(proof: Proof) {
  const { userRole, isAuthenticated } = store.getState().persist;
  if (userRole === UserRole.DEALER) return checkDealerToken();
  const check = () => checkSellerSession(proof);
  // In the midst of the work the home is there already.
  return isAuthenticated ? check() : whileSellerLoads(check);
}

/** Lets the user into the app, or back to where the code was asked for, if the session allows. */
export async function enter(proof: Proof) {
  const { isAuthenticated } = store.getState().persist;
  if (!(await sessionGoesOn(proof))) return;
  // In the midst of the work biometry does not make up for wrong codes.
  if (proof === 'code' || !isAuthenticated) restoreAttempts();
  store.dispatch(signInAction());
  store.dispatch(togglePinReenterAction(false));
  if (!isAuthenticated) enablePushService();
}

/** Without its code the app wants the password, or a new sign-in of those who have none. */
export async function signInAnew(openPassword: () => void) {
  const { userRole, phoneNumber } = store.getState().persist;
  store.dispatch(resetBiometryAction());
  await dropCode();
  if (userRole === UserRole.DEALER) return dealerUserLogout();
  // The password goes with a phone number, and a single sign-on leaves none.
  if (!phoneNumber) return logout(isSingleSignOn());
  openPassword();
  // Not sooner: while a code is due the gate puts its screen over the work that is still open.
  store.dispatch(requestReAuthAction());
}

/** The seller has forgotten the code. */
export async function replaceForgottenCode(openPassword: () => void) {
  const { resultTitle, resultInfo } = (await underLoader(refusalOfPhone)) ?? {};
  if (resultTitle === INACTIVE) return endSession(resultInfo);
  trackEvent('Auth', 'forgot_verificationCode');
  await signInAnew(openPassword);
}
