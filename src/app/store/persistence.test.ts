/*
 * These tests play several runs of the app in one process. Each run loads the store modules afresh
 * and waits for the restore, so only what was written to the two storages can pass from one run to
 * the next. Some tests let a first run write its state, others put a record in place by hand, and
 * then the state after a restart is compared.
 */
import { keyValueStorage } from '@/platform/keyValueStorage';
import { protectedStorage } from '@/platform/protectedStorage';

type StoreModule = typeof import('./store') & typeof import('./persistSlice');

/** A fresh start of the app's script over the storage as it is. */
async function start(): Promise<StoreModule> {
  let started: StoreModule | undefined;
  // Both modules are required in one isolated registry, so the actions and the store of a run
  // belong together and share nothing with the previous run.
  jest.isolateModules(() => {
    started = { ...require('./store'), ...require('./persistSlice') };
  });
  if (!started) throw new Error('The store did not load');
  // The persistor follows changes only once the restore is over; an action dispatched earlier
  // would not be written by itself.
  await started.persistor.restoring;
  return started;
}

/**
 * Writes start on dispatch and nobody hands out their promise, so a test has to give them a moment
 * before it reads the storage.
 */
const written = () => new Promise((resolve) => setTimeout(resolve, 5));

const credentials = {
  login: 'anna',
  access_token: 'portal-access',
  refresh_token: 'portal-refresh',
  token_type: 'bearer',
  md5Hash: 'AB',
  SessionID: '7',
};

test('a restart finds the persisted slices as they were left, and nothing else', async () => {
  const first = await start();
  first.store.dispatch(first.setPhoneNumberAction('9991234567'));
  first.store.dispatch(first.signInQivAction(credentials));
  first.store.dispatch({ type: 'user/setCanPromocode', payload: true });
  await written();

  const plainRecord = await keyValueStorage.read('root');
  expect(plainRecord).toContain('9991234567');
  // Both tokens begin with this text, so one check shows that the credentials were left out of the
  // plain record.
  expect(plainRecord).not.toContain('portal-');

  const { store } = await start();
  expect(store.getState().persist.phoneNumber).toBe('9991234567');
  expect(store.getState().persist.qivCredentials).toEqual(credentials);
  // The first run set this to true, but the user slice is not persisted and begins again from its
  // initial state.
  expect(store.getState().user.canPromocode).toBe(false);
});

test('a record from before a field existed lacks the field after the restart', async () => {
  await keyValueStorage.write('root', JSON.stringify({ persist: { isRegistered: true } }));
  const { store } = await start();
  expect(store.getState().persist.isRegistered).toBe(true);
  // The stored slice replaces the initial one whole, so no default fills the gap.
  expect(store.getState().persist.isQivLogoutNeeded).toBeUndefined();
});

test('a record that cannot be read starts the app as new', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await keyValueStorage.write('root', '{"persist":{');
  await protectedStorage.write('qivCredentials', 'not JSON');
  const { store } = await start();
  expect(store.getState().persist.isRegistered).toBe(false);
  expect(store.getState().persist.qivCredentials.login).toBe('');
});

test.each([
  '{"persist":{}}',
  '{"persist":[],"dealerApp":7}',
  '{"persist":{"persistSession":null,"configType":9,"userRole":{}},"dealerApp":{"counters":null}}',
])('the record %s starts the app like a new one', async (record) => {
  // A record without slices gives the state of a new app to compare with.
  await keyValueStorage.write('root', '{}');
  const { persist, dealerApp } = (await start()).store.getState();
  await keyValueStorage.write('root', record);
  const restored = (await start()).store.getState();
  // A restored slice may lack this field, as the test above shows, so it is set by hand to the
  // initial value before comparing.
  expect({ ...restored.persist, isQivLogoutNeeded: true }).toEqual(persist);
  expect(restored.dealerApp).toEqual(dealerApp);
});
