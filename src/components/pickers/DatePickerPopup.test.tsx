/*
 * Drives the two picker sheets through the store as a user would: a popup name opens one,
 * accessibility actions turn its wheels, and a button confirms or closes it. The sheets differ in
 * what closing does to a turn that was not confirmed: the day picker drops it, the month picker
 * keeps it. The clock stands still at noon on 31 May 2024, because the month picker builds its
 * result from today's day and time.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { POPUP_NAMES, type PopupName } from '@/app/config/popupNames';
import { showPopupAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { DatePickerPopup } from './DatePickerPopup';
import { MonthYearPickerPopup } from './MonthYearPickerPopup';

const MONTH_POPUP = POPUP_NAMES.DEALER_MONOBRAND_START_PERIOD_POPUP;

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 31, 12) }));
afterEach(() => jest.useRealTimers());

const draw = (popup: ReactElement) => render(<Provider store={store}>{popup}</Provider>);
const open = (name: PopupName) =>
  act(() => {
    store.dispatch(showPopupAction({ name }));
  });
/**
 * A second of fake time lets timers started by the closing run out before the next step. `choose`
 * does the same.
 */
const close = () => {
  fireEvent.press(screen.getByLabelText('Закрыть'));
  act(() => jest.advanceTimersByTime(1000));
};
const turn = (wheel: string, actionName: 'increment' | 'decrement') =>
  fireEvent(screen.getByLabelText(wheel), 'accessibilityAction', { nativeEvent: { actionName } });
const choose = () => {
  fireEvent.press(screen.getByText('Выбрать'));
  act(() => jest.advanceTimersByTime(1000));
};
/**
 * Joins what the wheels say to a screen reader, in the order they are named.
 */
const standing = (...wheels: string[]) =>
  wheels.map((wheel) => screen.getByLabelText(wheel).props['aria-valuetext']).join(' ');

describe('the day picker', () => {
  const day = new Date(2024, 0, 31, 15, 30);

  test('hands back the day it was given, or the one that was turned to', () => {
    const onSelectDate = jest.fn();
    draw(<DatePickerPopup date={day} onSelectDate={onSelectDate} />);
    open(POPUP_NAMES.DATEPICKER);
    choose();
    expect(onSelectDate).toHaveBeenLastCalledWith(day);

    open(POPUP_NAMES.DATEPICKER);
    turn('Месяц', 'increment');
    // The 31st is still wanted, but February 2024 ends on the 29th. The time, 15:30, is carried
    // over to the new day.
    expect(standing('День', 'Месяц', 'Год')).toBe('29 февраля 2024');
    choose();
    expect(onSelectDate).toHaveBeenLastCalledWith(new Date(2024, 1, 29, 15, 30));
  });

  test('forgets a turn when it is closed otherwise', () => {
    const onSelectDate = jest.fn();
    draw(<DatePickerPopup date={day} onSelectDate={onSelectDate} />);
    open(POPUP_NAMES.DATEPICKER);
    turn('Год', 'decrement');
    close();
    expect(onSelectDate).not.toHaveBeenCalled();
    open(POPUP_NAMES.DATEPICKER);
    choose();
    expect(onSelectDate).toHaveBeenCalledWith(day);
  });

  test('does not take a day out of bounds for a turn', () => {
    const onSelectDate = jest.fn();
    draw(
      <DatePickerPopup
        date={day}
        maximumDate={new Date(2023, 5, 15)}
        onSelectDate={onSelectDate}
      />,
    );
    open(POPUP_NAMES.DATEPICKER);
    // The year wheel falls back to 2023, and January stays, as it comes before June. Nobody turned
    // a wheel, though, so choosing hands back the given 31 January 2024.
    expect(standing('Месяц', 'Год')).toBe('января 2023');
    choose();
    expect(onSelectDate).toHaveBeenCalledWith(day);
  });
});

describe('the month picker', () => {
  const drawMonths = (date: Date, onChangeDate = jest.fn()) => {
    // With this date the wheel offers the years 2015 to 2024, and in 2024 the months January to
    // March.
    const maxDate = new Date(2024, 2, 15);
    draw(
      <MonthYearPickerPopup
        date={date}
        maxDate={maxDate}
        onChangeDate={onChangeDate}
        popupName={MONTH_POPUP}
      />,
    );
    open(MONTH_POPUP);
    return onChangeDate;
  };

  test('offers no month after the latest one, and keeps the choice while it is closed', () => {
    const onChangeDate = drawMonths(new Date(2023, 9, 5));
    // October is row 9, but 2024 has rows 0 to 2, so March is shown. The choice itself still says
    // October, which is why turning back to 2023 brings it up again.
    turn('Год', 'increment');
    expect(standing('Месяц', 'Год')).toBe('март 2024');
    close();
    expect(onChangeDate).not.toHaveBeenCalled();
    open(MONTH_POPUP);
    expect(standing('Месяц', 'Год')).toBe('март 2024');
    turn('Год', 'decrement');
    expect(standing('Месяц', 'Год')).toBe('октябрь 2023');
  });

  test('lowers the day to the last one of a short month', () => {
    const onChangeDate = drawMonths(new Date(2023, 2, 1));
    turn('Месяц', 'increment');
    choose();
    // Today moved to 2023 is 31 May, and April has no 31st, so the day becomes the 30th; noon
    // comes from the clock.
    expect(onChangeDate).toHaveBeenCalledWith(new Date(2023, 3, 30, 12));
  });

  test('waits for a year when the given one is not offered', () => {
    const onChangeDate = drawMonths(new Date(2012, 4, 1));
    // 2012 lies before the offered years, so that wheel stands on its dash. One step on from the
    // dash is the first year, 2015.
    expect(standing('Месяц', 'Год')).toBe('май —');
    choose();
    expect(onChangeDate).not.toHaveBeenCalled();
    turn('Год', 'increment');
    choose();
    expect(onChangeDate.mock.lastCall[0].toDateString()).toBe('Sun May 31 2015');
  });
});
