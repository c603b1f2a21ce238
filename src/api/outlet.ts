import { store } from '@/app/store/store';
import {
  saveSalesChannelAction,
  setOutletChecked,
  setOutletCode,
  setSellSimAvailabilityAction,
} from '@/app/store/userSlice';
import { log } from '@/platform/log';
import { apiCatalogue } from './apiCatalogue';
import { rememberSession } from './rememberSession';

/** A slow answer about the outlet before must not take the place of what the new one permits. */
function hasLeft(outletCode: string) {
  const active = store.getState().user.userProfile.outletCode;
  return Boolean(active) && active !== outletCode;
}

/** Loads what an outlet permits. */
export async function getOutletInfoRequest(outletCode: string) {
  const isSameSession = await rememberSession();
  const { canRegisterUser, canMnp, canSale, canVsm, canWfm, salesChanelId } =
    await apiCatalogue.auth.getOutletCodeInfo(outletCode);
  if (!(await isSameSession()) || hasLeft(outletCode)) return;
  store.dispatch(
    setSellSimAvailabilityAction({ canRegisterUser, canMnp, canSale, canVsm, canWfm }),
  );
  store.dispatch(saveSalesChannelAction(salesChanelId));
}

/**
 * Asks for the seller's active outlet, once in a session, found or not. Its permissions are still
 * on their way when this ends.
 */
export async function getOutletRequest() {
  const isSameSession = await rememberSession();
  try {
    const { salesOfficeId = '' } = await apiCatalogue.user.getOutletCode();
    const outletCode = String(salesOfficeId ?? '');
    if (!outletCode) throw new Error('The seller has no active outlet');
    if (!(await isSameSession())) return;
    store.dispatch(setOutletCode(outletCode));
    getOutletInfoRequest(outletCode).catch(() => log.warn('The outlet permissions are not known'));
  } finally {
    if (await isSameSession()) store.dispatch(setOutletChecked());
  }
}
