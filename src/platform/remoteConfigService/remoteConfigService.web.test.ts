/*
 * Runs the service against a fake fetch and checks where its values come from: an activated
 * answer, the record a former run stored, or the defaults. Each start loads the module afresh, so
 * its own state is gone while the storage stays. A fake answer has to be set before the fetch that
 * should get it.
 */
import { keyValueStorage } from '../keyValueStorage';
import type { RemoteConfigService } from './index';

const defaults = { questionnaire: 'disabled', limit: '30' };

function serverAnswers(status: number, values: unknown) {
  const server = jest.fn(async () => ({ ok: status < 300, status, json: async () => values }));
  globalThis.fetch = server as unknown as typeof fetch;
  return server;
}

/** A fresh start of the app over what the last run stored. */
async function start(minimumFetchInterval = 0): Promise<RemoteConfigService> {
  // Filled synchronously, since isolateModules runs its callback at once.
  let script: { remoteConfigService: RemoteConfigService } | undefined;
  jest.isolateModules(() => {
    script = require('./index');
  });
  if (!script) throw new Error('The service did not load');
  await script.remoteConfigService.setMinimumFetchInterval(minimumFetchInterval);
  await script.remoteConfigService.setDefaults(defaults);
  return script.remoteConfigService;
}

test('values are activated once, outlive the run and spare the server within the interval', async () => {
  const server = serverAnswers(200, { questionnaire: 'enabled' });
  const first = await start();
  expect(first.text('questionnaire')).toBe('disabled');
  await expect(first.fetchAndActivate()).resolves.toBe(true);
  await expect(first.fetchAndActivate()).resolves.toBe(false);
  // With an interval of 0 both calls reach the server; the second brings the same values, so it
  // activates nothing and gives false.
  expect(server).toHaveBeenCalledTimes(2);

  // The interval of 30,000 since the last fetch has not passed, so the count stays at 2.
  const second = await start(30_000);
  await expect(second.fetchAndActivate()).resolves.toBe(false);
  expect(server).toHaveBeenCalledTimes(2);
  // One value from the stored answer, one from the defaults, and an empty text for a name that
  // neither knows. `text` is passed on bare, so it must work without its `this`.
  expect(['questionnaire', 'limit', 'unknown'].map(second.text)).toEqual(['enabled', '30', '']);
});

test.each([
  [500, { questionnaire: 'enabled' }],
  [200, ['enabled']],
  [200, null],
])('status %i with %j fails and leaves the active values alone', async (status, values) => {
  serverAnswers(200, { questionnaire: 'old' });
  await (await start()).fetchAndActivate();
  serverAnswers(status, values);
  // This start finds 'old' in the storage, which the failing fetch must not replace.
  const service = await start();
  await expect(service.fetchAndActivate()).rejects.toThrow('No remote configuration');
  expect(service.text('questionnaire')).toBe('old');
});

test.each(['{"active":', '{}'])('a stored record like %s counts as none', async (record) => {
  jest.spyOn(console, 'warn').mockImplementation();
  await keyValueStorage.write('remoteConfig', record);
  expect((await start()).text('limit')).toBe('30');
});
