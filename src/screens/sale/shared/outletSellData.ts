import { apiCatalogue } from '@/api/apiCatalogue';
import { once } from '@/api/once';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import {
  type SaleSiteKind,
  setBranchesData,
  setChannelName,
  setSiteIdData,
} from '../model/sellSimSlice';

const { dealerInfoApi, eShopOrdersApi } = apiCatalogue;

/** An answer about an outlet that the seller has left meanwhile is of no use. */
const isCurrent = (outletCode: string) =>
  store.getState().user.userProfile.outletCode === outletCode;

async function loadChannelName(outletCode: string) {
  if (store.getState().sellSim.channelName) return;
  const { channelName } = await dealerInfoApi.getChannelName(outletCode);
  if (isCurrent(outletCode)) store.dispatch(setChannelName(channelName));
}

/** The channel decides what a top-up costs. Fails when it is not known and can't be learned now. */
export async function learnChannelName() {
  const { outletCode } = store.getState().user.userProfile;
  if (!outletCode) throw new Error('The outlet is not known');
  await once(`channel of ${outletCode}`, () => loadChannelName(outletCode));
}

async function loadBranches(outletCode: string) {
  if (store.getState().sellSim.branchesData.length > 0) return;
  const { branches = [] } = await dealerInfoApi.getBranches(outletCode);
  if (isCurrent(outletCode)) store.dispatch(setBranchesData(branches));
}

async function loadSite(outletCode: string, kind: SaleSiteKind) {
  if (store.getState().sellSim.siteIdData[kind].siteId) return;
  await once(`branches of ${outletCode}`, () => loadBranches(outletCode));
  const { data: regions = [] } = await eShopOrdersApi.getShopRegions({ SimType: kind });
  if (!isCurrent(outletCode)) return;
  const branches = store.getState().sellSim.branchesData.map(({ id }) => id);
  // The directory may give the number of a branch as a text.
  const region = regions.find(({ branchId }) => branches.includes(Number(branchId)));
  if (!region) return;
  store.dispatch(
    setSiteIdData({ type: kind, branchId: Number(region.branchId), siteId: region.siteId }),
  );
}

/**
 * Loads through which web shop the outlet sells cards of one kind, and with it the outlet's branches
 * and sales channel: each once for an outlet. Never fails; tells whether all was answered.
 */
export async function getOutletSellData(outletCode: string | undefined, kind: SaleSiteKind) {
  if (!store.getState().user.outletChecked || !outletCode) return false;
  const loads = [
    once(`channel of ${outletCode}`, () => loadChannelName(outletCode)),
    once(`${kind} of ${outletCode}`, () => loadSite(outletCode, kind)),
  ];
  const failed = (await Promise.allSettled(loads)).some(({ status }) => status === 'rejected');
  if (failed) log.warn('The sale data of the outlet are not complete');
  return !failed && isCurrent(outletCode);
}
