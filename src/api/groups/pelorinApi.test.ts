/*
 * Runs pelorinApi against a played back end and checks both what goes out and how refusals, time
 * limits and token renewal come back. The configuration and a stored token are set before each
 * test, because the calls read them at the moment of sending. playBackEnd takes a function that
 * makes each answer and returns the list of requests sent so far.
 */
import { store } from '@/app/store/store';
import { orderState } from '@/screens/home-internet/model/order';
import { setPelorinConfig } from '@/screens/home-internet/model/pelorinSlice';
import { playBackEnd } from '@/testing/backEnd';
import { setValue } from '../protectedStore';
import { pelorinApi } from './pelorinApi';

beforeEach(async () => {
  store.dispatch(setPelorinConfig({ auth: 'c2VjcmV0', header: 'X-Gate' }));
  await setValue('token', 'old');
});
// The time-limit cases install fake timers, which would otherwise stay on for the tests after
// them.
afterEach(() => jest.useRealTimers());

test('the services get the credential and its header, never the token, and a query that text cannot change', async () => {
  const sent = playBackEnd(() => ({}));
  // House holds characters that would split a query. Channel: 0 must survive, as only missing
  // values may drop out, not falsy ones.
  await pelorinApi.checkAddress({ House: 'a&b=#', City: null, Area: undefined, Channel: 0 });
  await pelorinApi.closeSession({ Id: 1, Reason: null, Absent: undefined });

  const credential = { Authorization: 'Basic c2VjcmV0', 'X-Gate': 'X-Gate' };
  expect(sent[0]?.path).toMatch(/\/CheckAddress\?House=a%26b%3D%23&Channel=0$/);
  expect(sent[0]?.headers).toEqual(credential);
  // toStrictEqual tells an absent key from one holding undefined, so Absent must be gone from the
  // body, while the null Reason stays. A query loses its nulls too.
  expect(sent[1]).toStrictEqual({
    method: 'DELETE',
    path: ':12020/api/v1/OrderSessions',
    headers: { ...credential, 'Content-Type': 'application/json' },
    body: { Id: 1, Reason: null },
  });
});

test('nothing goes to the services without the configuration', async () => {
  const sent = playBackEnd(() => ({}));
  store.dispatch(setPelorinConfig(null));
  // The headers are built before the request, so the missing configuration rejects the call with
  // nothing sent.
  await expect(pelorinApi.performOrder({ ...orderState, IsDraft: true })).rejects.toThrow();
  expect(sent).toEqual([]);
});

test('a refusal of the services is an answer, also 401, and a server error is none', async () => {
  let status = 401;
  const sent = playBackEnd(() => ({ status, body: { ResultType: 2 } }));
  expect(await pelorinApi.getHandbooks()).toEqual({ status, data: { ResultType: 2 } });
  // One request proves that a 401 from the services starts no token refresh.
  expect(sent).toHaveLength(1);
  status = 500;
  await expect(pelorinApi.getHandbooks()).rejects.toThrow();
});

test.each([
  ['getPersonalInfo', 30],
  ['reserveMsisdn', 60],
  ['reserveTimeslot', 90],
  ['getTimeslots', 90],
  ['checkAddress', 180],
] as const)('%s waits %i seconds', async (name, seconds) => {
  jest.useFakeTimers();
  // This answer never settles, so only the time limit can end the call.
  playBackEnd(() => new Promise(() => {}));
  const failed = jest.fn();
  pelorinApi[name]({}).catch(failed);
  // Stops one millisecond short: for 30 seconds that is 29,999 ms, and the next millisecond must
  // bring the failure.
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(failed).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(failed).toHaveBeenCalled();
});

test.each([
  [200, true],
  [429, { waitingTime: 60 }],
])(
  'an expired token is renewed, and status %i of the repeat is the answer',
  async (status, body) => {
    const sent = playBackEnd(({ path, headers }) => {
      if (path.endsWith('/refresh')) return { body: { data: { result: 'SUCCESS', token: 'new' } } };
      return headers.Authorization === 'Bearer new' ? { status, body } : { status: 401 };
    });
    const answer = await pelorinApi.verifySmsCode('79580001001', { token: '123456' });
    expect(answer).toEqual({ status, data: body });
    // The last request is the repeat, which must carry the same path and body as the refused one.
    expect(sent.at(-1)).toMatchObject({
      path: '/verificationservice/api/v1/Token/79580001001/verify',
      body: { token: '123456' },
    });
  },
);
