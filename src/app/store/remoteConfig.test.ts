/*
 * The remote values are checked from the answer of a played back end through to the flag in the
 * store, first with no usable answer and then with the same answer fetched twice.
 */
import { playBackEnd } from '@/testing/backEnd';
import { setBroadbandOffersEnabled } from './appSlice';
import { fetchAndActivateRemoteConfigValues, getRemoteConfigValue } from './remoteConfig';
import { store } from './store';

const isOffered = () => store.getState().app.isBroadbandOffersEnabled;

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

test('the defaults serve until the service was reached once', async () => {
  playBackEnd(() => 'no answer');
  await fetchAndActivateRemoteConfigValues();
  expect(await getRemoteConfigValue('checkSimCardStatusFrequencyOfRunning')).toBe('5');
  expect(await getRemoteConfigValue('checkSimCardStatusErrorLimit')).toBe('30');
  // The default text is the bare word "disabled", which is not JSON, so parsing rejects.
  await expect(getRemoteConfigValue('infoBlock', true)).rejects.toThrow(SyntaxError);
  expect(isOffered()).toBe(false);
});

test('the questionnaire stays on in a run that fetches nothing new', async () => {
  playBackEnd(() => ({ body: { isBroadbandOffersEnabled: 'enabled', infoBlock: '[1]' } }));
  await fetchAndActivateRemoteConfigValues();
  expect(isOffered()).toBe(true);
  expect(await getRemoteConfigValue('infoBlock', true)).toEqual([1]);

  // Switching the flag off by hand shows that the second fetch sets it again from the active
  // value, even with nothing new.
  store.dispatch(setBroadbandOffersEnabled(false));
  await fetchAndActivateRemoteConfigValues();
  expect(isOffered()).toBe(true);
});
