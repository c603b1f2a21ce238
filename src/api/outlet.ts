import { store } from '@/app/store/store';
import {
  saveSalesChannelAction,
  setOutletChecked,
  setOutletCode,
  setSellSimAvailabilityAction,
} from '@/app/store/userSlice';
import { log } from '@/platform/log';
import { apiCatalogue } from './apiCatalogue';
import { once } from './once';
import { getText } from './protectedStore';
import { rememberSession } from './rememberSession';

/** A slow answer about the outlet before must not take the place of what the new one permits. */
function hasLeft(outletCode: string) {
  const active = store.getState().user.userProfile.outletCode;
  return Boolean(active) && active !== outletCode;
}

async function loadPermissions(outletCode: string) {
  const isSameSession = await rememberSession();
  const { canRegisterUser, canMnp, canSale, canVsm, canWfm, salesChanelId } =
    await apiCatalogue.auth.getOutletCodeInfo(outletCode);
  if (!(await isSameSession()) || hasLeft(outletCode)) return;
  store.dispatch(
    setSellSimAvailabilityAction({ canRegisterUser, canMnp, canSale, canVsm, canWfm }),
  );
  store.dispatch(saveSalesChannelAction(salesChanelId));
}

/** Loads what an outlet permits. Who asks while it loads for the same session waits for that answer. */
export async function getOutletInfoRequest(outletCode: string) {
  const sessionToken = await getText('token');
  await once(`permissions of ${outletCode} for ${sessionToken}`, () => loadPermissions(outletCode));
}

/**
 * Asks for the seller's active outlet, once in a session, found or not. Its permissions are still
 * on their way when this ends. Nothing is kept of what turns out not to count.
 */
export async function getOutletRequest(counts?: Promise<boolean>) {
  const isSameSession = await rememberSession(counts);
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
