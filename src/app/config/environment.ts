import { appVersion, settings } from './settings';

export const CONFIG_TYPES = { PROD: 0, STAGE: 1, TEST: 2, DEV: 3, CANARY: 4 } as const;

export type ConfigType = (typeof CONFIG_TYPES)[keyof typeof CONFIG_TYPES];

export const CONFIG_TYPES_TEXT = ['PROD', 'STAGE', 'TEST', 'DEV', 'CANARY'] as const;

/** After this many milliseconds without an answer a request is aborted. */
export const TIMEOUT = 30000;

/** What every configuration shares. */
export const defaultConfig = {
  tokenDadata: settings.addressSuggestionsToken,
  appMetrikaApiKey: settings.appMetricaKey,
  appVersion,
  isRelease: settings.isRelease,
  playMarketLink: settings.playMarketLink,
  appStoreLink: settings.appStoreLink,
  privacyPolicyLink: settings.privacyPolicyLink,
};

export type AppConfig = typeof defaultConfig & {
  host: string;
  analyticsEventKey?: string;
  configType: ConfigType;
  /** Seconds in the background after which the access code is asked for again. */
  pinReenterTime: number;
  /** Least milliseconds between two fetches of the remote configuration. */
  remoteConfigDelay: number;
  qivHost: string;
  pelorinHost?: string;
  cryptoProHost?: string;
  port?: number;
};

const guarded = { pinReenterTime: 600, remoteConfigDelay: 30000 };
const quick = { pinReenterTime: 60, remoteConfigDelay: 0 };

function sellerConfig(
  configType: ConfigType,
  host: string,
  pelorinHost: string,
  pace: typeof guarded,
): AppConfig {
  return {
    ...defaultConfig,
    ...pace,
    host,
    pelorinHost,
    configType,
    analyticsEventKey: CONFIG_TYPES_TEXT[configType],
    qivHost: settings.trainingPortalHost,
  };
}

const { sellerHostProd, sellerHostStage, sellerHostTest, sellerHostDev, sellerHostCanary } =
  settings;

/** The seller's configurations in the order of their numbers. */
export const sellerConfigs = [
  sellerConfig(CONFIG_TYPES.PROD, sellerHostProd, sellerHostProd, guarded),
  sellerConfig(CONFIG_TYPES.STAGE, sellerHostStage, sellerHostStage, quick),
  sellerConfig(CONFIG_TYPES.TEST, sellerHostTest, sellerHostStage, quick),
  sellerConfig(CONFIG_TYPES.DEV, sellerHostDev, sellerHostStage, quick),
  sellerConfig(CONFIG_TYPES.CANARY, sellerHostCanary, sellerHostProd, guarded),
] as const;

export const dealerPortalDevConfig: AppConfig = {
  ...defaultConfig,
  ...quick,
  host: settings.dealerHostDev,
  pelorinHost: sellerHostProd,
  configType: CONFIG_TYPES.DEV,
  qivHost: settings.trainingPortalHost,
};

/** The dealer portal behind the TLS proxy that listens on the phone itself. */
export const dealerProdConfigAt = (
  proxyAddress: string,
): AppConfig & { cryptoProHost: string; port: number } => ({
  ...defaultConfig,
  ...guarded,
  host: proxyAddress,
  configType: CONFIG_TYPES.PROD,
  qivHost: settings.trainingPortalHost,
  cryptoProHost: settings.dealerHostNameProd,
  port: 443,
});
