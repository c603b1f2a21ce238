/*
 * Sends calls through the request functions to a played back end and checks what went out, how the
 * promise settled and which error text the store then holds. The store and the stored token
 * outlive a single test, so both are set anew before each one. Tests of slow calls switch to fake
 * timers before they call, because the time limit starts running with the call.
 */
import * as navigation from '@/app/navigation/navigationService';
import { getConfig } from '@/app/store/activeConfig';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { registeredAction, setPhoneNumberAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { securedLong } from './groups/calls';
import { dealerQuiet } from './groups/dealerCalls';
import { setValue } from './protectedStore';
import { fetchFile, fetchNoAuth, fetchWithAuth, fetchWithAuthStatus } from './request';
import {
  appendParamsToUrl,
  ERROR_OCCURED,
  SOMETHING_WENT_WRONG,
  TIMEOUT_ERROR,
} from './requestParts';

const banner = () => store.getState().app.errorMessage;
/**
 * Settles either way into a record, so a refusal does not end the test and the banner can still be
 * read after it.
 */
const outcome = (call: Promise<unknown>) =>
  call.then(
    (value) => ({ value }),
    (failure) => ({ failure }),
  );

/**
 * The sixth argument turns the error text off; the `undefined` before it leaves the call without
 * headers of its own.
 */
const quietly = (path: string) => fetchWithAuth(path, 'POST', undefined, true, undefined, false);

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
  await setValue('token', 'seller-token');
});
// A fake clock left in place would stand still in the next test, and a timer there would never
// fire.
afterEach(() => jest.useRealTimers());

// A slash within a text becomes `%2F` and so stays inside one path segment. A record whose only
// value is `undefined` yields no pair, and then no question mark is added either.
test.each([
  [{ a: 1, b: [2, 3] }, '/orders?a=1&b=2&b=3'],
  [12, '/orders/12'],
  ['Улица & дом/5', '/orders/%D0%A3%D0%BB%D0%B8%D1%86%D0%B0%20%26%20%D0%B4%D0%BE%D0%BC%2F5'],
  [{ query: 'a&b=c' }, '/orders?query=a%26b%3Dc'],
  [{ id: undefined }, '/orders'],
])('the parameters %j give the address %s', (parameters, address) => {
  expect(appendParamsToUrl('/orders', parameters)).toBe(address);
});

test('the log names a call without its query, where an SMS code may stand', async () => {
  const logged = jest.spyOn(console, 'info');
  playBackEnd(() => ({}));
  await fetchWithAuth('/check?code=12345');
  // `call` logs what stands before the first question mark; the address that is sent keeps its
  // query.
  expect(logged).toHaveBeenCalledWith('Call request with url [/check]');
});

test('a call carries the global headers, the token and its body', async () => {
  const sent = playBackEnd(() => ({}));
  // The call's own headers lie over the global ones, so `text/plain` wins. The bearer header is
  // assigned after both and replaces `mine`.
  await fetchWithAuth('/sale', 'POST', { icc: '1' }, true, {
    'Content-Type': 'text/plain',
    Authorization: 'mine',
  });
  await fetchNoAuth('/enter', 'POST', 9991234567);
  // `null` counts as no body; otherwise the text `null` would be sent.
  await fetchWithAuth('/empty', 'POST', null);
  // A GET adds its body to the address only if that is truthy, so 0 leaves `/list` and not
  // `/list/0`.
  await fetchWithAuth('/list', 'GET', 0);
  expect(sent).toMatchObject([
    {
      body: { icc: '1' },
      headers: {
        'Content-Type': 'text/plain',
        Authorization: 'Bearer seller-token',
        Version: getConfig().appVersion,
        deviceId: expect.any(String),
      },
    },
    { body: 9991234567 },
    { path: '/empty' },
    { path: '/list' },
  ]);
  expect(sent[1]?.headers).not.toHaveProperty('Authorization');
  expect(sent[2]).not.toHaveProperty('body');
});

const refusal = { message: 'Нет', resultInfo: 'Совсем нет' };

// `text` is the banner after an ordinary call, `quietText` the one after a quiet call. The same
// `<html>` fails with nothing under a success status, where `readAnswer` throws, but with `false`
// under 500, where it reads as a body that is not JSON. Texts that are blank or no text at all
// give way to the general words.
test.each([
  { answer: { body: { ok: true } }, result: { value: { ok: true } } },
  { answer: { text: '' }, result: { value: false } },
  {
    answer: { text: 'Done', headers: { 'Content-Type': 'text/html' } },
    result: { value: false },
  },
  { answer: { text: '<!DOCTYPE html>' }, result: { failure: undefined }, text: ERROR_OCCURED },
  { answer: { text: '\n<html>' }, result: { failure: undefined }, text: ERROR_OCCURED },
  { answer: { status: 500, body: refusal }, result: { failure: refusal }, text: 'Нет' },
  {
    answer: { status: 400, body: { resultInfo: 'Совсем нет' } },
    result: { failure: { resultInfo: 'Совсем нет' } },
    text: 'Совсем нет',
  },
  {
    answer: { status: 500, body: { message: { errorMessage: {} }, resultInfo: ' ' } },
    result: { failure: { message: { errorMessage: {} }, resultInfo: ' ' } },
    text: SOMETHING_WENT_WRONG,
  },
  {
    answer: { status: 500, text: '<html>' },
    result: { failure: false },
    text: SOMETHING_WENT_WRONG,
  },
  { answer: { status: 500, text: 'null' }, result: { failure: undefined }, text: ERROR_OCCURED },
  { answer: 'no answer' as const, result: { failure: undefined }, text: ERROR_OCCURED },
  {
    answer: { status: 504 },
    result: { failure: TIMEOUT_ERROR },
    text: TIMEOUT_ERROR,
    quietText: TIMEOUT_ERROR,
  },
])('the answer $answer ends as $result', async ({ answer, result, text, quietText }) => {
  playBackEnd(() => answer);
  // The quiet call has to go first, since a banner from the ordinary one would still stand in the
  // store. A 504 is told even here: `send` does not look at `showErrorMessage` for it.
  expect(await outcome(quietly('/call'))).toEqual(result);
  expect(banner()).toBe(quietText);
  expect(await outcome(fetchWithAuth('/call', 'POST'))).toEqual(result);
  expect(banner()).toBe(text);
});

test('with the status, results and failures come as pairs', async () => {
  // The path names the status to play, so `/409` is answered with 409.
  playBackEnd(({ path }) => ({ status: Number(path.slice(1)), body: { message: 'Ответ' } }));
  const data = { message: 'Ответ' };
  expect(await outcome(fetchWithAuthStatus('/201'))).toEqual({ value: { data, status: 201 } });
  expect(await outcome(fetchWithAuthStatus('/409'))).toEqual({ failure: { data, status: 409 } });
  // On a 504 the time-out text takes the place of the body that came.
  expect(await outcome(fetchWithAuthStatus('/504'))).toEqual({
    failure: { data: TIMEOUT_ERROR, status: 504 },
  });
});

test('a version that is no longer served is led to the update', async () => {
  const push = jest.spyOn(navigation, 'push').mockImplementation();
  playBackEnd(() => ({ status: 426 }));
  // The 426 branch throws before any error text is chosen, which is why the banner stays empty.
  await outcome(fetchWithAuth('/call'));
  expect(push).toHaveBeenCalledWith('UpdateRequired');
  expect(banner()).toBeUndefined();
});

// `withinTimeOf` notes before sending whether a message is on display, and if so leaves the
// time-out unsaid. `send` adds no `ERROR_OCCURED` of its own once the signal is aborted.
test.each([
  { name: 'is told once', isQuiet: false, earlier: undefined, shown: TIMEOUT_ERROR },
  { name: 'is not told on a quiet call', isQuiet: true, earlier: undefined, shown: undefined },
  { name: 'does not push another text aside', isQuiet: false, earlier: 'Первый', shown: 'Первый' },
])('no answer within 30 seconds $name', async ({ isQuiet, earlier, shown }) => {
  jest.useFakeTimers();
  if (earlier) store.dispatch(showErrorMessageAction(earlier));
  playBackEnd(() => new Promise(() => undefined));
  const call = outcome(isQuiet ? quietly('/slow') : fetchWithAuth('/slow'));
  await jest.advanceTimersByTimeAsync(29999);
  expect(banner()).toBe(earlier);
  await jest.advanceTimersByTimeAsync(1);
  expect(await call).toEqual({ failure: undefined });
  expect(banner()).toBe(shown);
});

test('a call to the gateway is waited for, but only a minute under the global loader', async () => {
  jest.useFakeTimers();
  playBackEnd(() => new Promise(() => undefined));
  const ended = jest.fn();
  const slowCall = (name: string) => dealerQuiet.get(asItCame, '/slow').catch(() => ended(name));
  // This call must begin before the loader does: `timeLimitOf` looks at `isLoading` once, at the
  // start. It gets no limit, while the next one gets `LONGEST_WAIT`, 2 × 30 000 milliseconds.
  slowCall('in the background');
  underLoader(() => slowCall('under the loader'));
  await jest.advanceTimersByTimeAsync(59999);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(ended.mock.calls).toEqual([['under the loader']]);
  expect(store.getState().app.isLoading).toBe(false);
});

test('an order is given up only after five minutes with the app in front', async () => {
  jest.useFakeTimers();
  const sent = playBackEnd(() => new Promise(() => undefined));
  const ended = jest.fn();
  underLoader(() => securedLong.post(asItCame, '/order', {}).catch(ended));
  // Time in front before a stay in the background is not carried over. After these 200 seconds and
  // 660 in the background, the order still has its full 300 000 milliseconds from the return, not
  // the remaining 100 000.
  await jest.advanceTimersByTimeAsync(200_000);
  phone('lifecycle').moveTo('background');
  await jest.advanceTimersByTimeAsync(660_000);
  phone('lifecycle').moveTo('active');
  await jest.advanceTimersByTimeAsync(299_999);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended.mock.calls).toEqual([[undefined]]);
  expect(store.getState().app.isLoading).toBe(false);
  // Giving up does not send the order a second time.
  expect(sent).toHaveLength(1);
});

test('a sign-in on another device ends the session, then says why', async () => {
  store.dispatch(registeredAction());
  store.dispatch(setPhoneNumberAction('9991234567'));
  // The title has to equal an entry of `FORCED_SIGN_OUT` exactly; with another title a 401 would
  // go on to the token refresh.
  const body = {
    resultTitle: 'Вход с другого устройства',
    resultInfo: 'Ты вошел на другом телефоне',
  };
  const sent = playBackEnd(() => ({ status: 401, body }));
  expect(await outcome(quietly('/call'))).toEqual({ failure: body });
  expect(store.getState().persist).toMatchObject({ isRegistered: false, phoneNumber: '' });
  // The reason is shown although the call was quiet, and only after the user data is cleared.
  expect(banner()).toBe(body.resultInfo);
  // A single request shows that no refresh was tried for a session ended from the other side.
  expect(sent).toHaveLength(1);
});

test('an upload hands back what the store says, whatever the status', async () => {
  const upload = () => fetchFile('http://localhost/seller/prod/file', 'POST', {}, 'photo', true);
  // `fetchFile` refuses a 504 and whatever is not JSON, so this 400 comes back as a value.
  playBackEnd(() => ({ status: 400, body: { resultType: 'ERROR' } }));
  expect(await outcome(upload())).toEqual({ value: { resultType: 'ERROR' } });
  playBackEnd(() => ({ text: '<html>' }));
  expect(await outcome(upload())).toEqual({ failure: undefined });
  expect(banner()).toBe(ERROR_OCCURED);
});
