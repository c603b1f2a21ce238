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

export interface OutletQuestion {
  /** What decides meanwhile whether the answer counts. */
  counts?: Promise<boolean>;
  /** Whether the active outlet may take the place of one that is in use: never beneath a sale. */
  mayChange?: () => boolean;
}

/** Whether the answer is of use: there is no outlet yet, or just the profile's, and that may go. */
export function isOutletWanted({ mayChange }: OutletQuestion) {
  const { user } = store.getState();
  return !outletInUse(user) || (!user.isOutletKnown && mayChange?.() === true);
}

/**
 * Asks for the seller's active outlet. What the one in use permits is still on its way when this ends.
 * Nothing is kept of what turns out not to count.
 */
export async function getOutletRequest(question: OutletQuestion = {}) {
  const isSameSession = await rememberSession(question.counts);
  try {
    const { salesOfficeId = '' } = await apiCatalogue.user.getOutletCode();
    const outletCode = String(salesOfficeId ?? '');
    if (!outletCode) throw new Error('The seller has no active outlet');
    // Meanwhile the seller may have changed the outlet, or begun a sale.
    if ((await isSameSession()) && isOutletWanted(question)) {
      store.dispatch(setOutletCode(outletCode));
    }
  } finally {
    if (await isSameSession()) {
      store.dispatch(setOutletChecked());
      if (!hasPermissions()) reloadPermissions();
    }
  }
}
