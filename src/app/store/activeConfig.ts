import {
  type AppConfig,
  CONFIG_TYPES,
  dealerPortalDevConfig,
  dealerProdConfigAt,
  defaultConfig,
  sellerConfigs,
} from '@/app/config/environment';
import { cryptoPro } from '@/platform/cryptoPro';
import { store } from './store';

/** Worked out at every call: the proxy moves to another port whenever it is started again. */
export const dealerPortalProdConfig = () =>
  dealerProdConfigAt(cryptoPro.proxyAddress(store.getState().app.currentLocalHostPort));

/** The configuration in force. Ask at the moment of need and keep nothing of it. */
export function getConfig(isDealer = false): AppConfig {
  const { configType, dealerConfigType } = store.getState().persist;
  if (isDealer) {
    const isProduction = defaultConfig.isRelease || dealerConfigType === CONFIG_TYPES.PROD;
    return isProduction ? dealerPortalProdConfig() : dealerPortalDevConfig;
  }
  if (defaultConfig.isRelease) return sellerConfigs[CONFIG_TYPES.PROD];
  return sellerConfigs[configType] ?? sellerConfigs[CONFIG_TYPES.DEV];
}
