/*
 * Tests the session set-up, the registration check, the reading of letter links and the texts for
 * refused passwords. The session cases run against the app's store, a played back end and the
 * shared cookie jar; as that state outlives a case, each of them stores its own account first.
 */
import { emptyPortalAccount } from '@/api/portalAccount';
import { noQivCredentials, signInQivAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { cookieJar } from '@/platform/shared/cookieJar';
import { playBackEnd } from '@/testing/backEnd';
import { setUpPortalSession } from './home/portalSession';
import { passwordRefusalText, requestOfLink } from './password/newPassword';
import { checkRegistration } from './registration/application';

const wanted = () => true;
const account = () => store.getState().persist.qivCredentials;
const cookies = () => cookieJar.cookies.map(({ name, value }) => `${name}=${value}`);
const storeAccount = (SessionID: string) =>
  store.dispatch(
    signInQivAction({ ...noQivCredentials, access_token: 'a0', refresh_token: 'r0', SessionID }),
  );

/** Takes each refresh token once. */
function playPortal(beforeAnswer = () => {}) {
  // Counts the renewals and so also names the one token the next request must carry; any other
  // gets an error.
  let renewals = 0;
  return playBackEnd(({ path }) => {
    if (!path.endsWith(`refresh_token=R${renewals}`)) return { body: { error: 1 } };
    renewals += 1;
    // Runs after the token is accepted but before the answer arrives, so a case can change the
    // account in between.
    beforeAnswer();
    return {
      body: { access_token: `a${renewals}`, refresh_token: `r${renewals}` },
      headers: { 'x-set-cookie': `SessionID=s${renewals}; Path=/` },
    };
  });
}

test('a connection that flickers renews twice in a row, never twice with one token', async () => {
  storeAccount('s0');
  const sent = playPortal();
  // Wanted only until a request has gone out: the first set-up renews, keeps the new tokens and
  // stops before its cookies. The second then renews with those tokens, hence s2 and a2.
  const first = setUpPortalSession(false, () => sent.length === 0);
  const second = setUpPortalSession(false, wanted);
  expect([await first, await second]).toEqual(['not wanted', 'ready']);
  expect(cookies()).toEqual(['SessionID=s2', 'access_token=a2']);
});

test('the last account’s session does not go with one that has none', async () => {
  storeAccount('s0');
  await setUpPortalSession(true, wanted);
  storeAccount('');
  await setUpPortalSession(true, wanted);
  expect(cookies()).toEqual(['access_token=a0']);
});

test('a late renewal does not bring an emptied account back', async () => {
  storeAccount('s0');
  // The account is emptied while the renewal is under way, so the stored refresh token no longer
  // matches the one sent and the answer is discarded.
  playPortal(emptyPortalAccount);
  await setUpPortalSession(false, wanted);
  expect(account()).toEqual(noQivCredentials);
  expect(cookies()).toEqual([]);
});

const form = { birthDate: '05032008', sex: 'w', email: 'a@salon.example', education: 5 } as const;
const noon = new Date(2026, 2, 5, 12);

// Months count from 0, so noon is on 5 March 2026: 05032008 turns 18 that day, 06032008 a day
// later. 31 February does not exist, and 050319 is too short.
test.each([
  ['05032008', true],
  ['06032008', false],
  ['31022000', false],
  ['050319', false],
  ['05030019', false],
  ['', false],
])('born on "%s" may register: %s', (birthDate, mayRegister) => {
  const { request, faults } = checkRegistration({ ...form, birthDate }, {}, noon);
  expect([request !== undefined, faults.birthDate]).toEqual([mayRegister, !mayRegister]);
});

test.each([
  ['1042, 7', 1042],
  ['A12', null],
])('the outlet "%s" is sent as %s', (outletCode, sent) => {
  // The null also proves that a request was made; without one, the optional chaining would give
  // undefined and fail.
  expect(checkRegistration(form, { outletCode }, noon).request?.pos_id).toBe(sent);
});

test.each([
  ['https://qiv.example/x?a=1&b=/token?request_id=A&token=B%20', 'A', 'B%20'],
  ['https://qiv.example/token?request_id=A&token=B=C', 'A', 'B'],
  ['https://qiv.example/token?request_id=A', 'A', ''],
])('the link %s is read', (url, request_id, token) => {
  expect(requestOfLink(url)).toEqual({ request_id, token });
});

test('of a refused password only known reasons are told', () => {
  const codes = ['password_same_as_one_of_previous', 'other', 'password_length_less_than_10'];
  expect(passwordRefusalText(codes)).toMatch(/паролями\. Минимальная длина/);
  expect(passwordRefusalText('password_length_less_than_10')).toBe(
    'Пароль не отвечает требованиям',
  );
});
