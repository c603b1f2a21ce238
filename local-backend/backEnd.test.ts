/*
 * Tests the back end as its callers meet it: refusals, the console, misbehaviour on order, the
 * record of requests, and who may steer it. Most tests go through `fetch` to a server that is
 * reset before each of them. Two make a back end of their own and hand requests straight to it,
 * one to catch what it prints, the other to choose the caller's address.
 */
import { createBackEnd } from './backEnd';
import { controlOf } from './control';
import { phone, serverForTests } from './testing/phone';

const address = serverForTests();
/**
 * Built anew at each use, so that the address is first asked for inside a hook or a test and not
 * while the file loads.
 */
const control = () => controlOf(address());
beforeEach(() => control().reset());

const app = { 'Content-Type': 'application/json', Version: '1.7.24', deviceId: 'first' };
const enter = '/seller/prod/auth/public/auth/enter';
const photos = '/seller/prod/kordealer/public/fs/DOLVENIK_PHOTO_PROFILE/9580000001/1';
const portal = '/training-portal/custom_web_template.html?object_code=kumra_auth_token_v1';

// Bodies are raw JSON, so the inner quotes of the first row make a text where a number is due. A
// known path with a wrong method gives 405, a path that no call has gives 404.
test.each([
  ['a text in place of a number', 'POST', enter, app, '"9580000001"', 400, /^body: a number/],
  ['a number that is too short', 'POST', enter, app, '958', 400, /^body: a number/],
  ['a body that is not JSON', 'POST', enter, app, '{', 400, /^body: it is not JSON/],
  ['a missing header', 'POST', enter, { ...app, deviceId: '' }, '9580000001', 400, /^deviceId/],
  [
    'a member that does not belong',
    'POST',
    '/seller/dev/auth/public/auth/login',
    app,
    '{"phoneNumber":"9580000001","password":"secret","deviceId":"1","device":"1"}',
    400,
    /^body.device: there is no such member$/,
  ],
  [
    'the query of another call',
    'GET',
    '/seller/prod/auth/public/auth/check/version/soft?a=1',
    app,
    undefined,
    400,
    /^query.a/,
  ],
  ["the app's headers on a plain call", 'DELETE', photos, app, undefined, 400, /^Version/],
  [
    "a portal's token that is not in capitals",
    'GET',
    `${portal}&client_id=dol_venik&grant_type=refresh_token&refresh_token=abc`,
    {},
    undefined,
    400,
    /capital letters/,
  ],
  ['another method', 'PUT', enter, app, '9580000001', 405, /POST is expected/],
  ['an unknown path', 'GET', '/workforce/prod/shifts', app, undefined, 404, /no such call/],
])('refuses %s and says why', async (_case, method, path, headers, body, status, reason) => {
  const response = await fetch(address() + path, { method, headers, body });
  expect(response.status).toBe(status);
  // The unknown path has to lie under some service's address: outside them all the answer is plain
  // text, which cannot be read as JSON here.
  expect((await response.json()).message).toMatch(reason);
});

test('the console names each call, but no password, code or token', async () => {
  // The spy must come before `createBackEnd`, which takes hold of `console.log` as it makes its
  // world; set later, it would see nothing.
  const lines = jest.spyOn(console, 'log').mockImplementation();
  const talking = createBackEnd();
  const post = (path: string, body: unknown) =>
    talking.request(`/seller/prod${path}`, {
      method: 'POST',
      headers: app,
      body: JSON.stringify(body),
    });
  // The same secret travels three ways: in a member of a body, inside a list, and in a query.
  await post('/auth/public/auth/login', { phoneNumber: '9580000001', password: 'Secret-123' });
  await post('/auth/public/auth/token/refresh', { accessToken: ['Secret-123'] });
  await talking.request(
    '/seller/prod/sms/public/sms/check/code?msisdn=9580000001&code=Secret-123',
    { headers: app },
  );
  // Read before `mockRestore`, which also forgets the recorded calls.
  const printed = lines.mock.calls.flat().join('\n');
  lines.mockRestore();
  expect(printed).toMatch(
    /POST \/seller\/prod\/auth\/public\/auth\/login 400 \d+ ms\n {2}body.device/,
  );
  expect(printed).toContain('check/code?msisdn&code');
  expect(printed).not.toContain('Secret');
});

describe('misbehaves as it is told', () => {
  // The star serves twice: as the wildcard of the rule, and as the place where `ask` puts a phone
  // number.
  const path = '/oidctoggleservice/api/v1/users/*/isOidc';
  const ask = (signal?: AbortSignal) =>
    fetch(`${address()}/seller/prod${path.replace('*', '9580000009')}`, { headers: app, signal });

  test.each([
    [{ status: 504, json: { message: 'slow' } }, 504, '{"message":"slow"}'],
    [{ status: 200, text: '<html>' }, 200, '<html>'],
    [{ status: 200 }, 200, ''],
  ])('with the answer %j', async (answer, status, text) => {
    await control().misbehave({ path, answer });
    const response = await ask();
    expect([response.status, await response.text()]).toEqual([status, text]);
    // The same call then gets its true answer, which shows that the rule alone had changed it.
    await control().behave();
    expect(await (await ask()).json()).toBe(true);
  });

  test('a number of times', async () => {
    // Each call takes one from the rule's count, 2 to 1 to 0, so the third finds no rule due and
    // does its work.
    await control().misbehave({ path: '*', times: 2, answer: { status: 401, json: {} } });
    const statuses = [(await ask()).status, (await ask()).status, (await ask()).status];
    expect(statuses).toEqual([401, 401, 200]);
  });

  test('with a cut connection, no answer, or a late one', async () => {
    await control().misbehave({ path, answer: 'cut' });
    await expect(ask()).rejects.toThrow('fetch failed');
    // The rule for "cut" still stands, but the newest one wins.
    await control().misbehave({ path, answer: 'none' });
    await expect(ask(AbortSignal.timeout(100))).rejects.toThrow('timeout');
    await control().reset();
    await control().misbehave({ path, delay: 100 });
    const started = performance.now();
    expect(await (await ask()).json()).toBe(true);
    // The bound lies a little under the delay of 100 ms, since a timer and this clock may round
    // differently.
    expect(performance.now() - started).toBeGreaterThan(95);
  });
});

test('tests can read what the app has sent', async () => {
  await phone('first').call('POST', '/auth/public/auth/enter', 9580000001);
  expect(await control().requests()).toMatchObject([
    { method: 'POST', path: enter, headers: { deviceid: 'first' }, body: 9580000001, status: 422 },
  ]);
});

// The second address is the first one in its IPv6 form, as a socket that listens for both kinds
// reports it.
test.each([
  ['127.0.0.1', 200],
  ['::ffff:127.0.0.1', 200],
  ['192.0.2.7', 403],
])('a caller at %s gets %i from the controls', async (remoteAddress, status) => {
  // Hono passes its third argument on as `env`, where the guard looks for the socket. Without a
  // socket the guard lets the request through.
  const connection = { incoming: { socket: { remoteAddress } } };
  const request = { headers: { 'Content-Type': 'application/json' } };
  const response = await createBackEnd().request('/control/requests', request, connection);
  expect(response.status).toBe(status);
});
