import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android only
import { type Permission, PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer, Permissions } from './index';

const { READ_EXTERNAL_STORAGE, SEND_SMS } = PermissionsAndroid.PERMISSIONS;
const ANDROID_13 = 33;

const isAndroid = () => Platform.OS === 'android';

interface CameraPermission {
  granted: boolean;
  canAskAgain: boolean;
}

function cameraAnswer({ granted, canAskAgain }: CameraPermission): PermissionAnswer {
  if (granted) return 'granted';
  if (canAskAgain) return 'denied';
  return isAndroid() ? 'never_ask_again' : 'blocked';
}

/** Only Android knows these two permissions. */
const requestAndroid = async (permission: Permission): Promise<PermissionAnswer> =>
  isAndroid() ? PermissionsAndroid.request(permission) : 'unavailable';

export const permissions: Permissions = {
  checkCamera: async () => cameraAnswer(await getCameraPermissionsAsync()),
  requestCamera: async () => cameraAnswer(await requestCameraPermissionsAsync()),
  async requestStorage() {
    // Since Android 13 the system refuses this permission, and its file pickers need none.
    if (isAndroid() && Number(Platform.Version) >= ANDROID_13) return 'granted';
    return requestAndroid(READ_EXTERNAL_STORAGE);
  },
  async checkSms() {
    if (!isAndroid()) return 'unavailable';
    return (await PermissionsAndroid.check(SEND_SMS)) ? 'granted' : 'denied';
  },
  requestSms: () => requestAndroid(SEND_SMS),
};
