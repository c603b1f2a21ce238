import { setCustomAttributes } from '@/app/analytics/analytics';
import { UserRole } from '@/app/config/userRole';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { withLoader } from '@/app/store/underLoader';
import {
  loadUserDataAction,
  toggleBlockedInCurrentOutletUserStatusAction,
  toggleBlockedUserStatusAction,
} from '@/app/store/userSlice';
import { log } from '@/platform/log';
import { apiCatalogue } from '../apiCatalogue';
import { hasPermissions, reloadPermissions } from '../outlet';
import { rememberSession } from '../rememberSession';
import { answerOf, failIfRefused, type SellerApiAnswer } from '../requestParts';
import { clearUserData } from '../sessionClearing';

/** The title with which the back end refuses a seller who has not worked for long. */
export const INACTIVE = 'Заблокирован по неактивности';

/** With what the back end refuses the seller's phone; an empty answer when it lets it pass. */
export async function refusalOfPhone(): Promise<SellerApiAnswer> {
  const { phoneNumber } = store.getState().persist;
  // After a single sign-on the number is not known.
  if (!phoneNumber) return {};
  try {
    failIfRefused(await apiCatalogue.auth.phoneCheck(Number(phoneNumber), false));
    return {};
  } catch (failure) {
    return answerOf(failure);
  }
}

async function followRefusal(title: string | undefined) {
  if (title === 'Заблокирован') store.dispatch(toggleBlockedUserStatusAction(true));
  if (title === 'Регистрация') store.dispatch(toggleBlockedInCurrentOutletUserStatusAction(true));
  if (title === INACTIVE) {
    await clearUserData();
    store.dispatch(showErrorMessageAction(INACTIVE));
  }
}

async function reloadProfile(counts?: Promise<boolean>) {
  const isSameSession = await rememberSession(counts);
  const hadPermissions = hasPermissions();
  const [profile, refusal] = await Promise.all([apiCatalogue.user.getUserInfo(), refusalOfPhone()]);
  if (!profile) throw new Error('The answer holds no profile');
  if (!(await isSameSession())) return;
  await followRefusal(refusal.resultTitle);
  if (!(await isSameSession())) return;
  store.dispatch(loadUserDataAction(profile));
  const { userId, outletCode, salesChanelCode } = profile;
  setCustomAttributes(userId, UserRole.SELLER, outletCode, salesChanelCode).catch((error) =>
    log.warn('An analytics service failed', error),
  );
  // Permissions that came meanwhile are as new as the profile, which may have named the outlet.
  if (hadPermissions || !hasPermissions()) await reloadPermissions();
}

/** Reloads the seller's profile; it stays as it was after a failure, or when the answer doesn't count. */
export async function getUserData(silent = false, counts?: Promise<boolean>) {
  const reload = () => reloadProfile(counts).catch(() => log.warn('The profile was not loaded'));
  await (silent ? reload() : withLoader(reload));
}
