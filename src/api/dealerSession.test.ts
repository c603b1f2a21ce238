/*
 * Checks when a stored dealer session goes on, is renewed or is closed, against a played back end
 * and a stopped clock. Each case writes the token and its claims to the protected store, runs the
 * check, then looks at the store, the requests and the loader.
 */
import { store } from '@/app/store/store';
import { holdLoader } from '@/app/store/underLoader';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { tokenOf } from '@/testing/token';
import { checkDealerToken } from './dealerSession';
import { getValue, setValue } from './protectedStore';
import { rememberSession } from './rememberSession';

const now = Math.floor(Date.now() / 1000);
const claims = { userId: 7, exp: now + 600 };
const newToken = tokenOf(claims);

// With the clock stopped, the limits can be tested to the second: an exp equal to now has expired,
// while a logoutTime equal to now is not yet over.
beforeEach(() => jest.spyOn(Date, 'now').mockReturnValue(now * 1000));
afterEach(() => jest.restoreAllMocks());

test.each([
  { state: 'without limits', stored: {}, goesOn: true },
  { state: 'in its last second', stored: { logoutTime: now, exp: now + 1 }, goesOn: true },
  {
    state: 'renewed',
    stored: { exp: now },
    answer: { body: { token: newToken } },
    goesOn: true,
    token: newToken,
  },
  { state: 'left with its token', stored: { exp: now }, answer: { body: {} }, goesOn: true },
  {
    state: 'that cannot be renewed',
    stored: { exp: now },
    answer: 'no answer' as const,
    goesOn: false,
  },
  {
    state: 'past its end',
    stored: { logoutTime: now - 1, exp: now },
    goesOn: false,
    token: undefined,
  },
])('a dealer session $state goes on: $goesOn', async (session) => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  const sent = playBackEnd(() => session.answer ?? {});
  await setValue('token', 'T');
  await setValue('dealerUserTokenData', session.stored);
  const isSameSession = await rememberSession();
  expect(await checkDealerToken()).toBe(session.goesOn);
  // What was asked for before a renewal still counts after it.
  if (session.goesOn) expect(await isSameSession()).toBe(true);
  // A case that names a token expects that value, even undefined, which means it was cleared; the
  // others must keep "T".
  expect(await getValue('token', asItCame)).toBe('token' in session ? session.token : 'T');
  if (session.token) expect(await getValue('dealerUserTokenData', asItCame)).toEqual(claims);
  // Only cases with an answer may send a request, and just one. A session past its end is closed
  // without trying a renewal.
  expect(sent.map(({ body }) => body)).toEqual(session.answer ? [{ token: 'T' }] : []);
  expect(store.getState().app.isLoading).toBe(false);
});

test('a renewal leaves the loader of a step that is on its way', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  playBackEnd(() => ({ body: { token: newToken } }));
  await setValue('token', 'T');
  await setValue('dealerUserTokenData', { exp: now });
  // Held from outside the check, so the renewal's own loader must not switch it off when it ends.
  const letGo = holdLoader();
  expect(await checkDealerToken()).toBe(true);
  expect(store.getState().app.isLoading).toBe(true);
  letGo();
});
