/*
 * Fixes the clock at 28 April 2025, draws the day strip and compares the month names and day
 * numbers in drawing order.
 */
import { render, screen } from '@testing-library/react-native';
import { DateSlots } from './DateSlots';

afterEach(() => jest.useRealTimers());

test.each([
  [['2025-04-30', '2025-05-01', '2025-05-02'], 'Апрель 28 30 Май 1 2'],
  [['2025-04-30', '2025-05-05', '2025-05-06'], 'Апрель 28 30 Май 5 6'],
  [['2025-05-05', '2025-06-02'], 'Апрель 28 Май 5 Июнь 2'],
])('the first of %j that lies in a month bears its name', (days, shown) => {
  jest.useFakeTimers({ now: new Date('2025-04-28T12:00') });
  const options = days.map((id) => ({ id, date: new Date(`${id}T12:00`) }));
  render(<DateSlots dateOptions={options} setSelectedDate={jest.fn()} />);
  // Takes only text that starts with a capital or a digit, which leaves out «сегодня».
  const words = screen.getAllByText(/^[А-Я\d]/).map(({ props }) => props.children);
  expect(words.join(' ')).toBe(shown);
});
