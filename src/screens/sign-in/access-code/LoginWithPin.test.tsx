/*
 * Exercises the access code screen against the real Redux store, with the protected storage, the
 * sensor and the back end played by test doubles. `openLock` prepares storage and state, opens the
 * screen and lets it settle; `enter` types a code. The tests then look at four places: the route,
 * the store, the stored values and the requests sent. They cover lost attempts, right codes with
 * various answers, biometry, a forgotten code and the dealer's differences.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getValue, setValue } from '@/api/protectedStore';
import { UserRole } from '@/app/config/userRole';
import { hideErrorMessageAction, togglePinReenterAction } from '@/app/store/appSlice';
import {
  changeUserRoleAction,
  useBiometryAction as chooseBiometry,
  finishRegAction,
  requestReAuthAction,
  setPhoneNumberAction,
  signInWFMAction,
} from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { biometry } from '@/platform/biometry';
import { protectedStorage } from '@/platform/protectedStorage';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { LoginWithPin } from './LoginWithPin';

const CODE = '2580';
const CHECK = '/auth/secured/user/session/check';
/**
 * Used both as a message to be shown and as the text that tells a blocked account from another
 * error.
 */
const BLOCKED = 'Учетная запись пользователя заблокирована. Обратись к своему дилеру';

const persist = () => store.getState().persist;
const app = () => store.getState().app;
/**
 * Stored counts may be strings or numbers, so both are made a number. If nothing is stored the
 * result is NaN, which equals no expected count.
 */
const attempts = async () => Number(await getValue('remainedPinAuthAttemts', asItCame));

interface Lock {
  /**
   * Replaces the default as a whole: `{}` means that no code is stored. The token 'T' is written
   * in any case, unless an entry overrides it.
   */
  stored?: Record<string, unknown>;
  role?: UserRole;
  phoneNumber?: string;
  /**
   * True for a return after an absence, false for a start of the app.
   */
  isReentry?: boolean;
  hasBiometry?: boolean;
}

/** The code screen as it stands at the start of the app, or over the work after an absence. */
async function openLock({
  stored = { pin: CODE },
  role = UserRole.SELLER,
  phoneNumber = '9580000001',
  isReentry = false,
  hasBiometry = false,
}: Lock = {}) {
  // Storage and state are filled before the screen opens, because it reads them on opening.
  for (const [key, value] of Object.entries({ token: 'T', ...stored })) await setValue(key, value);
  store.dispatch(changeUserRoleAction(role));
  store.dispatch(setPhoneNumberAction(phoneNumber));
  store.dispatch(chooseBiometry(hasBiometry));
  store.dispatch(finishRegAction());
  // The two cases differ here: a start asks for authentication again on top of a finished
  // registration, while a return only raises the flag for entering the code once more.
  if (!isReentry) store.dispatch(requestReAuthAction());
  store.dispatch(togglePinReenterAction(isReentry || undefined));
  openScreen(LoginWithPin, {
    name: 'LoginWithPin',
    leadsTo: ['LoginWithPassword', 'UpdateRequired'],
  });
  await settle();
}

/**
 * Moves the fake clock by 300 ms inside `act`, so that timers and promises that are due finish
 * before the next expectation.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(300));
/**
 * Finds keys by their digit and throws if they are not drawn, so a code can be typed only while
 * the keypad is on the screen.
 */
const press = (digits: string) => {
  for (const digit of digits) fireEvent.press(screen.getByText(digit));
};
const enter = async (digits: string) => {
  press(digits);
  await settle();
};

/**
 * Tests that need other answers assign a new list. `paths` reads the variable when called, so it
 * follows the latest one.
 */
let sent: ReturnType<typeof playBackEnd>;
const paths = () => sent.map(({ path }) => path);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  const { entries } = phone('protectedStorage');
  // Emptied in place, since the pretended storage outlives a test and an old code or count would
  // change the next one.
  for (const key of Object.keys(entries)) delete entries[key];
  sent = playBackEnd(() => ({}));
  // A message left from the test before would break the case that expects none.
  store.dispatch(hideErrorMessageAction());
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// Starting from three attempts, '1111' leaves 2, '2222' leaves 1, and '3333' removes the code,
// turns biometry off and leads to the password.
test('wrong codes use up the attempts, and only the password is left', async () => {
  await openLock({ hasBiometry: true });
  expect(screen.queryByText(/попыт/)).toBeNull();
  await enter('1111');
  expect(screen.getByText('Осталось 2 попытки ввода')).toBeOnTheScreen();
  // A digit after a wrong code begins the next one.
  await enter('2222');
  expect(screen.getByText('Осталась 1 попытка ввода')).toBeOnTheScreen();
  expect(await attempts()).toBe(1);
  await enter('3333');
  expect(whereabouts().routes).toEqual(['LoginWithPassword']);
  expect(app().errorMessage).toMatch(/^Превышено количество попыток/);
  expect(await getValue('pin', asItCame)).toBeUndefined();
  expect(persist().isAuthenticated).toBe(false);
  expect(persist().persistSession.useBiometry).toBe(false);
  // Wrong codes are found out on the phone itself; the back end hears nothing of them.
  expect(sent).toEqual([]);
});

test('the next code is taken only when the lost attempt is stored', async () => {
  await openLock();
  // Kept before the spy replaces it, so that the held write can still reach the storage in the
  // end.
  const write = protectedStorage.write;
  let goOn = () => {};
  jest.spyOn(protectedStorage, 'write').mockImplementation(async (...entry) => {
    await new Promise<void>((resolve) => {
      goOn = resolve;
    });
    await write(...entry);
  });
  await enter('1111');
  // Even the right code is ignored while the write is held: no request goes out. Otherwise a guess
  // could be made before the last one was counted.
  await enter(CODE);
  expect(screen.queryByText(/попыт/)).toBeNull();
  expect(sent).toEqual([]);
  goOn();
  await settle();
  expect(screen.getByText('Осталось 2 попытки ввода')).toBeOnTheScreen();
  // One attempt is gone, not two: the code typed during the wait was not counted as wrong.
  expect(await attempts()).toBe(2);
});

// The count is accepted as a string or a number. Zero leads to the password with a message; with
// no stored code the password opens without one, although the count is zero there too.
test.each([
  { stored: { pin: CODE, remainedPinAuthAttemts: '1' }, shown: 'Осталась 1 попытка ввода' },
  { stored: { pin: CODE, remainedPinAuthAttemts: 2 }, shown: 'Осталось 2 попытки ввода' },
  { stored: { pin: CODE, remainedPinAuthAttemts: '0' }, message: /^Превышено/ },
  { stored: { remainedPinAuthAttemts: '0' } },
])('opened with $stored', async ({ stored, shown, message }) => {
  await openLock({ stored });
  if (shown) expect(screen.getByText(shown)).toBeOnTheScreen();
  else expect(whereabouts().routes).toEqual(['LoginWithPassword']);
  if (message) expect(app().errorMessage).toMatch(message);
  else expect(app().errorMessage).toBeUndefined();
});

test('nothing can be entered before the stored code is known', async () => {
  const read = protectedStorage.read;
  let isSlow = true;
  jest.spyOn(protectedStorage, 'read').mockImplementation(async (key) => {
    // Looks again every 50 ms of fake time, so reads stay pending until the test lets them go.
    while (isSlow) await new Promise((resolve) => setTimeout(resolve, 50));
    return read(key);
  });
  await openLock({ stored: {} });
  // The keypad is not drawn yet, so there is no key to press.
  expect(screen.queryByText('1')).toBeNull();
  isSlow = false;
  await settle();
  expect(whereabouts().routes).toEqual(['LoginWithPassword']);
});

/**
 * The order matters, since the lists are compared with `toEqual`.
 */
const AT_THE_START = [
  '/auth/public/auth/check/version/soft',
  CHECK,
  '/salesofficelimitationsservice/api/v1/ActiveSalesOffice',
  '/auth/secured/user',
  '/auth/public/auth/enter',
];

describe('a right code', () => {
  test.each([
    {
      moment: 'at the start',
      isReentry: false,
      asked: [...AT_THE_START, '/auth/secured/user/pushToken'],
    },
    { moment: 'after an absence', isReentry: true, asked: [CHECK] },
  ])('lets in $moment', async ({ isReentry, asked }) => {
    await openLock({ isReentry, stored: { pin: CODE, remainedPinAuthAttemts: '1' } });
    await enter(CODE);
    expect(persist().isAuthenticated).toBe(true);
    expect(app()).toMatchObject({ pinReenterNeeded: false, isLoading: false });
    // A right code restores the full three attempts, although only one was left.
    expect(await attempts()).toBe(3);
    expect(paths()).toEqual(asked);
  });

  // A refusal is a 403 or a result of type ERROR in a successful answer. Its text is shown;
  // without one, the general message takes its place. Either way the stored code is gone.
  test.each([
    { answer: { status: 403, body: { resultInfo: 'Сессия закрыта' } }, message: 'Сессия закрыта' },
    { answer: { body: { resultType: 'ERROR', resultInfo: 'Занято' } }, message: 'Занято' },
    { answer: { status: 403 }, message: 'Что-то пошло не так. Попробуй повторить запрос позднее' },
  ])('whose session is refused with $answer ends it', async ({ answer, message }) => {
    sent = playBackEnd(() => answer);
    await openLock();
    await enter(CODE);
    expect(persist()).toMatchObject({ isRegistered: false, isAuthenticated: false });
    expect(await getValue('pin', asItCame)).toBeUndefined();
    expect(app()).toMatchObject({ errorMessage: message, isLoading: false });
  });

  // None of these answers counts as a refusal: no connection, a server error or a page that is not
  // JSON, even with status 403. An ERROR body changes nothing when the status is 503. Only 426
  // leaves the screen, for the update notice.
  test.each([
    { answer: 'no answer' as const, route: 'LoginWithPin' },
    { answer: { status: 504 }, route: 'LoginWithPin' },
    { answer: { status: 502, text: '<html>' }, route: 'LoginWithPin' },
    {
      answer: { status: 503, body: { resultType: 'ERROR', resultInfo: 'Ведутся работы' } },
      route: 'LoginWithPin',
    },
    { answer: { text: '<html>' }, route: 'LoginWithPin' },
    { answer: { status: 403, text: '<html>' }, route: 'LoginWithPin' },
    { answer: { status: 426, body: {} }, route: 'UpdateRequired' },
  ])('stays good for later after $answer', async ({ answer, route }) => {
    sent = playBackEnd(() => answer);
    await openLock();
    await enter(CODE);
    expect(whereabouts().routes.at(-1)).toBe(route);
    expect(persist()).toMatchObject({ isRegistered: true, isAuthenticated: false });
    expect(await getValue('pin', asItCame)).toBe(CODE);
    // Nothing was written to the count, so a failure of the network costs no attempt.
    expect(await getValue('remainedPinAuthAttemts', asItCame)).toBeUndefined();
  });

  test('is checked once, and opens nothing to the next session', async () => {
    let answer = () => {};
    sent = playBackEnd(async () => {
      await new Promise<void>((resolve) => {
        answer = resolve;
      });
      return {};
    });
    await openLock();
    await enter(CODE);
    // Typed while the first check is still waiting: the requests below appear once, not twice.
    await enter(CODE);
    expect(paths()).toEqual(AT_THE_START);
    await setValue('token', 'of somebody else');
    answer();
    await settle();
    expect(persist().isAuthenticated).toBe(false);
  });
});

describe('biometry', () => {
  // Runs after the outer setup, so these tests begin with a face sensor that accepts.
  beforeEach(() => Object.assign(phone('biometry'), { kind: 'face', passes: true }));

  test('lets in at once, and after an absence leaves the attempts as they are', async () => {
    await openLock({
      hasBiometry: true,
      isReentry: true,
      stored: { pin: CODE, remainedPinAuthAttemts: '1' },
    });
    expect(app().pinReenterNeeded).toBe(false);
    // The count stays 1 here, whereas typing the right code would set it back to 3.
    expect(await attempts()).toBe(1);
    expect(paths()).toEqual([CHECK]);
  });

  // Biometry is asked for only when it is switched on and a code is stored; each row takes one of
  // the two away.
  test.each<Lock>([{ hasBiometry: false }, { hasBiometry: true, stored: {} }])(
    'is not asked for with %j',
    async (lock) => {
      const confirm = jest.spyOn(biometry, 'confirm');
      await openLock(lock);
      expect(confirm).not.toHaveBeenCalled();
    },
  );

  // The status is 500 in both rows, so it is the text that decides: the blocked message ends the
  // registration, another error only keeps the user out.
  test.each([
    { resultInfo: BLOCKED, isRegistered: false },
    { resultInfo: 'Внутренняя ошибка', isRegistered: true },
  ])('refused with "$resultInfo" keeps the session: $isRegistered', async (outcome) => {
    sent = playBackEnd(() => ({ status: 500, body: { resultInfo: outcome.resultInfo } }));
    await openLock({ hasBiometry: true });
    expect(persist()).toMatchObject({ isRegistered: outcome.isRegistered, isAuthenticated: false });
  });

  test('can be tried again with its key', async () => {
    // Makes the attempt that starts by itself on opening fail; the sensor accepts again before the
    // key is pressed.
    phone('biometry').passes = false;
    await openLock({ hasBiometry: true });
    phone('biometry').passes = true;
    fireEvent.press(screen.getByLabelText('Войти по лицу'));
    await settle();
    expect(persist().isAuthenticated).toBe(true);
  });
});

describe('a forgotten code', () => {
  const forget = async () => {
    fireEvent.press(screen.getByText('Не помню код'));
    await settle();
  };

  test('is replaced by way of the password', async () => {
    sent = playBackEnd(() => ({ status: 422, body: { resultTitle: 'Авторизация' } }));
    await openLock();
    await forget();
    expect(whereabouts().routes).toEqual(['LoginWithPassword']);
    expect(await getValue('pin', asItCame)).toBeUndefined();
    expect(app().isLoading).toBe(false);
  });

  // The status is 422 as in the test before. This time the title and text of the body say that the
  // number is blocked, so the session ends instead of going on to the password.
  test('ends the session of a number that is blocked for inactivity', async () => {
    const body = { resultTitle: 'Заблокирован по неактивности', resultInfo: BLOCKED };
    sent = playBackEnd(() => ({ status: 422, body }));
    await openLock();
    await forget();
    expect(persist().isRegistered).toBe(false);
    expect(app().errorMessage).toBe(BLOCKED);
  });

  test('after a single sign-on leads to a new one, for there is no password', async () => {
    store.dispatch(signInWFMAction());
    await openLock({ phoneNumber: '' });
    await forget();
    await waitFor(() => expect(persist().isRegistered).toBe(false));
    expect(persist().isWfmAuthenticated).toBe(false);
    // The route does not change here; the end of the session shows in the store.
    expect(whereabouts().routes).toEqual(['LoginWithPin']);
    expect(paths()).not.toContain('/auth/public/auth/enter');
  });
});

// With one attempt left, a single wrong code is enough. A seller would go on to the password
// without any request; a dealer has no key for a forgotten code, and the logout is the one request
// sent.
test('a dealer is addressed formally, and signed out when the attempts are used up', async () => {
  await openLock({
    role: UserRole.DEALER,
    stored: { pin: CODE, remainedPinAuthAttemts: '1' },
  });
  expect(screen.getByText('Введите код доступа')).toBeOnTheScreen();
  expect(screen.queryByText('Не помню код')).toBeNull();
  await enter('1111');
  expect(paths()).toEqual([expect.stringContaining('/auth/user/logout/COMMON_LOGOUT')]);
  expect(persist().isRegistered).toBe(false);
});
