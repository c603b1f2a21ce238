/*
 * Answers from the installed app and the phone's settings: the id is looked up when first asked
 * for, build number and locale once at load.
 */
import { getAndroidId, getIosIdForVendorAsync, nativeBuildVersion } from 'expo-application';
import { getLocales } from 'expo-localization';
import { Platform } from 'react-native';
import type { Device } from './index';
import { keptDeviceId } from './keptDeviceId';

const [language] = getLocales();

export const device: Device = {
  id: keptDeviceId(async () => (Platform.OS === 'ios' ? getIosIdForVendorAsync() : getAndroidId())),
  buildNumber: nativeBuildVersion ?? '',
  locale: `${language?.languageCode}_${language?.regionCode}`,
};
