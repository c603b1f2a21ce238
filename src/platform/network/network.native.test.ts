/*
 * Plays a course of network reports to a freshly loaded module and checks what two handlers hear
 * of it.
 */
import type * as ExpoNetwork from 'expo-network';

jest.mock('expo-network', () => ({
  addNetworkStateListener: jest.fn(),
  getNetworkStateAsync: jest.fn(),
}));

test.each([
  { first: true, reported: [true, true, false, false, true, true], told: [false, true] },
  { first: false, reported: [false, true, true], told: [true] },
])('from $first, of $reported only the changes are told, to all', async (course) => {
  // The module remembers that it is listening, so each course needs a new copy.
  jest.resetModules();
  const phone = jest.mocked(jest.requireMock<typeof ExpoNetwork>('expo-network'));
  phone.getNetworkStateAsync.mockResolvedValue({ isConnected: course.first });
  const { network } = jest.requireActual<typeof import('./index')>('./index.native');
  const handlers = [jest.fn(), jest.fn()];
  handlers.map(network.onChange);
  // Lets the first state settle before any report. Otherwise the second course would count from
  // true and tell its opening false as a change.
  await network.isConnected();
  // The systems are asked once, however many want to know.
  const [report] = phone.addNetworkStateListener.mock.lastCall ?? [];
  for (const isConnected of course.reported) report?.({ isConnected });
  for (const handler of handlers) expect(handler.mock.calls.flat()).toEqual(course.told);
  expect(phone.addNetworkStateListener).toHaveBeenCalledTimes(1);
});
