/*
 * Plays an iOS app going away and coming back under fake timers, to show that a report poll is
 * held until the restarted proxy is up.
 */
import { Platform } from 'react-native';
import { appLifecycle } from '@/platform/appLifecycle';
import { cryptoPro } from '@/platform/cryptoPro';
import { playBackEnd } from '@/testing/backEnd';
import { retryInitCryptoPro } from './dealerProxy';
import { dealerReportApi } from './groups/dealerReportApi';

test('on iOS a poll that comes due as the app wakes waits for the new proxy', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(console, 'info').mockImplementation();
  // The start takes 500 ms, so after 499 nothing may have been sent, and one more millisecond lets
  // the poll through.
  jest
    .spyOn(cryptoPro, 'startProxy')
    .mockImplementation(() => new Promise((listens) => setTimeout(listens, 500)));
  const sent = playBackEnd(() => ({ body: { status: 'DONE' } }));
  // Without this listener the return would start no proxy, and the poll would have nothing to wait
  // for.
  appLifecycle.onChange(retryInitCryptoPro);

  dolvenikPhone?.lifecycle?.moveTo('background');
  const poll = dealerReportApi.fetchReportStatus(1);
  await jest.advanceTimersByTimeAsync(100);
  dolvenikPhone?.lifecycle?.moveTo('active');
  await jest.advanceTimersByTimeAsync(499);
  expect(sent).toEqual([]);

  await jest.advanceTimersByTimeAsync(1);
  await expect(poll).resolves.toEqual({ status: 'DONE' });
  expect(jest.mocked(fetch).mock.calls).toEqual([
    [expect.stringContaining('/1501/'), expect.anything()],
  ]);
});
