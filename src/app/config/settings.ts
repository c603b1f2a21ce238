import Constants from 'expo-constants';
import { localBackEndAddress } from '@/platform/localBackEnd';

/** The addresses, keys and tokens that are fixed when the app is built. */
export interface BuildSettings {
  isRelease: boolean;
  sellerHostProd: string;
  sellerHostStage: string;
  sellerHostTest: string;
  sellerHostDev: string;
  sellerHostCanary: string;
  dealerHostDev: string;
  dealerHostNameProd: string;
  /** What follows the "@" in the addresses of the operator's own staff; empty matches nobody. */
  staffMailDomain: string;
  trainingPortalHost: string;
  publicWebHost: string;
  supportChatAccount: string;
  workforceHostProd: string;
  workforceHostStage: string;
  workforceHostDev: string;
  identityHostProd: string;
  identityHostStage: string;
  identityHostDev: string;
  identityClientSecret: string;
  addressSuggestionsHost: string;
  addressSuggestionsToken: string;
  appMetricaKey: string;
  businessSubscriberHeader: string;
  playMarketLink: string;
  appStoreLink: string;
  privacyPolicyLink: string;
  /** Where a client tops up when no QR code could be made; it is read out, not opened. */
  paymentSite: string;
  supportShortNumber: string;
  supportExtension: string;
  supportFullNumber: string;
}

const LOCAL = 'local:';

/** An address that begins with "local:" stands for the local back end, wherever that runs. */
const resolved = (value: string) =>
  value.startsWith(LOCAL) ? localBackEndAddress() + value.slice(LOCAL.length) : value;

function readSettings(): BuildSettings {
  const settings = Constants.expoConfig?.extra?.settings as BuildSettings | undefined;
  if (!settings) throw new Error('This build carries no settings');
  return Object.fromEntries(
    Object.entries(settings).map(([name, value]) => [
      name,
      typeof value === 'string' ? resolved(value) : value,
    ]),
  ) as unknown as BuildSettings;
}

export const settings = readSettings();

/** The version of the app, as the stores and the back ends know it. */
export const appVersion = Constants.expoConfig?.version ?? '';
