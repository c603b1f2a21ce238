/*
 * Plays the biometry offer from opening to exit with the real Redux store, a pretended phone and a
 * pretended back end. A row of the table sets the role, the sensor and the button, and names the
 * text and the analytics event to expect.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserRole } from '@/app/config/userRole';
import { togglePinReenterAction } from '@/app/store/appSlice';
import { changeUserRoleAction, signOutAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { LoginWithBiometry } from './LoginWithBiometry';

const settle = () => act(() => jest.advanceTimersByTimeAsync(10));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'info').mockImplementation();
  // The store is shared by the rows, so signing out clears what the row before left in it.
  store.dispatch(signOutAction());
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// In the second row the sensor refuses, yet the "enable" event is expected: it tells which button
// was pressed, not how the test went.
test.each([
  {
    role: UserRole.SELLER,
    kind: 'face',
    passes: true,
    button: 'Включить',
    text: 'Входи в приложение с помощью сканера лица',
    event: 'enable_facia_recognition_login',
  },
  {
    role: UserRole.SELLER,
    kind: 'fingerprint',
    passes: false,
    button: 'Включить',
    text: /^Настрой вход/,
    event: 'enable_setting_fingerprintLogin',
  },
  {
    role: UserRole.COURIER,
    kind: 'fingerprint',
    passes: true,
    button: 'Пропустить',
    text: /^Настрой вход/,
    event: 'skip_setting_fingerprintLogin',
  },
  {
    role: UserRole.DEALER,
    kind: 'face',
    passes: true,
    button: 'Пропустить',
    text: /^Входите/,
    event: 'dealer_skip_biometry',
  },
] as const)('$role: "$button" with $kind passing: $passes ends the sign-in', async (offer) => {
  const sent = playBackEnd(() => ({}));
  // Set before the screen opens, because the screen asks the sensor for its kind as soon as it is
  // mounted.
  Object.assign(phone('biometry'), { kind: offer.kind, passes: offer.passes });
  store.dispatch(changeUserRoleAction(offer.role));
  // Whatever the way out, a code that was asked for after an absence has been replaced.
  store.dispatch(togglePinReenterAction(true));
  openScreen(LoginWithBiometry);
  await settle();
  expect(screen.getByText(offer.text)).toBeOnTheScreen();
  fireEvent.press(screen.getByText(offer.button));
  await settle();
  // A second way out after the first must do nothing. Otherwise the last event reported would be a
  // skip, even where "Включить" was pressed.
  fireEvent.press(screen.getByLabelText('Закрыть'));
  await settle();

  const { persist, app } = store.getState();
  expect(persist).toMatchObject({ isRegistered: true, isAuthenticated: true });
  expect(app).toMatchObject({ pinReenterNeeded: false, isLoading: false });
  // True only for the first row: the second fails the sensor, and the other two skip.
  expect(persist.persistSession.useBiometry).toBe(offer.button === 'Включить' && offer.passes);
  expect(JSON.stringify(phone('analytics').reports.at(-1))).toContain(offer.event);
  const messages = sent.filter(({ path }) => path.endsWith('/pushToken'));
  expect(messages).toHaveLength(offer.role === UserRole.SELLER ? 1 : 0);
});
