/*
 * Checks how long FlashMessage shows the store's error message and who may clear it. Messages are
 * raised through the real store, and a fake clock is moved by hand. The stored message and the
 * text on the screen are looked at separately, because the text outlives the message while it
 * slides away.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { colors } from '@/app/config/colors';
import { hideErrorMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { FlashMessage } from './FlashMessage';

beforeEach(() => {
  jest.useFakeTimers();
  // The store is shared by all tests here, so a message left by the last one has to go first.
  store.dispatch(hideErrorMessageAction());
});
afterEach(() => jest.useRealTimers());

/**
 * Keyed by name, so a rerender with 'Lower' alone unmounts 'Upper' and keeps the other banner
 * mounted.
 */
const banners = (...names: string[]) => (
  <Provider store={store}>
    {names.map((name) => (
      <FlashMessage key={name} testID={name} />
    ))}
  </Provider>
);

const raise = (...message: Parameters<typeof showErrorMessageAction>) =>
  act(() => store.dispatch(showErrorMessageAction(...message)));
const later = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const band = () => screen.getByTestId(/Band\$/);
const stored = () => store.getState().app.errorMessage;

test('each message is shown for four seconds, then slides away with its text', () => {
  render(banners('Screen'));
  raise('Первое');
  later(3000);
  raise('Второе');
  // The four seconds start anew with the second message: counted from the first, it would be gone
  // after 1000 ms.
  later(3999);
  expect(stored()).toBe('Второе');
  later(1);
  expect(stored()).toBeUndefined();
  later(900);
  expect(screen.getByText('Второе')).toBeOnTheScreen();
  later(200);
  expect(screen.queryByText('Второе')).toBeNull();
});

test('a message of blanks is none', () => {
  render(banners('Screen'));
  raise(' \n');
  expect(screen.queryByTestId(/Band\$/)).toBeNull();
});

test('a message that comes while the last one slides away takes its place at once', () => {
  render(banners('Screen'));
  raise({ errorMessage: 'Скопировано', errorMessageColor: colors.blue });
  expect(band()).toHaveStyle({ backgroundColor: colors.blue });
  later(4500);
  raise('Ошибка');
  later(0);
  expect(screen.getByText('Ошибка')).toBeOnTheScreen();
  expect(band()).toHaveStyle({ backgroundColor: colors.red });
  expect(band()).toHaveAnimatedStyle({ transform: [{ translateY: 0 }] });
  // Well past the time at which the first message would have finished sliding, which must not take
  // the new one along.
  later(2000);
  expect(screen.getByText('Ошибка')).toBeOnTheScreen();
});

// With 1500 ms on the screen the message is cleared when its banner leaves; with 0 ms it stays for
// the banner below.
test.each([
  { what: 'had been read', raisedBefore: 1500, expected: undefined },
  { what: 'was raised with the change of screen', raisedBefore: 0, expected: 'Текст' },
])('leaving a screen whose message $what', ({ raisedBefore, expected }) => {
  render(banners('Upper', 'Lower'));
  raise('Текст');
  later(raisedBefore);
  screen.rerender(banners('Lower'));
  expect(stored()).toBe(expected);
});

test('a banner that leaves keeps its hands off a message that it never showed', () => {
  render(banners('Upper', 'Lower'));
  raise('Прочитано');
  later(2000);
  // Both changes go into one act, so 'Upper' leaves just as the new message arrives. Its own
  // message was up for 2000 ms, yet only that one may be cleared.
  act(() => {
    store.dispatch(showErrorMessageAction('Новое'));
    screen.rerender(banners('Lower'));
  });
  expect(stored()).toBe('Новое');
});
