import { nowInSeconds } from '@/app/config/time';
import { reset } from '@/app/navigation/navigationService';
import { showErrorMessageAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { dealerAuth } from './groups/dealerAuth';
import { getText, getValue, setValue } from './protectedStore';
import { clearDealerUserData } from './sessionClearing';
import { claimsOf, tokenClaims } from './tokenClaims';

const CLAIMS = 'dealerUserTokenData';

/** The gateway shows its own reason when it refuses. */
async function renewToken(): Promise<boolean> {
  try {
    const { token } = await dealerAuth.refreshToken((await getText('token')) ?? '');
    if (token) {
      await setValue('token', token);
      await setValue(CLAIMS, claimsOf(token));
    }
    return true;
  } catch {
    return false;
  }
}

/** Whether a dealer's session goes on. One past its end is closed, an expired token renewed. */
export async function checkDealerToken(): Promise<boolean> {
  const { logoutTime = 0, exp = 0 } = (await getValue(CLAIMS, tokenClaims)) ?? {};
  const now = nowInSeconds();
  const isOver = logoutTime > 0 && logoutTime < now;
  const isExpired = exp > 0 && exp <= now;
  if (!isOver && !isExpired) return true;

  store.dispatch(toggleAppLoadingAction(true));
  if (isOver) {
    await clearDealerUserData();
    reset('DealerAuthorizationScreen');
    store.dispatch(showErrorMessageAction('Возникла ошибка авторизации'));
  }
  const goesOn = !isOver && (await renewToken());
  store.dispatch(toggleAppLoadingAction(false));
  return goesOn;
}
