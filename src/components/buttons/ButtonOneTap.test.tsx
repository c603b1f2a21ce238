/*
 * Checks, on fake timers, when ButtonOneTap lets a second press through: once the lock time is
 * over, or as soon as `disabled` changes. Presses are counted on a mock, and time moves only
 * through `later`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextStyled } from '../text/TextStyled';
import { ButtonOneTap } from './ButtonOneTap';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Wrapped in `act`, so that the unlocking done by a timer is rendered before the next tap.
 */
const later = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const tap = () => fireEvent.press(screen.getByRole('button'));

test.each([
  { timeout: undefined, lockTime: 1000 },
  { timeout: 0, lockTime: 1000 },
  { timeout: 300, lockTime: 300 },
])('with timeout $timeout a second tap counts after $lockTime ms', ({ timeout, lockTime }) => {
  const onPress = jest.fn();
  render(<ButtonOneTap onPress={onPress} timeout={timeout} title="Отправить" />);
  tap();
  // For a lock of 300 the taps fall at 0, 299 and 300 ms: the first counts, the second is ignored,
  // the third counts again.
  later(lockTime - 1);
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
  later(1);
  tap();
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('what the caller says of `disabled` ends the lock at once', () => {
  const onPress = jest.fn();
  const button = (disabled: boolean) => (
    <ButtonOneTap disabled={disabled} onPress={onPress} title="Отправить" />
  );
  render(button(false));
  tap();
  screen.rerender(button(true));
  // Long past the lock time, so a timer left over from the first tap would have unlocked the
  // disabled button by now.
  later(5000);
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
  // No time passes after this: the change of `disabled` alone must open the button.
  screen.rerender(button(false));
  tap();
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('children take the place of the face and share the lock', () => {
  const onPress = jest.fn();
  render(
    <ButtonOneTap onPress={onPress}>
      <TextStyled>Плитка</TextStyled>
    </ButtonOneTap>,
  );
  tap();
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('two taps before the lock could be drawn count once', () => {
  const onPress = jest.fn();
  render(<ButtonOneTap onPress={onPress} title="Отправить" />);
  // The outer `act` holds back the render, so the second tap meets a handler that still sees the
  // button unlocked; the pending timer is what stops it.
  act(() => {
    tap();
    tap();
  });
  expect(onPress).toHaveBeenCalledTimes(1);
});
