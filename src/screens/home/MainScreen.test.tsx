/*
 * Renders the home screen against the app's store, a played back end and a simulated phone, and
 * checks what a seller or courier can see, press and reach. A test usually puts claims into a
 * token with openHome, lets pending work run with settle, and then reads the screen, the store or
 * the list of sent requests. The store is shared by the tests, so beforeEach puts the parts they
 * lean on into a known state. Time is faked, so nothing with a delay happens until settle moves
 * the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setValue } from '@/api/protectedStore';
import { whileSellerLoads } from '@/api/sellerLoading';
import { POPUP_NAMES, POPUP_TYPES } from '@/app/config/popupNames';
import { UserRole } from '@/app/config/userRole';
import { navigate, pop, reset } from '@/app/navigation/navigationService';
import { hidePopupAction, showPopupAction } from '@/app/store/appSlice';
import {
  changeUserRoleAction,
  finishRegAction,
  setRegulaDownloadedAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import {
  clearUserDataAction,
  setOutletCode,
  setSellSimAvailabilityAction,
} from '@/app/store/userSlice';
import { clearSiteIdData, setSiteIdData } from '@/screens/sale/model/sellSimSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { tokenOf } from '@/testing/token';
import { MainScreen } from './MainScreen';

const AUTHORITY = /isKumraEmployeeSalesAvailable/;
const EMPLOYEE = {
  permissions: ['DV:KumraEmployee', 'DV:UntemplatedESIMSell'],
  display_name: 'Орлов Максим Юрьевич Младший',
  name: '9580000011',
};

/**
 * The async form of advancing also lets promises resolve between timers, and act applies the React
 * updates that follow. Tests with slower answers or downloads pass a longer time than the default
 * 50 ms.
 */
const settle = (milliseconds = 50) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const user = () => store.getState().user;
const popup = () => store.getState().app.popup?.name;

/**
 * The played back end looks this variable up at each request, so a test may assign it after
 * beforeEach. A path for which it returns undefined gets an empty body.
 */
let answers: (path: string) => object | undefined;
/**
 * A test that calls playBackEnd anew must assign the result here if it wants to count requests,
 * because the helper below reads whichever list this variable holds at that moment.
 */
let sent: ReturnType<typeof playBackEnd>;
const questionsOfAuthority = () =>
  sent.map(({ path }) => path).filter((path) => AUTHORITY.test(path));

/**
 * The token has to be stored before the screen opens, since role and rights are derived from it.
 * The default claims permit eSIM sales, which leaves the eSIM tile to depend on the site and on
 * the operator's word. The closing settle lets the first requests be answered.
 */
async function openHome(claims: object = { permissions: ['DV:UntemplatedESIMSell'] }) {
  await setValue('token', tokenOf(claims));
  openScreen(MainScreen, {
    name: 'MainScreen',
    leadsTo: ['ScanSIM', 'MnpScanSIM', 'ManualInputSIM', 'MnpManualInputSIM', 'SimsInOrder'],
  });
  await settle();
}

// Fake timers come first, so that whatever a test starts runs on the faked clock. The user data is
// cleared before the outlet and its rights are set, because clearing afterwards would take them
// away again.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  answers = () => undefined;
  sent = playBackEnd(({ path }) => ({ body: answers(path) ?? {} }));
  store.dispatch(clearUserDataAction());
  store.dispatch(clearSiteIdData());
  store.dispatch(setOutletCode('1042'));
  // Everything is permitted at the start, so a test needs to name only what it takes away.
  store.dispatch(setSellSimAvailabilityAction({ canSale: true, canMnp: true, canVsm: true }));
  // With the database marked as downloaded the home screen does not offer the download, except in
  // the tests that set this back to false.
  store.dispatch(setRegulaDownloadedAction(true));
  store.dispatch(hidePopupAction());
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// The second row gives permissions as a plain string instead of a list, and the third finds the
// seller's claim under role. In the last row a courier's claim under role does not make a courier.
test.each([
  {
    claims: { permissions: ['DV:CourierMainScreen', 'DV:SellerMainScreen'] },
    role: UserRole.SELLER_WITH_ESHOP,
  },
  { claims: { permissions: 'DV:CourierMainScreen' }, role: UserRole.COURIER },
  { claims: { permissions: ['DV:X'], role: ['DV:SellerMainScreen'] }, role: UserRole.SELLER },
  { claims: { role: ['DV:CourierMainScreen'] }, role: UserRole.SELLER_WITH_ESHOP },
])('the token $claims makes a $role', async ({ claims, role }) => {
  // The role is stored outside the user data that beforeEach clears, so it is set here, or the row
  // before would leak into this one.
  store.dispatch(changeUserRoleAction(UserRole.SELLER_WITH_ESHOP));
  await openHome(claims);
  expect(store.getState().persist.userRole).toBe(role);
  expect(screen.getByText(role === UserRole.COURIER ? 'Заказы' : 'Главное')).toBeOnTheScreen();
});

const SIM = 'Продать SIM-карту';
const ESIM = 'Продать eSIM';
const TRANSFER = 'Перевести в Kumra';
const INTERNET = 'Домашний интернет для абонентов Kumra';

// The last row shows the two ways to the internet tile: canVsm is false, yet NewBCOrderScreen
// alone brings the tile. The same claims lack the eSIM permission, so the eSIM tile drops out
// although a site is set.
test.each([
  { may: {}, offered: [SIM, ESIM, TRANSFER, INTERNET] },
  { may: { canSale: false }, offered: [ESIM, INTERNET] },
  { may: { canMnp: false, canVsm: false }, offered: [SIM, ESIM] },
  { may: {}, site: undefined, offered: [SIM, TRANSFER, INTERNET] },
  { may: {}, claims: { permissions: ['DV:X'] }, offered: [SIM, TRANSFER, INTERNET] },
  {
    may: { canVsm: false },
    claims: { permissions: ['DV:NewBCOrderScreen'] },
    offered: [SIM, TRANSFER, INTERNET],
  },
])('an outlet with $may and a token with $claims offer $offered', async (rights) => {
  // Rights that a row leaves out keep the true from beforeEach: with only canSale false, the
  // internet tile is still offered through canVsm.
  store.dispatch(setSellSimAvailabilityAction(rights.may));
  // A row with site: undefined means an outlet without a site, while a row without the key gets
  // 'moscow'. A plain ?? would turn the first into the second.
  const siteId = 'site' in rights ? rights.site : 'moscow';
  store.dispatch(setSiteIdData({ type: 'eSim', siteId }));
  await openHome(rights.claims);
  // A tile counts as offered only when it is both present and enabled; a disabled tile and a
  // missing one both give null here. The filter keeps the order of this list, which the rows must
  // follow.
  const offered = [SIM, ESIM, TRANSFER, INTERNET].filter((name) =>
    screen.queryByRole('button', { name, disabled: false }),
  );
  expect(offered).toEqual(rights.offered);
});

test.each([
  { tile: SIM, answer: 'granted', route: 'ScanSIM' },
  { tile: SIM, answer: 'blocked', route: 'ManualInputSIM' },
  { tile: TRANSFER, answer: 'granted', route: 'MnpScanSIM' },
  { tile: TRANSFER, answer: 'denied', route: 'MnpManualInputSIM' },
] as const)('"$tile" with the camera $answer opens $route', async ({ tile, answer, route }) => {
  // The state is the same in every row, so the route depends on the answer alone: 'granted' leads
  // to the scanner, 'blocked' and 'denied' to manual input.
  Object.assign(phone('permissions').camera, { state: 'denied', answer });
  await openHome();
  fireEvent.press(screen.getByRole('button', { name: tile }));
  await settle();
  expect(whereabouts()).toEqual({
    routes: ['MainScreen', route],
    params: { freshStart: true, mnpStart: tile === TRANSFER },
  });
  // Even a refused camera must pass without a system alert, as manual input takes over.
  expect(phone('otherApps').alerts).toEqual([]);
});

describe('an employee of the operator', () => {
  const forbidden = {
    isKumraEmployeeSalesAvailable: false,
    kumraEmployeeSalesErrorTitle: 'Продажи недоступны',
    kumraEmployeeSalesErrorMessage: 'Выбери другую точку',
  };

  test('sells only where the back end allows it, and each outlet is asked about', async () => {
    // OfficeId is the last query parameter, so the end of the path tells which outlet is asked
    // about: 1042 is refused, any other is allowed.
    answers = (path) =>
      AUTHORITY.test(path)
        ? path.endsWith('=1042')
          ? forbidden
          : { isKumraEmployeeSalesAvailable: true }
        : undefined;
    await openHome(EMPLOYEE);
    expect(screen.getByText('Продажи недоступны')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: SIM })).toBeDisabled();
    expect(screen.queryByRole('button', { name: INTERNET })).toBeNull();
    // The display name is split by position: surname, first name, middle name. The fourth word is
    // left out, and the ten-digit name of the token gets a leading 7 in the path.
    const names = { FirstName: 'Максим', LastName: 'Орлов', MiddleName: 'Юрьевич' };
    expect(questionsOfAuthority()).toEqual([
      '/UserCreationChecksService/api/v1/checks/byMsisdn/79580000011/isKumraEmployeeSalesAvailable' +
        `?${new URLSearchParams({ ...names, OfficeId: '1042' })}`,
    ]);

    // A new outlet brings a second question, and the permission must wipe out the title and
    // message of the earlier refusal, not just change the state.
    act(() => store.dispatch(setOutletCode('2077')));
    await settle();
    expect(user().authority).toEqual({ state: 'ACTIVE' });
    expect(screen.getByRole('button', { name: SIM })).toBeEnabled();

    const moveTo = phone('lifecycle').moveTo;
    act(() => moveTo('background'));
    act(() => moveTo('active'));
    await settle();
    // The three are outlet 1042, outlet 2077, and 2077 once more after the return from the
    // background.
    expect(questionsOfAuthority()).toHaveLength(3);
  });

  test('is not judged by a late answer about the outlet before', async () => {
    sent = playBackEnd(async ({ path }) => {
      if (!AUTHORITY.test(path)) return { body: {} };
      const isOld = path.endsWith('=1042');
      // The answer about the old outlet takes 1000 ms and that about the new one 100 ms, so they
      // arrive in reverse order. The 2000 ms settled below cover both, and the late refusal must
      // not overwrite ACTIVE.
      await new Promise((resolve) => setTimeout(resolve, isOld ? 1000 : 100));
      return { body: isOld ? forbidden : { isKumraEmployeeSalesAvailable: true } };
    });
    await openHome(EMPLOYEE);
    act(() => store.dispatch(setOutletCode('2077')));
    await settle(2000);
    expect(questionsOfAuthority()).toHaveLength(2);
    expect(user().authority.state).toBe('ACTIVE');
  });

  test('is not asked about without three names', async () => {
    // Two words give no middle name, and then no request may go out at all.
    await openHome({ ...EMPLOYEE, display_name: 'Орлов Максим' });
    expect(questionsOfAuthority()).toEqual([]);
  });
});

test('whoever comes home finds no popup open, but is told of an invalid outlet', async () => {
  await openHome();
  // The popup is opened on another screen, so that it is the return of focus to the home screen
  // that closes it or, for BLOCKED_OUTLET, leaves it open.
  const comeBackWith = async (name: 'SUPPORT' | 'BLOCKED_OUTLET') => {
    act(() => navigate('ScanSIM'));
    act(() => store.dispatch(showPopupAction({ name, type: POPUP_TYPES.FULLSCREEN })));
    act(pop);
    await settle();
  };
  await comeBackWith(POPUP_NAMES.SUPPORT);
  expect(popup()).toBeUndefined();
  await comeBackWith(POPUP_NAMES.BLOCKED_OUTLET);
  expect(popup()).toBe('BLOCKED_OUTLET');
});

test('the back key that closes a popup does not leave the app too', async () => {
  const lifecycle = phone('lifecycle');
  // The counter belongs to the shared phone, so it is set to zero before anything is pressed. It
  // must still be zero at the end: the press was taken by the popup and did not leave the app.
  lifecycle.timesLeft = 0;
  await openHome();
  fireEvent.press(screen.getByRole('button', { name: 'Позвонить в поддержку' }));
  let isTaken = false;
  act(() => {
    isTaken = lifecycle.pressBack();
  });
  expect([popup(), isTaken, lifecycle.timesLeft]).toEqual([undefined, true, 0]);
});

test('a home that was loaded ahead has the tiles that the token gives in its first frame', async () => {
  store.dispatch(finishRegAction());
  store.dispatch(changeUserRoleAction(UserRole.SELLER));
  await setValue('token', tokenOf({ permissions: ['DV:NewBCOrderScreen'] }));
  // With canVsm false the internet tile can come only from the token's permission, which makes it
  // proof that the token was known in the first frame.
  answers = (path) =>
    path.includes('/outletCode/') ? { canSale: true, canVsm: false } : undefined;
  // The promise is awaited only after settle, since loading may wait on timers that stand still
  // until the clock is moved.
  const entering = whileSellerLoads(async () => true);
  await settle();
  expect(await entering).toBe(true);
  expect(user().canVsm).toBe(false);

  openScreen(MainScreen, { name: 'MainScreen' });
  // This check stands before any settle on purpose; after one, a tile that appeared late would
  // pass too.
  expect(screen.getByRole('button', { name: INTERNET })).toBeOnTheScreen();
  await settle();
});

test('a seller who was lost to poor reception is known as soon as the connection is back', async () => {
  // Clears the outlet that beforeEach set, so that the seller is wholly unknown when the screen
  // opens.
  store.dispatch(clearUserDataAction());
  sent = playBackEnd(() => 'no answer');
  await openHome();
  const outlet = () => screen.getByRole('button', { name: /Торговая точка/ });
  expect(outlet()).toBeDisabled();

  sent = playBackEnd(({ path }) => {
    if (path.endsWith('/ActiveSalesOffice')) return { body: { salesOfficeId: 1042 } };
    if (path.includes('/outletCode/1042')) return { body: { canSale: false, salesChanelId: 7 } };
    return { body: path === '/auth/secured/user' ? { userId: 7 } : {} };
  });
  const comeBack = async () => {
    act(() => phone('lifecycle').moveTo('background'));
    act(() => phone('lifecycle').moveTo('active'));
    await settle();
  };
  act(phone('network').report);
  await settle();
  expect(outlet()).toHaveTextContent(/1042/);
  expect(outlet()).toBeEnabled();
  expect(screen.getByRole('button', { name: SIM })).toBeDisabled();
  // Several events may lead to loading the outlet's rights, but a recovered connection must ask
  // for them just once.
  expect(sent.filter(({ path }) => path.includes('/outletCode/'))).toHaveLength(1);

  // The list is emptied in place, because the back end goes on writing to this same array. Once
  // all is known, a return from the background sends nothing.
  sent.length = 0;
  await comeBack();
  expect(sent).toEqual([]);
});

test('what another outlet permits is asked for again when the answer was lost', async () => {
  const answerWith = (info: object) =>
    playBackEnd(({ path }) => ({
      body:
        path === '/auth/secured/user' ? { userId: 7 } : path.includes('/outletCode/') ? info : {},
    }));
  answerWith({ canSale: true, salesChanelId: 7 });
  await openHome();
  act(() => store.dispatch(setOutletCode('2077')));
  // The answers change before any time is allowed to pass since the change of outlet. The tile
  // must end up following canSale: false from the second set, not the true that the first one
  // gave.
  answerWith({ canSale: false, salesChanelId: 3 });
  act(phone('network').report);
  await settle();
  expect(screen.getByRole('button', { name: SIM })).toBeDisabled();
});

test('until the active outlet is named the one of the profile serves, also to a sale that has begun', async () => {
  store.dispatch(clearUserDataAction());
  store.dispatch(finishRegAction());
  const OUTLET = '/salesofficelimitationsservice/api/v1/ActiveSalesOffice';
  let answerOutlet = () => {};
  sent = playBackEnd(({ path }) => {
    if (path === OUTLET) {
      // The question stays open until the test calls answerOutlet, which always belongs to the
      // latest question asked. That lets an answer arrive in the middle of a sale.
      return new Promise((resolve) => {
        answerOutlet = () => resolve({ body: { salesOfficeId: 1042 } });
      });
    }
    if (path.includes('/outletCode/7')) return { body: { canSale: false, salesChanelId: 3 } };
    return { body: path === '/auth/secured/user' ? { userId: 7, outletCode: '7' } : {} };
  });
  const questions = () => sent.filter(({ path }) => path === OUTLET).length;
  const report = async () => {
    act(phone('network').report);
    await settle();
  };
  await openHome();
  await report();
  // The report found the first question still open and did not add a second one.
  expect(questions()).toBe(1);

  // The first question has no answer.
  await settle(30_000);
  // After this wait the home screen falls back on outlet 7 of the profile, and with it on that
  // outlet's canSale: false.
  expect(screen.getByRole('button', { name: /Торговая точка 7/ })).toBeEnabled();
  expect(screen.getByRole('button', { name: SIM })).toBeDisabled();

  act(() => navigate('ScanSIM'));
  await report();
  // Away from the home screen a network report asks nothing, and the question comes only after the
  // return.
  expect(questions()).toBe(1);
  act(pop);
  await report();
  expect(questions()).toBe(2);

  act(() => navigate('ScanSIM'));
  answerOutlet();
  await settle();
  // The answer 1042 came while a sale was open, so the outlet must stay as it was when that sale
  // began.
  expect(user().userProfile.outletCode).toBe('7');
  // A sale that ends leads into a new home.
  act(() => reset('MainScreen'));
  await settle();
  answerOutlet();
  await settle();
  expect(screen.getByRole('button', { name: /Торговая точка 1042/ })).toBeEnabled();
  await report();
  // Three questions in all: the last report adds none, as the active outlet is known by then.
  expect(questions()).toBe(3);
});

test('the way to sell eSIMs is looked for again when that failed, and not when there is none', async () => {
  const REGIONS = /ShopRegions/;
  let status = 503;
  let regions: object[] = [];
  sent = playBackEnd(({ path }) => {
    if (path.includes('/Branches/')) return { body: { branches: [{ id: 501 }] } };
    return REGIONS.test(path) ? { status, body: { data: regions } } : { body: {} };
  });
  // Leaves the home screen and comes back, and returns how many region requests that return of
  // focus caused.
  const lookAround = async () => {
    sent.length = 0;
    act(() => navigate('ScanSIM'));
    act(pop);
    await settle();
    return sent.filter(({ path }) => REGIONS.test(path)).length;
  };
  await openHome();
  status = 200;
  // The 503 at the opening is retried once. The answer is then an empty list, which counts as a
  // result, so the next return asks nothing.
  expect(await lookAround()).toBe(1);
  expect(await lookAround()).toBe(0);

  status = 503;
  act(() => store.dispatch(setOutletCode('2077')));
  await settle();
  status = 200;
  // The branchId matches the branch 501 from the other answer, and that link gives the outlet its
  // site and so enables the eSIM tile.
  regions = [{ branchId: 501, siteId: 'moscow' }];
  expect(await lookAround()).toBe(1);
  expect(screen.getByRole('button', { name: ESIM })).toBeEnabled();
});

test('the recognition database can be downloaded later', async () => {
  const reader = phone('documentReader');
  store.dispatch(setRegulaDownloadedAction(false));
  await openHome();
  // The default 2500 ms is enough for a download to end, while 700 ms stops it at 25%.
  const press = async (button: string, time = 2500) => {
    fireEvent.press(screen.getByText(button));
    await settle(time);
  };

  await press('Скачать модуль', 700);
  expect(screen.getByText('Загружено 25%')).toBeOnTheScreen();
  await press('Прервать');
  expect(popup()).toBeUndefined();

  // The failure makes the second attempt fail, and it is lifted before the repeat so that the
  // third one succeeds.
  reader.failure = 'No space left';
  await press('Скачать модуль');
  reader.failure = undefined;
  await press('Повторить');
  await press('Отлично');
  expect(popup()).toBeUndefined();
  expect(screen.queryByText('Скачать модуль')).toBeNull();
  const events = phone('analytics').reports.flatMap(({ operation, values: [, parameters] }) =>
    operation === 'logEvent' ? Object.values(parameters as object).at(-1) : [],
  );
  // Only the last seven events count, as the phone may have recorded others before. The
  // interrupted attempt reports an error right after its cancel, though no popup shows it, and a
  // repeat is reported under its own name instead of as another tap.
  expect(events.slice(-7)).toEqual([
    'regula_download_tap',
    'regula_download_cancel',
    'regula_download_error',
    'regula_download_tap',
    'regula_download_error',
    'regula_download_error_repeat',
    'regula_download_success',
  ]);
});

test('a download that ends while the seller is elsewhere opens nothing there', async () => {
  store.dispatch(setRegulaDownloadedAction(false));
  await openHome();
  fireEvent.press(screen.getByText('Скачать модуль'));
  // The back key closes the progress popup but does not interrupt the download, which is what lets
  // it end on the other screen.
  act(() => void phone('lifecycle').pressBack());
  act(() => navigate('ScanSIM'));
  await settle(2500);
  expect(store.getState().persist.isRegulaDownloaded).toBe(true);
  expect(popup()).toBeUndefined();
});
