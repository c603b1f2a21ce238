/*
 * Runs keptDeviceId with a storage that works and with one that fails.
 */
import { protectedStorage } from '../protectedStorage';
import { keptDeviceId } from './keptDeviceId';

test('a phone without an id gets one that it keeps, even when it finds its own later', async () => {
  const first = await keptDeviceId(async () => null)();
  expect(first).toMatch(/^[0-9a-f]{32}$/);
  // A new keptDeviceId remembers no promise, so the first id can only come from the storage, which
  // is asked before the phone.
  await expect(keptDeviceId(async () => 'own')()).resolves.toBe(first);
});

test('a fault of the storage costs no id, and the id stays the same in this run', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(protectedStorage, 'read').mockRejectedValue(new Error('locked'));
  jest.spyOn(protectedStorage, 'write').mockRejectedValue(new Error('locked'));
  const id = keptDeviceId(async () => null);
  // Nothing could be written, so the two answers agree only through the promise that the closure
  // holds.
  expect(await id()).toBe(await id());
});
