/*
 * Checks that long numbers are masked in whatever kind of detail is logged.
 */
import { log } from './index';

test.each([
  ['a path', '/auth/enter/79580000001/42', '/auth/enter/***/42'],
  ['a text', 'Номер +7 (958) 000-00-01 занят', 'Номер +*** занят'],
  ['an error', new Error('No route to /sim/89701580000000000013'), 'Error: No route to /sim/***'],
  ['an answer', { status: 422, msisdn: 79580000001 }, '{"status":422,"msisdn":***}'],
])('the log shows no client’s number that stands in %s', (_, detail, shown) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  log.warn('Failed', detail, undefined);
  // Only a part is compared, since an error may bring its stack along. A missing detail becomes
  // the word "undefined".
  expect(warn).toHaveBeenCalledWith('Failed', expect.stringContaining(shown), 'undefined');
});
