/*
 * Checks plain and encrypted values over the same storage: that they come back unchanged, what is
 * reported after a fault, and how the cipher key is created, shared and lost. Faults are made by
 * rejecting a single storage call. This relies on the order inside the store, where an encrypted
 * value's key is read before the value itself.
 */
import * as analytics from '@/app/analytics/analytics';
import { protectedStorage } from '@/platform/protectedStorage';
import { asItCame } from '@/platform/shapes';
import {
  deleteValue,
  getEncrWithKuznechikValue,
  getValue,
  setEncrWithKuznechikValue,
  setValue,
} from './protectedStore';

const trackEvent = jest.spyOn(analytics, 'trackEvent').mockImplementation();
const warn = jest.spyOn(console, 'warn').mockImplementation();

beforeEach(async () => {
  // The cipher key goes too, so each test that encrypts starts by creating a new one.
  for (const key of ['kuznechikKey', 'sellSimClientData', 'token']) {
    await protectedStorage.remove(key);
  }
  // This forgets the recorded calls but keeps the mock implementations, so analytics and the
  // console stay silent.
  jest.clearAllMocks();
});

/**
 * Just the next call of the operation fails; later ones reach the storage again.
 */
const failing = (operation: 'read' | 'write' | 'remove') =>
  jest.spyOn(protectedStorage, operation).mockRejectedValueOnce(new Error('no space'));

const record = { clientIdentityCard: { surname: 'Щербакова' } };

test('plain values come back as they were, without a word to analytics', async () => {
  await setValue('token', 'a.b.c');
  expect(await getValue('token', asItCame)).toBe('a.b.c');
  // Values are stored as JSON, so the number 3 comes back as a number and not as the text "3".
  await setValue('token', 3);
  expect(await getValue('token', asItCame)).toBe(3);
  expect(await deleteValue('token')).toBe(true);
  expect(await getValue('token', asItCame)).toBeUndefined();
  expect(trackEvent).not.toHaveBeenCalled();
});

// Each row gives the event, the storage operation that fails, the call that meets the fault, and
// what it answers instead of throwing.
test.each([
  ['Sensitive_info_set_item', 'write', () => setValue('token', 1), undefined],
  ['Sensitive_info_get_item', 'read', () => getValue('token', asItCame), undefined],
  ['Sensitive_info_delete_item', 'remove', () => deleteValue('token'), false],
] as const)('%s: a fault is reported and not thrown', async (event, operation, run, result) => {
  failing(operation);
  expect(await run()).toBe(result);
  // Comparing the whole list of calls also proves that the fault is reported once.
  expect(trackEvent.mock.calls).toEqual([
    [event, 'token', 'Error: no space', undefined, undefined, undefined, 'Errors'],
  ]);
});

test('a stored secret that cannot be parsed is quoted nowhere', async () => {
  // Written past setValue, the text is not JSON, so JSON.parse throws a SyntaxError whose message
  // may quote it. The report takes just the name of such an error.
  await protectedStorage.write('token', 'raw-secret');
  expect(await getValue('token', asItCame)).toBeUndefined();
  expect(trackEvent).toHaveBeenCalledTimes(1);
  expect(JSON.stringify([trackEvent.mock.calls, warn.mock.calls])).not.toContain('raw');
});

test('encrypted values asked for at the same time share one new key', async () => {
  // All three ask before a key exists. If each created its own, the last one stored would leave
  // values encrypted with the others unreadable.
  await Promise.all([
    getEncrWithKuznechikValue('sellSimClientData', asItCame),
    setEncrWithKuznechikValue('sellSimClientData', record),
    setEncrWithKuznechikValue('token', 'other'),
  ]);
  expect(await protectedStorage.read('sellSimClientData')).not.toContain('surname');
  expect(await getEncrWithKuznechikValue('sellSimClientData', asItCame)).toEqual(record);
  expect(await getEncrWithKuznechikValue('token', asItCame)).toBe('other');
});

test('while the key cannot be read nothing is overwritten, and the sale is there afterwards', async () => {
  await setEncrWithKuznechikValue('sellSimClientData', record);
  // The read that fails is that of the key, so getEncrWithKuznechikValue gives up before it
  // touches the value.
  failing('read');
  expect(await getEncrWithKuznechikValue('sellSimClientData', asItCame)).toBeUndefined();
  failing('read');
  // Without a key nothing is written, so 'newer' is dropped and the earlier record survives. A new
  // key made here would have lost that record for good.
  await setEncrWithKuznechikValue('sellSimClientData', 'newer');
  expect(await getEncrWithKuznechikValue('sellSimClientData', asItCame)).toEqual(record);
});

test('a sale whose key is lost reads as none, and the next one is kept', async () => {
  await setEncrWithKuznechikValue('sellSimClientData', record);
  // A missing key is unlike one that can't be read: the next call creates another, with which the
  // old record doesn't decrypt. The record saved after that uses the new key and can be read.
  await protectedStorage.remove('kuznechikKey');
  expect(await getEncrWithKuznechikValue('sellSimClientData', asItCame)).toBeUndefined();
  await setEncrWithKuznechikValue('sellSimClientData', record);
  expect(await getEncrWithKuznechikValue('sellSimClientData', asItCame)).toEqual(record);
});
