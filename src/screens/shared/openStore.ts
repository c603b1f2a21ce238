import { Platform } from 'react-native';
import { getConfig } from '@/app/store/activeConfig';
import { log } from '@/platform/log';
import { otherApps } from '@/platform/otherApps';

/** Opens the app's page in the platform's store, where its newest version is. */
export function openStore() {
  const { appStoreLink, playMarketLink } = getConfig();
  otherApps
    .open(Platform.OS === 'android' ? playMarketLink : appStoreLink)
    .catch((error) => log.warn('The store cannot be opened', error));
}
