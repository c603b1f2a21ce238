/*
 * Puts the system's camera and storage permissions into the app's own words. Checking the camera
 * shows no question, requesting it may; both answers go through the same translation.
 */
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android only
import { PermissionsAndroid, Platform } from 'react-native';
import type { PermissionAnswer, Permissions } from './index';

const ANDROID_13 = 33;

const isAndroid = () => Platform.OS === 'android';

interface CameraPermission {
  granted: boolean;
  canAskAgain: boolean;
}

/**
 * Refused for good is "never_ask_again" on Android and "blocked" elsewhere; while the question can
 * still be put, it is "denied".
 */
function cameraAnswer({ granted, canAskAgain }: CameraPermission): PermissionAnswer {
  if (granted) return 'granted';
  if (canAskAgain) return 'denied';
  return isAndroid() ? 'never_ask_again' : 'blocked';
}

export const permissions: Permissions = {
  checkCamera: async () => cameraAnswer(await getCameraPermissionsAsync()),
  requestCamera: async () => cameraAnswer(await requestCameraPermissionsAsync()),
  async requestStorage() {
    if (!isAndroid()) return 'unavailable';
    // Since Android 13 the system refuses this permission, and its file pickers need none.
    if (Number(Platform.Version) >= ANDROID_13) return 'granted';
    // Android's own answers are already words of PermissionAnswer, so they pass unchanged.
    return PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.READ_EXTERNAL_STORAGE);
  },
};
