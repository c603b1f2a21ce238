/*
 * Checks what the API calls send and how they take an answer, a refusal or silence. `playBackEnd`
 * sets the reply and returns the list of requests sent, so it has to run before the call under
 * test. The store and the protected store outlive a single test: the banner and the portal
 * configuration are reset before each one, while a token is stored by the test that needs it.
 */
import { CONFIG_TYPES, TIMEOUT } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { switchConfigTypeAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { apiCatalogue } from '../apiCatalogue';
import { setValue } from '../protectedStore';

const { auth, b2bApi, dealerNewsApi, dealerTasksApi, form, orders, qiv, simcard, user } =
  apiCatalogue;

/**
 * Reads the store afresh at each call; `undefined` means that no error is being shown.
 */
const banner = () => store.getState().app.errorMessage;
/**
 * Warnings are silenced, and the spy is kept so that a later test can search what was logged.
 */
const warn = jest.spyOn(console, 'warn').mockImplementation();

// A banner left by an earlier test would spoil the checks for quiet calls. The development
// configuration also decides which `Host` the gateway headers carry.
beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  store.dispatch(hideErrorMessageAction());
  store.dispatch(switchConfigTypeAction({ role: UserRole.DEALER, type: CONFIG_TYPES.DEV }));
});
// Restores the clock here and not at the end of a test, so that a failed expectation can't leave
// fake timers to the next one.
afterEach(() => jest.useRealTimers());

const PORTAL = '/training-portal/custom_web_template.html';
const PREPARED = '/b2b/checkabonents/api/v1/businessenvironmentabonents';

// Each row gives the method with the encoded path, the call, and the body if one is sent. The rows
// hold on to edge cases: the department code `770001` goes out as `770-001`, a list repeats its
// parameter (`status=COMPLETED&status=CANCELED`), and a `BranchId` of 0 counts as absent, so that
// the card's address has no query at all.
test.each<[request: string, call: () => unknown, body?: unknown]>([
  [
    'POST /simcard/api/v1/SimCard/availability',
    () => simcard.scanSim.manual(undefined, '12345678', '8970'),
    { puk: '12345678', icc: '8970' },
  ],
  [
    'POST /simcard/secured/simcard/saleAvailable/check',
    () => simcard.checkSalesAvailable({ name: 'Анна', surname: 'Ким', documentNumber: '1' }),
    { name: 'Анна', surname: 'Ким', documentNumber: '1', simCardCount: 1 },
  ],
  ['GET /address/secured/address/codeufms/770-001', () => simcard.fetchDepartmentHints('770001')],
  [
    'GET /address/secured/address/country?characters=%D0%9A%D0%BE%D1%82%20%D0%B4',
    () => simcard.getCitizenship('Кот д'),
  ],
  [
    'GET /simcard/secured/mnp/timeslots/9991234567/day/2030-01-31?hours=-1',
    () => simcard.getAvailableMnpTimeslotsOnDate('2030-01-31', '9991234567', -1),
  ],
  ['POST /auth/public/auth/enter', () => auth.phoneCheck(9991234567, false), 9991234567],
  [
    'POST /auth/public/auth/login',
    () => auth.loginWithPassword('9991234567', 'secret'),
    { phoneNumber: '9991234567', password: 'secret', deviceId: expect.stringMatching(/./) },
  ],
  [
    'POST /salesofficelimitationsservice/api/v1/ActiveSalesOffice/1042',
    () => user.changeOutlet(1042),
    {},
  ],
  [
    'GET /UserCreationChecksService/api/v1/checks/byMsisdn/79991234567/isKumraEmployeeSalesAvailable' +
      '?FirstName=%D0%98%26%D0%9A&LastName=O%2FNeil&MiddleName=&OfficeId=7',
    () =>
      user.checkIsAuthorised({
        msisdn: '79991234567',
        firstName: 'И&К',
        lastName: 'O/Neil',
        officeId: 7,
      }),
  ],
  [
    'GET /eshoporders/api/v1/Orders?saleOfficesId=7&status=COMPLETED&status=CANCELED&type=b2c',
    () =>
      orders.getOrders({ saleOfficesId: ['7'], status: ['COMPLETED', 'CANCELED'], type: ['b2c'] }),
  ],
  ['GET /eshoporders/api/v1/orders/5?id=5', () => orders.getOrdersById({ id: 5 })],
  ['PUT /eshoporders/api/v1/orders/5', () => orders.putOrdersIdCompleted({ id: 5 }), { id: 5 }],
  [
    `GET ${PORTAL}?object_code=kumra_auth_token_v1&client_id=dol_venik&grant_type=refresh_token&refresh_token=AB-1`,
    () => qiv.refreshToken('ab-1'),
  ],
  [
    `POST ${PORTAL}?object_code=kumra_recovery_password_server`,
    () => qiv.qivPasswordRecovery('a@b.ru'),
    { action: 'send_pass', identificator: 'a@b.ru' },
  ],
  [
    'DELETE /kordealer/public/fs/DOLVENIK_PHOTO_PROFILE/9991234567/photo-1',
    () => form.deletePhotoPublic('photo-1', '9991234567'),
  ],
  [
    'POST /gw/secured/cms/articles?page=2&searchString=%D0%B0%26b',
    () => dealerNewsApi.fetchAllDealerNews([], 2, 'а&b'),
    [],
  ],
  ['POST /gw/secured/cms/articles?page=0', () => dealerNewsApi.fetchAllDealerNews(), []],
  ['GET /gw/secured/task/search/1%2F2', () => dealerTasksApi.fetchTaskById('1/2')],
  [
    `GET ${PREPARED}/79990000001/prepared?iccid=8970&BranchId=3`,
    () =>
      b2bApi.checkBusinessEnvironmentAbonents({
        Msisdn: '79990000001',
        IccId: '8970',
        BranchId: 3,
      }),
  ],
  [
    `GET ${PREPARED}/8970/prepared`,
    () => b2bApi.checkBusinessEnvironmentAbonents({ IccId: '8970', BranchId: 0 }),
  ],
])('%s', async (...[request, call, body]) => {
  // One empty list serves every row. Calls that expect another shape may reject, which is why the
  // outcome is settled and ignored: the request has gone out by then.
  const sent = playBackEnd(() => ({ body: [] }));
  // Not every call can use this answer.
  await Promise.allSettled([call()]);
  // Comparing the whole list also proves that the call sent exactly one request.
  expect(sent.map(({ method, path }) => `${method} ${path}`)).toEqual([request]);
  // For rows without a body this expects `undefined`, so a GET that sent one would fail.
  expect(sent[0]?.body).toEqual(body);
});

// The two traits are independent: quiet calls show no banner, and patient ones outlast the usual
// time limit. Every row is put through both checks.
test.each([
  { name: 'the profile', call: () => user.getUserInfo(), isQuiet: false, isPatient: false },
  {
    name: 'the phone check',
    call: () => auth.phoneCheck(9991234567),
    isQuiet: false,
    isPatient: false,
  },
  {
    name: 'the quiet phone check',
    // The second argument alone makes the difference from the row above: `false` keeps the failure
    // off the screen.
    call: () => auth.phoneCheck(9991234567, false),
    isQuiet: true,
    isPatient: false,
  },
  { name: 'a change of outlet', call: () => user.changeOutlet(7), isQuiet: true, isPatient: false },
  {
    name: 'the batch sale',
    call: () => simcard.sellMultipleSim({}),
    isQuiet: true,
    isPatient: true,
  },
  {
    name: 'the task list',
    call: () => dealerTasksApi.fetchAllTasks(),
    isQuiet: false,
    isPatient: true,
  },
])('$name: quiet $isQuiet, patient $isPatient', async ({ call, isQuiet, isPatient }) => {
  // First half: a refusal with a message, which only a call that isn't quiet may bring to the
  // banner.
  playBackEnd(() => ({ status: 500, body: { message: 'Нет' } }));
  // The refusal rejects the call, and without this the test would end before it looks at the
  // banner.
  await call().catch(() => undefined);
  expect(banner()).toBe(isQuiet ? undefined : 'Нет');

  // Second half: the clock is faked only now, and the back end never answers, so nothing but a
  // time limit can end the call.
  jest.useFakeTimers();
  playBackEnd(() => new Promise(() => undefined));
  const hasEnded = jest.fn();
  // The same mock takes success and failure, since only the fact that the call ended matters.
  call().then(hasEnded, hasEnded);
  // One millisecond past the usual limit. The async variant also lets pending promises run, which
  // the call needs in order to reach its timer and to report its end.
  await jest.advanceTimersByTimeAsync(TIMEOUT + 1);
  expect(hasEnded).toHaveBeenCalledTimes(isPatient ? 0 : 1);
});

// Under the development configuration `getDealerApiHeaders` takes the production portal's
// `cryptoProHost`, here `dealer.localhost`. The stored token has to be added to these headers, not
// to replace them.
test('the gateway is told which portal is meant', async () => {
  await setValue('token', 'dealer-token');
  const sent = playBackEnd(() => ({}));
  await apiCatalogue.dealerAuth.logout('COMMON_LOGOUT');
  expect(sent).toMatchObject([
    {
      path: '/gw/secured/auth/user/logout/COMMON_LOGOUT',
      headers: {
        SystemName: 'Dolvenik',
        Host: 'dealer.localhost',
        Authorization: 'Bearer dealer-token',
      },
      body: {},
    },
  ]);
});

test('a photo goes out as a form whose boundary the platform sets', async () => {
  await setValue('token', 'seller-token');
  const picture = { uri: 'blob:picture', name: 'me.jpg', type: 'image/jpeg' };
  const sent = playBackEnd(() => ({ body: { fileUuid: 'photo-1' } }));
  // Saving takes two requests: the picture is read from its address first, then the form is sent.
  expect(await form.photoSave(picture)).toEqual({ fileUuid: 'photo-1' });
  await form.photoSavePublic(picture, '9991234567');
  // The four requests are read, upload, read, upload, so the uploads stand second and fourth.
  const [, secured, , open] = sent;
  expect(secured).toMatchObject({
    method: 'POST',
    path: '/kordealer/secured/fs/DOLVENIK_PHOTO_PROFILE/file/',
    headers: { Authorization: 'Bearer seller-token' },
  });
  // A type set by hand would lack the boundary, and the receiver could not split the form into its
  // parts.
  expect(secured?.headers).not.toHaveProperty('Content-Type');
  // If the body is no form, `content` becomes `false` and the next expectation fails.
  const content = secured?.body instanceof FormData && secured.body.get('dataFile');
  expect(content).toMatchObject({ name: 'me.jpg' });
  expect(open?.path).toBe('/kordealer/public/fs/DOLVENIK_PHOTO_PROFILE/file/9991234567');
  // A seller's token is still stored at this point, so empty headers show that the public upload
  // leaves it out on purpose.
  expect(open?.headers).toEqual({});
});

describe('the training portal', () => {
  const login = () => qiv.qivLoginThroughBackend('anna', 'secret', '9991234567');
  const renewal = () => qiv.refreshToken('ab');

  // The two calls hand over the session id differently. From `SessionID=7; path=/` renewal gives a
  // bare `7`, and login gives it inside double quotes. Without a cookie renewal gives an empty
  // string, and login gives no session id.
  test.each([
    { name: 'renewal', call: renewal, cookie: 'SessionID=7; path=/', session: { sessionId: '7' } },
    { name: 'renewal', call: renewal, cookie: undefined, session: { sessionId: '' } },
    { name: 'login', call: login, cookie: 'SessionID=7; path=/', session: { sessionId: '"7"' } },
    { name: 'login', call: login, cookie: undefined, session: {} },
  ])('$name with the cookie $cookie gives $session', async ({ call, cookie, session }) => {
    // The status is 403 on purpose: these calls go by the body and must not reject because of the
    // status. The cookie arrives under `x-set-cookie`.
    playBackEnd(() => ({
      status: 403,
      body: { access_token: 'a' },
      headers: cookie ? { 'x-set-cookie': cookie } : undefined,
    }));
    expect(await call()).toEqual({ access_token: 'a', ...session });
  });

  // Silence and a page of HTML are both unusable as a record, yet neither may make the calls
  // reject. The HTML contains the word `token` so that a leak into the log can be found.
  test.each(['no answer' as const, { text: '<html>token</html>' }])(
    '%j becomes a record that says so, and nothing of it reaches the log',
    async (answer) => {
      playBackEnd(() => answer);
      // Every field is an empty string, so callers can test the fields without checking for a
      // missing record.
      expect(await login()).toEqual({
        access_token: '',
        refresh_token: '',
        token_type: '',
        message: '',
      });
      expect(await qiv.qivPasswordRecovery('a@b.ru')).toMatchObject({
        error: 1,
        result: 'Не удалось отправить email',
      });
      // Searches all arguments of the recorded warnings at once, however deeply the text may be
      // nested.
      expect(JSON.stringify(warn.mock.calls)).not.toContain('token');
    },
  );
});

// The shape of this call names only `mainClientName`, yet `bCode` has to survive in
// `response.data`, because callers read the reason for a refusal there.
test('a refusal of the business-subscriber service carries its answer', async () => {
  await setValue('wfmAccessToken', 'workforce-token');
  const sent = playBackEnd(() => ({ status: 404, body: { bCode: 3 } }));
  await expect(
    b2bApi.createReservedDolvenikAbonent({ mainClientPersonalAccountNumber: '1' }),
  ).rejects.toMatchObject({ response: { status: 404, data: { bCode: 3 } } });
  expect(sent[0]?.headers).toMatchObject({
    Authorization: 'Bearer workforce-token',
    'X-SystemId': 'Dolvenik',
    LocalBusinessHeader0: 'LocalBusinessHeader0',
  });
  // These calls bypass `callsThrough`, and their refusals must leave the banner alone.
  expect(banner()).toBeUndefined();
});

// These calls set their time limit apart from the quiet and patient manners, so they are checked
// on their own.
test.each([
  [
    'the reservation of a card',
    () => b2bApi.createReservedDolvenikAbonent({ mainClientPersonalAccountNumber: '1' }),
  ],
  ['a photo', () => form.photoSavePublic({ uri: 'blob:1', name: '1', type: '' }, '9991234567')],
  ['the removal of a photo', () => form.deletePhotoPublic('photo-1', '9991234567')],
])('%s that has had no answer for a minute is not sent later', async (_, call) => {
  jest.useFakeTimers();
  // The picture itself is read from the phone.
  playBackEnd(({ method }) => (method === 'GET' ? {} : new Promise(() => undefined)));
  // The outcome is gathered before the clock moves; otherwise the rejection would come while
  // nobody was handling it.
  const outcome = Promise.allSettled([call()]);
  await jest.advanceTimersByTimeAsync(2 * TIMEOUT);
  expect(await outcome).toMatchObject([{ status: 'rejected' }]);
  // A rejection alone would only show that the caller stopped waiting. The aborted signal shows
  // that the request itself was called off.
  expect(jest.mocked(fetch).mock.lastCall?.[1]?.signal?.aborted).toBe(true);
});
