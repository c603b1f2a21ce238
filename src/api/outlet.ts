import { getCurrentRouteName } from '@/app/navigation/navigationService';
import { store } from '@/app/store/store';
import {
  outletInUse,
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

/** The sales channel comes with them. */
export const hasPermissions = () => store.getState().user.salesChannelId !== undefined;

/** Loads what the outlet in use permits. Never fails. */
export async function reloadPermissions() {
  const outletCode = outletInUse(store.getState().user);
  if (!outletCode) return;
  await getOutletInfoRequest(outletCode).catch(() =>
    log.warn('The outlet permissions are not known'),
  );
}

/**
 * Whether the active outlet is to be learned: there is none yet, or just the profile's. That one gives
 * way at home alone, for anywhere else a sale may be on its way.
 */
export function isOutletWanted() {
  const { user } = store.getState();
  return !outletInUse(user) || (!user.isOutletKnown && getCurrentRouteName() === 'MainScreen');
}

/**
 * Asks for the seller's active outlet. What the one in use permits is still on its way when this ends.
 * Nothing is kept of what turns out not to count.
 */
export async function getOutletRequest(counts?: Promise<boolean>) {
  const isSameSession = await rememberSession(counts);
  try {
    const { salesOfficeId = '' } = await apiCatalogue.user.getOutletCode();
    const outletCode = String(salesOfficeId ?? '');
    if (!outletCode) throw new Error('The seller has no active outlet');
    // Meanwhile the seller may have changed the outlet, or begun a sale.
    if ((await isSameSession()) && isOutletWanted()) store.dispatch(setOutletCode(outletCode));
  } finally {
    if (await isSameSession()) {
      store.dispatch(setOutletChecked());
      if (!hasPermissions()) reloadPermissions();
    }
  }
}
