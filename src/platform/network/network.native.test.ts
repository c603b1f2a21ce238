import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { network } from './index.native';

jest.mock('expo-network', () => ({
  addNetworkStateListener: jest.fn(),
  getNetworkStateAsync: jest.fn(),
}));

test.each([
  { first: true, reported: [true, true, false, false, true, true], told: [false, true] },
  { first: false, reported: [false, true, true], told: [true] },
])('from $first, of $reported only the changes are told', async ({ first, reported, told }) => {
  jest.mocked(getNetworkStateAsync).mockResolvedValue({ isConnected: first });
  const handler = jest.fn();
  network.onChange(handler);
  await network.isConnected();
  const [report] = jest.mocked(addNetworkStateListener).mock.lastCall ?? [];
  for (const isConnected of reported) report?.({ isConnected });
  expect(handler.mock.calls.flat()).toEqual(told);
});
