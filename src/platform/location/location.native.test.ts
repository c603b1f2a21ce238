/*
 * Checks on a mocked expo-location that a rough Android grant is not taken for a fine one, and
 * that an endless search is given up.
 */
import { locationService } from './index.native';

let mockPermission: object;
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => mockPermission,
  getLastKnownPositionAsync: async () => null,
  // Never settles, so only the time limit can end the wait.
  getCurrentPositionAsync: () => new Promise(() => undefined),
}));

test.each([
  ['fine', { android: { accuracy: 'coarse' } }, false],
  ['coarse', { android: { accuracy: 'coarse' } }, true],
  ['fine', { ios: {} }, true],
] as const)('is a %s position granted by %j? %s', async (accuracy, platform, isGranted) => {
  mockPermission = { granted: true, ...platform };
  await expect(locationService.isGranted(accuracy)).resolves.toBe(isGranted);
});

test('a phone that finds no position does not keep the seller waiting', async () => {
  jest.useFakeTimers();
  const position = locationService.latestPosition();
  // The async variant also lets promises run, without which the limit's timer would not be set
  // yet.
  await jest.advanceTimersByTimeAsync(15_000);
  await expect(position).resolves.toBeNull();
});
