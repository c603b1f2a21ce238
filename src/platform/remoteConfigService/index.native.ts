/*
 * Passes the app's remote configuration calls on to Firebase. Both setters assign a property,
 * which gives nothing to wait for, so they await ensureInitialized afterwards.
 */
import {
  ensureInitialized,
  fetchAndActivate,
  getRemoteConfig,
  getString,
} from '@react-native-firebase/remote-config';
import type { RemoteConfigService } from './index';

export const remoteConfigService: RemoteConfigService = {
  async setMinimumFetchInterval(milliseconds) {
    const config = getRemoteConfig();
    // The spread keeps the other settings as they are.
    config.settings = { ...config.settings, minimumFetchIntervalMillis: milliseconds };
    await ensureInitialized(config);
  },
  async setDefaults(defaults) {
    const config = getRemoteConfig();
    config.defaultConfig = defaults;
    await ensureInitialized(config);
  },
  fetchAndActivate: () => fetchAndActivate(getRemoteConfig()),
  text: (key) => getString(getRemoteConfig(), key),
};
