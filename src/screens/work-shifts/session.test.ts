/*
 * Checks how the sign-in for shifts and the seller's own session behave when tokens expire,
 * answers come late or calls fail. Each test scripts the server with playBackEnd, runs real client
 * code against the shared store and protected storage, and moves fake time forward to decide which
 * answer comes first. The results are read from the store, the stored tokens and the list of sent
 * requests. The setup signs in to both sessions anew, because store and storage outlive a single
 * test.
 */
import { wfmWorkShiftsApi } from '@/api/groups/wfmWorkShiftsApi';
import { getText, setValue } from '@/api/protectedStore';
import { fetchWithAuth } from '@/api/request';
import { ERROR_OCCURED, SOMETHING_WENT_WRONG, TIMEOUT_ERROR } from '@/api/requestParts';
import { clearUserData, wfmUserLogout } from '@/api/sessionClearing';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { registeredAction, setPhoneNumberAction, signInWFMAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { playBackEnd, type SentRequest } from '@/testing/backEnd';
import { tokenOf } from '@/testing/token';
import { fetchWorkShifts } from './shiftSteps';
import { loginToWfm } from './sign-in/loginToWfm';

/**
 * Both tokens name the same person and differ in the issue number, so a renewal gives a different
 * text for the same account.
 */
const OLD = tokenOf({ sub: 'seller', issue: 1 });
const NEW = tokenOf({ sub: 'seller', issue: 2 });
const granted = (access_token: string) => ({ body: { access_token, refresh_token: 'second' } });
const isGrant = ({ path }: SentRequest) => path === '/connect/token';
/**
 * The old token gets a 401, which is what sets off a renewal.
 */
const onlyWithNew = ({ headers }: SentRequest) => ({
  status: headers.Authorization === `Bearer ${NEW}` ? 200 : 401,
});
const state = () => store.getState();
const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);
const after = <Answer>(time: number, answer: Answer) =>
  new Promise<Answer>((resolve) => setTimeout(resolve, time, answer));
const confirm = () =>
  wfmWorkShiftsApi.sendEmployeeCoordinates({
    sessionId: 's',
    employeeCoordinateLatitude: 1,
    employeeCoordinateLongitude: 2,
  });

beforeEach(async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // Logging out comes first, since it would otherwise undo the sign-in and the tokens set below.
  await wfmUserLogout();
  store.dispatch(hideErrorMessageAction());
  store.dispatch(registeredAction());
  store.dispatch(setPhoneNumberAction(''));
  store.dispatch(signInWFMAction());
  await setValue('token', OLD);
  // The two sessions start with the same access token, the case in which one renewal has to serve
  // both.
  await setValue('wfmAccessToken', OLD);
  await setValue('wfmRefreshToken', 'first');
});
afterEach(() => jest.useRealTimers());

test('the seller’s calls and those for shifts spend one refresh token once', async () => {
  // The grant takes 500 ms, so the three calls are all waiting while the one renewal is under way.
  const sent = playBackEnd((call) =>
    isGrant(call) ? after(500, granted(NEW)) : onlyWithNew(call),
  );
  const calls = Promise.all([confirm(), fetchWithAuth('/a'), confirm()]);
  await pass(500);
  await calls;
  expect(sent.filter(isGrant)).toHaveLength(1);
  expect([await getText('token'), await getText('wfmRefreshToken')]).toEqual([NEW, 'second']);
});

test('a colleague’s account for shifts never becomes the session of a single sign-on', async () => {
  // The renewed token names 'other' while the stored one names 'seller', so it must not be taken
  // over and the seller's session ends.
  playBackEnd((call) => (isGrant(call) ? granted(tokenOf({ sub: 'other' })) : { status: 401 }));
  await expect(fetchWithAuth('/a')).rejects.toBeDefined();
  expect(state().persist.isRegistered).toBe(false);
});

test.each([
  ['shifts', () => ({ body: { current: {} } })],
  ['tokens', (call: SentRequest) => (isGrant(call) ? granted(NEW) : { status: 401 })],
])('%s that come after a sign-out are dropped', async (what, answerTo) => {
  // The slow answer comes at about 500 ms and the sign-out at 100 ms, so it falls in between. For
  // 'tokens' the 401 comes at once and the grant is the slow part.
  playBackEnd((call) => after(what === 'shifts' || isGrant(call) ? 500 : 0, answerTo(call)));
  fetchWorkShifts({ isRefresh: true });
  await pass(100);
  await clearUserData();
  await pass(1000);
  expect(state().wfm).toMatchObject({ workShifts: null, isWorkShiftsLoading: false });
  expect(await getText('wfmAccessToken')).toBeUndefined();
});

test('of two loads the later counts, though it is answered first', async () => {
  let workShiftId = 0;
  // The delay is chosen before the counter goes up: the first request gets 500 ms and id 1, the
  // second 100 ms and id 2. Id 1 therefore arrives last and has to be ignored.
  playBackEnd(() =>
    after(workShiftId ? 100 : 500, { body: { next: { workShiftId: ++workShiftId } } }),
  );
  fetchWorkShifts({ isRefresh: false });
  fetchWorkShifts({ isRefresh: true });
  await pass(1000);
  expect(state().wfm.workShifts?.next?.workShiftId).toBe(2);
});

test.each([
  ['an empty success', { text: '' }, SOMETHING_WENT_WRONG],
  ['a refusal', { status: 504, body: { message: 'of the body' } }, SOMETHING_WENT_WRONG],
  ['silence', new Promise<never>(() => undefined), TIMEOUT_ERROR],
  ['a cut connection', 'no answer' as const, ERROR_OCCURED],
  ['a second 401', { status: 401 }, undefined],
])('%s fails the call', async (_case, answer, banner) => {
  const sent = playBackEnd((call) => (isGrant(call) ? granted(NEW) : answer));
  // Settling is attached before time moves, so a rejection on the way is not left unhandled.
  const outcome = Promise.allSettled([confirm()]);
  // Long enough for the client's own timeout to end the call that gets no answer.
  await pass(40_000);
  expect(await outcome).toMatchObject([{ status: 'rejected' }]);
  expect(state().app.errorMessage).toBe(banner);
  // A failure with a banner is not retried. The second 401 takes three requests: the call, the
  // grant and the repeated call.
  expect(sent).toHaveLength(banner ? 1 : 3);
});

test('only a refusal ends the sign-in for shifts, not a renewal that gets no answer', async () => {
  // A cut connection, a gateway error and a success that carries a page instead of tokens: none of
  // them says that the refresh token is invalid.
  const unanswered = ['no answer' as const, { status: 502, text: '<html>' }, { text: '<html>' }];
  for (const renewal of unanswered) {
    playBackEnd((call) => (isGrant(call) ? renewal : { status: 401 }));
    await expect(confirm()).rejects.toBeDefined();
    expect(state().app.errorMessage).toBe(ERROR_OCCURED);
    expect(state().persist.isWfmAuthenticated).toBe(true);
    // The refresh token has to survive, so that a later call can try the renewal again.
    expect(await getText('wfmRefreshToken')).toBe('first');
  }
  const refusal = { status: 400, body: { error: 'invalid_grant' } };
  playBackEnd((call) => (isGrant(call) ? refusal : { status: 401 }));
  await expect(confirm()).rejects.toBeDefined();
  expect(state().persist.isWfmAuthenticated).toBe(false);
});

test.each([
  ['401', { status: 401 }],
  ['with what is no token', granted('none')],
])('a sign-in answered %s has failed, and leaves no secret in the log', async (_case, answer) => {
  // Undoes the sign-in of the setup; otherwise the checks below would meet its flag and token.
  await wfmUserLogout();
  const warn = jest.spyOn(console, 'warn');
  const sent = playBackEnd(() => answer);
  await loginToWfm('a@salon.example', 'Secret-1');
  // A 401 to the sign-in itself must not start a renewal or a second try.
  expect(sent).toHaveLength(1);
  expect(state().app).toMatchObject({
    errorMessage: 'Произошла ошибка при авторизации',
    isLoading: false,
  });
  expect(state().persist.isWfmAuthenticated).toBe(false);
  expect(await getText('wfmAccessToken')).toBeUndefined();
  expect(JSON.stringify(warn.mock.calls)).not.toContain('Secret-1');
});
