// biome-ignore lint/correctness/useReactNativePlatformComponents: the phone is Android here at times
import { PermissionsAndroid, Platform } from 'react-native';
import { permissions } from './index.native';

/**
 * Jest lifts the mock above this line and allows it outer names only if they begin with "mock".
 * The arrow function reads the variable at the call, when it is set.
 */
const mockCamera = jest.fn();
jest.mock('expo-image-picker', () => ({ getCameraPermissionsAsync: () => mockCamera() }));

// Versions 32 and 33 stand on either side of the limit.
test.each([
  ['android', 32, 'never_ask_again'],
  ['android', 33, 'granted'],
  ['ios', '18.2', 'unavailable'],
] as const)('the storage permission on %s %s is "%s"', async (os, version, answer) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  // Were the system asked on 33 too, this answer would come back instead of "granted".
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('never_ask_again');
  await expect(permissions.requestStorage()).resolves.toBe(answer);
});

test.each([
  ['android', true, 'denied'],
  ['android', false, 'never_ask_again'],
  ['ios', true, 'denied'],
  ['ios', false, 'blocked'],
] as const)(
  'a refused camera on %s is, when asking again is %s, "%s"',
  async (os, canAskAgain, answer) => {
    jest.replaceProperty(Platform, 'OS', os);
    mockCamera.mockResolvedValue({ granted: false, canAskAgain });
    await expect(permissions.checkCamera()).resolves.toBe(answer);
  },
);
