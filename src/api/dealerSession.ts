import { setCustomAttributes } from '@/app/analytics/analytics';
import { nowInSeconds } from '@/app/config/time';
import { UserRole } from '@/app/config/userRole';
import { reset } from '@/app/navigation/navigationService';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { withLoader } from '@/app/store/underLoader';
import { log } from '@/platform/log';
import {
  type DealerTokenClaims,
  dealerTokenClaims,
  dealerUserDetailInfo,
  dealerUserInfo,
} from '@/screens/dealer/model/dealerRecords';
import { dealerAuth } from './groups/dealerAuth';
import { dealerUser } from './groups/dealerUser';
import { getText, getValue, setValue } from './protectedStore';
import { rememberSession, renew } from './rememberSession';
import { clearDealerUserData } from './sessionClearing';
import { claimsOf } from './tokenClaims';

const CLAIMS = 'dealerUserTokenData';
const USER = 'dealerUserInfo';
const USER_DETAILS = 'dealerUserDetailInfo';

export const decodeTokenPayload = (token: string) => dealerTokenClaims(claimsOf(token));

/** The claims of the signed-in dealer; none when nobody is. */
export const getDealerTokenPayload = async (): Promise<DealerTokenClaims> =>
  (await getValue(CLAIMS, dealerTokenClaims)) ?? {};

export const getDealerRolesCodes = async () => (await getDealerTokenPayload()).allRoleCode ?? [];

/** The two records of the signed-in dealer, as `getDealerUserData` last loaded them. */
export const storedDealerUserInfo = () => getValue(USER, dealerUserInfo);
export const storedDealerUserDetailInfo = () => getValue(USER_DETAILS, dealerUserDetailInfo);

/** Keeps the token of a sign-in, and answers what it claims. */
export async function beginDealerSession(token: string) {
  const claims = decodeTokenPayload(token);
  await setValue('token', token);
  await setValue(CLAIMS, claims);
  return claims;
}

/** The gateway shows its own reason when it refuses. */
async function renewToken(): Promise<boolean> {
  const isSameSession = await rememberSession();
  const expired = (await getText('token')) ?? '';
  try {
    const { token } = await dealerAuth.refreshToken(expired);
    if (token && (await renew(expired, token))) await setValue(CLAIMS, decodeTokenPayload(token));
    // Another call may have renewed the session meanwhile, or have ended it.
    return await isSameSession();
  } catch {
    return false;
  }
}

/** Whether a dealer's session goes on. One past its end is closed, an expired token renewed. */
export async function checkDealerToken(): Promise<boolean> {
  const { logoutTime = 0, exp = 0 } = await getDealerTokenPayload();
  const now = nowInSeconds();
  const isOver = logoutTime > 0 && logoutTime < now;
  const isExpired = exp > 0 && exp <= now;
  if (!isOver && !isExpired) return true;

  return withLoader(async () => {
    if (!isOver) return renewToken();
    await clearDealerUserData();
    reset('DealerAuthorizationScreen');
    store.dispatch(showErrorMessageAction('Возникла ошибка авторизации'));
    return false;
  });
}

/** Loads the two records of the signed-in dealer into the protected store. A failure is shown. */
export async function getDealerUserData(userId: number) {
  const isSameSession = await rememberSession();
  async function keep<Answer>(key: string, request: () => Promise<Answer>) {
    if (!(await isSameSession())) return undefined;
    const answer = await request().catch(() => undefined);
    if (!(await isSameSession())) return undefined;
    if (answer !== undefined) await setValue(key, answer);
    else
      store.dispatch(showErrorMessageAction('Произошла ошибка при загрузке данных пользователя'));
    return answer;
  }

  const user = await keep(USER, dealerUser.fetchDealerUserData);
  setCustomAttributes(user?.userId, UserRole.DEALER).catch((error) =>
    log.warn('An analytics service failed', error),
  );
  await keep(USER_DETAILS, () => dealerUser.fetchDealerDetailUserData(userId));
}
