/*
 * Checks what happens when a call gets a 401: the token is renewed once, the call repeated, and
 * the session ended only if the renewal is refused. The helper serving plays a back end that
 * accepts a single token, while each test decides how the renewal is answered. Sellers, dealers
 * and single sign-on each renew at their own address. Later tests let answers come late or not at
 * all, and let another seller sign in between, to show that no call acts on a session that isn't
 * its own.
 */
import { hideErrorMessageAction } from '@/app/store/appSlice';
import {
  registeredAction,
  setPhoneNumberAction,
  signInWFMAction,
  signOutWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { asItCame } from '@/platform/shapes';
import { playBackEnd, type SentRequest } from '@/testing/backEnd';
import { deleteValue, getValue, setValue } from './protectedStore';
import { rememberSession } from './rememberSession';
import { fetchWithAuth } from './request';
import { ERROR_OCCURED, TIMEOUT_ERROR } from './requestParts';

const REFRESH = '/auth/public/auth/token/refresh';
const DEALER_REFRESH = '/gw/public/auth/user/token/refresh';

const banner = () => store.getState().app.errorMessage;
const bearer = ({ headers }: SentRequest) => headers.Authorization?.replace('Bearer ', '');
/**
 * Finds the seller's and the dealer's renewals by their path; one at the identity server goes to
 * /connect/token and isn't counted.
 */
const refreshesIn = (sent: SentRequest[]) => sent.filter(({ path }) => path.includes('refresh'));

/** Serves calls only with the newest token; a refresh is answered by the test. */
const serving =
  (valid: string, refreshing: () => ReturnType<Parameters<typeof playBackEnd>[0]>) =>
  (request: SentRequest) => {
    // Comes before the check of the token, since a renewal is asked for when the old token no
    // longer serves and would otherwise get a 401 itself.
    if (request.path.includes('refresh') || request.path.includes('/connect/')) return refreshing();
    return bearer(request) === valid
      ? { body: { path: request.path } }
      : { status: 401, body: { resultTitle: 'Срок истек' } };
  };

/**
 * The seller back end wraps its result in data; the dealer gateway and the identity server answer
 * without that wrapping.
 */
const granted = (token: string) => ({ body: { data: { result: 'SUCCESS', token } } });

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(hideErrorMessageAction());
  // With no workforce-management session and a phone number set, renewals take the seller's way.
  // The single sign-on tests reverse both.
  store.dispatch(signOutWFMAction());
  store.dispatch(registeredAction());
  store.dispatch(setPhoneNumberAction('9991234567'));
  await setValue('token', 'old');
});
afterEach(() => jest.useRealTimers());

test('calls that fail together share one refresh and are each sent once more', async () => {
  const sent = playBackEnd(serving('new', () => granted('new')));
  const answers = await Promise.all(['/a', '/b', '/c'].map((path) => fetchWithAuth(path)));
  expect(answers).toEqual([{ path: '/a' }, { path: '/b' }, { path: '/c' }]);
  expect(refreshesIn(sent)).toMatchObject([{ path: REFRESH, body: { accessToken: 'old' } }]);
  // Three first tries with the old token, one renewal and three repeats with the new one.
  expect(sent.filter((request) => bearer(request) === 'new')).toHaveLength(3);
});

test('a 401 that comes after the refresh is repeated without another one', async () => {
  // A placeholder until the promise below is made. Its executor runs at once, so the real function
  // is in place before anything is sent.
  let releaseLate = (_: object) => undefined as undefined;
  const late = new Promise<object>((resolve) => {
    releaseLate = (answer) => resolve(answer) as undefined;
  });
  const serve = serving('new', () => granted('new'));
  // Holds back just the first try of /late; its repeat carries the new token and is served
  // normally.
  const sent = playBackEnd((request) =>
    request.path === '/late' && bearer(request) === 'old' ? late : serve(request),
  );
  const lateCall = fetchWithAuth('/late');
  // Renews the token while /late is still open. When the 401 for 'old' arrives afterwards, the
  // store already holds 'new', so a repeat is enough.
  await fetchWithAuth('/early');
  releaseLate({ status: 401 });
  expect(await lateCall).toEqual({ path: '/late' });
  expect(refreshesIn(sent)).toHaveLength(1);
});

test('a repeat that fails shows no text and starts no second refresh', async () => {
  // The renewal succeeds but the new token is refused too. A second renewal here could go round
  // without end.
  const sent = playBackEnd(({ path }) =>
    path === REFRESH ? granted('new') : { status: 401, body: { message: 'Нет' } },
  );
  await expect(fetchWithAuth('/a')).rejects.toEqual({ message: 'Нет' });
  expect(refreshesIn(sent)).toHaveLength(1);
  expect(banner()).toBeUndefined();
});

/**
 * The caller gets the body of its own 401, not the answer to the renewal.
 */
const refusal = { resultTitle: 'Срок истек' };

// A row without text expects no banner. A 500 with a readable body counts as a refusal here, while
// the 502 and 503 among the silences below don't.
test.each([
  {
    name: 'refuses',
    answer: { body: { data: { result: 'FAIL', resultDescription: 'Войди заново' } } },
    text: 'Войди заново',
  },
  {
    name: 'refuses without a reason',
    answer: { body: { data: { result: 'FAIL' } } },
    text: 'Возникла ошибка авторизации',
  },
  { name: 'refuses by its status', answer: { status: 401, body: { message: 'Нет' } } },
  { name: 'refuses without a word', answer: { status: 401, text: '' } },
  { name: 'refuses with a 500', answer: { status: 500, body: { resultType: 'ERROR' } } },
])('a renewal that the server $name ends the session', async ({ answer, text }) => {
  playBackEnd(serving('new', () => answer));
  // The sixth argument asks for no error text, yet a FAIL result is still shown, because it
  // explains why the session ended.
  const quietCall = fetchWithAuth('/a', 'POST', undefined, true, undefined, false);
  await expect(quietCall).rejects.toEqual(refusal);
  expect(store.getState().persist.isRegistered).toBe(false);
  expect(banner()).toBe(text);
});

/** What comes when neither yes nor no has been said, and who asks for the renewal. */
const silences = [
  'no answer' as const,
  { text: '<html>' },
  { status: 502, text: '<html>' },
  { status: 503, body: { resultType: 'ERROR', resultInfo: 'Ведутся работы' } },
  {},
];
const askers = ['seller', 'dealer', 'single sign-on'] as const;

// Three askers times five silences make fifteen cases.
test.each(askers.flatMap((asker) => silences.map((answer) => ({ asker, answer }))))(
  'a renewal for a $asker that gets $answer leaves the session as it was',
  async ({ asker, answer }) => {
    if (asker === 'single sign-on') {
      store.dispatch(signInWFMAction());
      // An identity-server session without a phone number is what sends the renewal to that
      // server.
      store.dispatch(setPhoneNumberAction(''));
    }
    // One object for all three askers: a seller's token is read from data, a dealer's from the top
    // level, and single sign-on uses access_token.
    const tokens = { result: 'SUCCESS', token: 'new', access_token: 'new' };
    // Read anew at each renewal through the function below, so assigning it later changes the
    // answer without another playBackEnd.
    let renewal: ReturnType<Parameters<typeof playBackEnd>[0]> = answer;
    playBackEnd(serving('new', () => renewal));
    const call = () =>
      fetchWithAuth('/a', 'GET', undefined, true, undefined, true, true, asker === 'dealer');
    await expect(call()).rejects.toBeUndefined();
    expect(store.getState().persist.isRegistered).toBe(true);
    expect(await getValue('token', asItCame)).toBe('old');
    expect(banner()).toBe(ERROR_OCCURED);

    // The session is not merely still marked as registered: the next call starts from the old
    // token again, renews it and succeeds.
    renewal = { body: { ...tokens, data: tokens } };
    expect(await call()).toMatchObject({ path: expect.stringContaining('/a') });
  },
);

test('an answer that was asked for two renewals ago is still one of this session', async () => {
  // Remembered while the token is 'old'. Two renewals replace it, so comparing with the first
  // token alone would wrongly report another session. A token put into the store without a renewal
  // does count as another one.
  const lasts = await rememberSession();
  for (const token of ['second', 'third']) {
    playBackEnd(serving(token, () => granted(token)));
    await fetchWithAuth('/a');
  }
  expect(await lasts()).toBe(true);
  await setValue('token', 'next seller');
  expect(await lasts()).toBe(false);
});

test('a call of an ended session does not talk over the reason of its end', async () => {
  let answerLate = (_: object) => undefined as undefined;
  playBackEnd(({ path }) =>
    path === '/late'
      ? new Promise((resolve) => {
          answerLate = (answer) => resolve(answer) as undefined;
        })
      : { status: 401, body: { resultTitle: 'Вход с другого устройства', resultInfo: 'Выход' } },
  );
  // allSettled takes up the rejection from the start, so it can't surface as unhandled while the
  // test waits for /a.
  const late = Promise.allSettled([fetchWithAuth('/late')]);
  await expect(fetchWithAuth('/a')).rejects.toBeDefined();
  // By now /a has ended the session and shown its reason. The 500 belongs to that ended session,
  // so its text must not replace the banner.
  answerLate({ status: 500, body: { message: 'Ошибка' } });
  await late;
  expect(banner()).toBe('Выход');
});

test('an answer to a session that has ended touches nobody who signed in since', async () => {
  const sent = playBackEnd(async (request) => {
    // The next seller signs in while the answer to the old call is on its way, so the 401 arrives
    // when the store holds a token that the call never used.
    if (bearer(request) === 'old') await setValue('token', 'next seller');
    return { status: 401, body: { resultTitle: 'Вход с другого устройства', resultInfo: 'Выход' } };
  });
  await expect(fetchWithAuth('/sale', 'POST', { icc: '1' })).rejects.toBeDefined();
  // A repeat would send this sale with the next seller's token.
  expect(sent).toHaveLength(1);
  expect(store.getState().persist.isRegistered).toBe(true);
  expect(await getValue('token', asItCame)).toBe('next seller');
  expect(banner()).toBeUndefined();
});

test('a token that was renewed for the last seller is not given to the next one', async () => {
  const sent = playBackEnd(
    serving('new', async () => {
      // The token changes while the renewal is open. Storing 'new' afterwards would put the last
      // seller's session into the next one's hands.
      await setValue('token', 'next seller');
      return granted('new');
    }),
  );
  await expect(fetchWithAuth('/a')).rejects.toBeDefined();
  expect(await getValue('token', asItCame)).toBe('next seller');
  // The call and the renewal, but no repeat.
  expect(sent).toHaveLength(2);
});

test('a dealer call is renewed at the dealer gateway', async () => {
  // The gateway expects the old token as token, where the seller back end takes accessToken.
  const sent = playBackEnd(serving('new', () => ({ body: { result: 'SUCCESS', token: 'new' } })));
  await fetchWithAuth('/gw/a', 'GET', undefined, true, undefined, true, true, true);
  expect(refreshesIn(sent)).toMatchObject([
    { path: expect.stringContaining(DEALER_REFRESH), body: { token: 'old' } },
  ]);
});

test('a session of the identity server is renewed there, and ends when that refuses', async () => {
  store.dispatch(signInWFMAction());
  store.dispatch(setPhoneNumberAction(''));
  await setValue('wfmRefreshToken', 'refresh-1');
  const tokens = { access_token: 'new', id_token: 'id-2', refresh_token: 'refresh-2' };
  const sent = playBackEnd(serving('new', () => ({ body: tokens })));
  await fetchWithAuth('/a');
  // The first request is the call that got the 401, the second its renewal.
  expect(sent[1]?.path).toContain('/connect/token');
  // The server hands out a new refresh token with each answer here, and the new one has to replace
  // 'refresh-1' for the next renewal.
  expect(await getValue('wfmRefreshToken', asItCame)).toBe('refresh-2');

  // The stored token is now 'new', which this back end no longer accepts, so both calls need a
  // renewal. A 400 with invalid_grant is a clear refusal and ends both sessions, unlike silence.
  playBackEnd(serving('newer', () => ({ status: 400, body: { error: 'invalid_grant' } })));
  await Promise.allSettled([fetchWithAuth('/a'), fetchWithAuth('/b')]);
  expect(store.getState().persist).toMatchObject({
    isRegistered: false,
    isWfmAuthenticated: false,
  });
});

test('a refresh that never ends holds up nobody for good', async () => {
  jest.useFakeTimers();
  playBackEnd(serving('new', () => new Promise(() => undefined)));
  const calls = Promise.allSettled([fetchWithAuth('/first'), fetchWithAuth('/second')]);
  // Sixty seconds are enough for both calls to give up, the one that started the renewal and the
  // one that waits for it.
  await jest.advanceTimersByTimeAsync(60000);
  expect(await calls).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
  // A renewal that times out says neither yes nor no, so the seller stays registered.
  expect(store.getState().persist.isRegistered).toBe(true);
});

test('a repeat without an answer ends like any other call', async () => {
  jest.useFakeTimers();
  const serve = serving('new', () => granted('new'));
  playBackEnd((request) =>
    bearer(request) === 'new' ? new Promise(() => undefined) : serve(request),
  );
  const call = Promise.allSettled([fetchWithAuth('/a')]);
  // The renewal itself is answered at once, so it is the repeat that runs into the time limit.
  await jest.advanceTimersByTimeAsync(30000);
  expect(await call).toEqual([{ status: 'rejected', reason: undefined }]);
  expect(banner()).toBe(TIMEOUT_ERROR);
});

test('a seller whose token is lost is told of the refusal', async () => {
  await deleteValue('token');
  const sent = playBackEnd(() => ({ status: 401, body: { message: 'Войди заново' } }));
  await expect(fetchWithAuth('/a')).rejects.toBeDefined();
  expect(banner()).toBe('Войди заново');
  // Without a token there is nothing to renew, so the 401 goes straight to the banner and no
  // second request follows.
  expect(sent).toHaveLength(1);
});

// At 0 seconds both calls get a 401 and /first starts the renewal. At 30 seconds /first gives up
// with the timeout text, but the renewal goes on. At 40 seconds the token arrives, and /second,
// which has been waiting, is repeated with it and succeeds. Cancelling the renewal together with
// /first would fail /second as well.
test('a refresh of 40 seconds fails the call that started it, and serves the others', async () => {
  jest.useFakeTimers();
  const slow = () =>
    new Promise<ReturnType<typeof granted>>((resolve) =>
      setTimeout(() => resolve(granted('new')), 40000),
    );
  playBackEnd(serving('new', slow));
  const calls = Promise.allSettled([fetchWithAuth('/first'), fetchWithAuth('/second')]);
  await jest.advanceTimersByTimeAsync(30000);
  expect(banner()).toBe(TIMEOUT_ERROR);
  await jest.advanceTimersByTimeAsync(10000);
  expect(await calls).toEqual([
    { status: 'rejected', reason: undefined },
    { status: 'fulfilled', value: { path: '/second' } },
  ]);
});
