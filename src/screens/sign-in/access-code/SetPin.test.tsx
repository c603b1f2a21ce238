/*
 * Drives the real SetPin screen by pressing its digits and reads the outcome from the store, the
 * protected storage and the navigation stack. The back end, the phone's sensor and the clock are
 * played, so a test sets the sensor it depends on before the screen opens. The store is shared by
 * all tests here, which is why its state is put back before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { getValue } from '@/api/protectedStore';
import { UserRole } from '@/app/config/userRole';
import { togglePinReenterAction } from '@/app/store/appSlice';
import { changeUserRoleAction, signInWFMAction, signOutAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { asItCame } from '@/platform/shapes';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { SetPin } from './SetPin';

/**
 * Read through a function, as getState returns the state of that moment and a kept reference would
 * go stale after the next dispatch.
 */
const persist = () => store.getState().persist;
const app = () => store.getState().app;

/**
 * The screen goes on after a pause and several awaited steps, so the faked clock has to move, with
 * promises running in between, before anything is expected.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(300));
const enter = async (digits: string) => {
  for (const digit of digits) fireEvent.press(screen.getByText(digit));
  await settle();
};

let sent: ReturnType<typeof playBackEnd>;

// The clock is faked before a screen can set a timer. The role comes after the sign-out, so that
// each test starts as a seller, whose informal titles the tests look for.
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  sent = playBackEnd(() => ({}));
  store.dispatch(signOutAction());
  store.dispatch(togglePinReenterAction(undefined));
  store.dispatch(changeUserRoleAction(UserRole.SELLER));
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// Without a sensor the confirmed code ends the sign-in at once, which the last expectations rely
// on.
test('a code has to be repeated; after three other ones it is made up anew', async () => {
  phone('biometry').kind = null;
  openScreen(SetPin);
  await enter('2580');
  for (const repeat of ['2581', '1111']) {
    await enter(repeat);
    expect(app().errorMessage).toBe('Коды не совпадают');
    expect(screen.getByText('Повтори код доступа')).toBeOnTheScreen();
  }
  // The third mismatch in a row, after 2581 and 1111, throws the first entry away as well, so the
  // title asks for a new code again.
  await enter('2222');
  expect(app().errorMessage).toBe('Слишком много попыток ввести код');
  expect(screen.getByText('Придумай код доступа')).toBeOnTheScreen();
  // The arrow drops 1234 as the first entry. The 2580 that follows therefore counts as a first
  // entry, not as a wrong repeat, and registers nobody yet.
  await enter('1234');
  fireEvent.press(screen.getByLabelText('Назад'));
  await enter('2580');
  expect(persist().isRegistered).toBe(false);

  // Deleting turns 258 into 25, and 80 completes it to 2580, which matches the first entry.
  await enter('258');
  fireEvent.press(screen.getByLabelText('Удалить'));
  await enter('80');
  expect(await getValue('pin', asItCame)).toBe('2580');
  expect(persist()).toMatchObject({ isRegistered: true, isAuthenticated: true });
  expect(sent.map(({ path }) => path)).toEqual(['/auth/secured/user/pushToken']);
});

// Six presses come without a pause: 2580 fills the entry, and both nines must vanish instead of
// starting the repeat.
test('digits that come too fast belong to neither entry', async () => {
  openScreen(SetPin);
  for (const digit of '258099') fireEvent.press(screen.getByText(digit));
  await settle();
  expect(screen.getByLabelText('Введено цифр: 0 из 4')).toBeOnTheScreen();
  expect(screen.getByText('Повтори код доступа')).toBeOnTheScreen();
});

test('where there is a sensor it is offered next', async () => {
  phone('biometry').kind = 'fingerprint';
  openScreen(SetPin, { leadsTo: ['LoginWithBiometry'] });
  await enter('2580');
  await enter('2580');
  expect(whereabouts().routes).toEqual(['LoginWithBiometry']);
  expect(persist().isRegistered).toBe(false);
});

// Each role breaks off to its own start, and the "main" stack swaps just the top screen.
test.each([
  { navigator: 'registration', role: UserRole.COURIER, leadsTo: ['Authorization'] },
  { navigator: 'registration', role: UserRole.DEALER, leadsTo: ['DealerAuthorizationScreen'] },
  // What the seller was doing before the code was asked for stays.
  { navigator: 'main', role: UserRole.SELLER, leadsTo: ['MainScreen', 'LoginWithPin'] },
])('$role breaks off in the stack "$navigator"', async ({ navigator, role, leadsTo }) => {
  store.dispatch(changeUserRoleAction(role));
  store.dispatch(signInWFMAction());
  openScreen(SetPin, { above: ['MainScreen'], params: { navigator }, leadsTo });
  fireEvent.press(screen.getByLabelText('Закрыть'));
  await settle();
  fireEvent.press(screen.getByText('Прервать'));
  await settle();
  expect(whereabouts().routes).toEqual(leadsTo);
  // Only a single sign-on that led here is taken back.
  expect(persist().isWfmAuthenticated).toBe(navigator === 'main');
  expect(app()).toMatchObject({ popup: undefined, isLoading: false });
});
