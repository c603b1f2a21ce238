/*
 * Drives the period form as a user does: opens it with given days, turns the wheels through their
 * accessibility actions and confirms. The form runs on the app's own store, where a refusal leaves
 * its message, and a mock shared by the tests receives what was confirmed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/app/store/store';
import { inTimeZone } from '@/testing/timeZone';
import { PeriodFilter } from '../model/historyPeriod';
import { FilterPeriod } from './FilterPeriod';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-20T12:00:00') }));
afterEach(() => jest.useRealTimers());

const onConfirmButtonPress = jest.fn();
const open = (periodFrom: string, periodTo: string) =>
  render(
    <Provider store={store}>
      <FilterPeriod
        onConfirmButtonPress={onConfirmButtonPress}
        periodFilter={PeriodFilter.Period}
        periodFrom={periodFrom}
        periodTo={periodTo}
      />
    </Provider>,
  );
const confirm = () => {
  fireEvent.press(screen.getByText('Подтвердить'));
  // Timers are faked, so time between two presses passes only when it is moved by hand.
  act(() => jest.advanceTimersByTime(1000));
};
const turn = (wheel: string, actionName: 'increment' | 'decrement') =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } });
const standing = () =>
  ['День', 'Месяц', 'Год'].map((wheel) => screen.getByLabelText(wheel).props['aria-valuetext']);

test.each(['Europe/Moscow', 'Asia/Kamchatka', 'America/New_York'])(
  'a day picked in %s is that day of the calendar',
  (zone) =>
    inTimeZone(zone, () => {
      open('2026-03-31', '2026-05-01');
      fireEvent.press(screen.getByLabelText('Начало, 31.03.2026'));
      // February 2026 has 28 days, so the wheels show 28 there. The 31 they began with is not
      // lost: back in March, one day down gives 30, not 27.
      turn('Месяц', 'decrement');
      expect(standing()).toEqual(['28', 'февраля', '2026']);
      turn('Месяц', 'increment');
      turn('День', 'decrement');
      // The first confirmation closes the wheels and returns to the form; the second one, below,
      // hands over the period.
      confirm();
      expect(screen.getByLabelText('Начало, 30.03.2026')).toBeTruthy();
      confirm();
      expect(onConfirmButtonPress).toHaveBeenLastCalledWith({
        period: PeriodFilter.Period,
        fromDate: '2026-03-30',
        toDate: '2026-05-01',
      });
    }),
);

test('an end in the future stays when the wheels can’t stand on it', () => {
  open('2026-05-01', '2026-06-01');
  fireEvent.press(screen.getByLabelText('Конец, 01.06.2026'));
  // The end is bounded by now, so the wheels show 20 May. Only a turn writes into the form, and
  // closing them unturned leaves 1 June in it.
  expect(standing()).toEqual(['20', 'мая', '2026']);
  confirm();
  expect(screen.getByLabelText('Конец, 01.06.2026')).toBeTruthy();
});

test('a start after the end is refused once, and moves to the end', () => {
  // An earlier test has already called the shared mock, and the check that it was not called needs
  // an empty record.
  onConfirmButtonPress.mockClear();
  open('2026-05-12', '2026-05-10');
  fireEvent.press(screen.getByText('Все время'));
  confirm();
  expect(onConfirmButtonPress).not.toHaveBeenCalled();
  expect(store.getState().app.errorMessage).toMatch(/не может быть больше, чем дата конца/);
  // The refusal has moved the start from 12 to 10 May, so the same press now passes with one day
  // at both ends.
  confirm();
  expect(onConfirmButtonPress).toHaveBeenCalledWith({
    period: PeriodFilter.All,
    fromDate: '2026-05-10',
    toDate: '2026-05-10',
  });
});
