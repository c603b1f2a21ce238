/*
 * Sets the clock, draws the filter, presses one arrow and looks at the last month reported. A
 * disabled arrow reports nothing, so in those cases `reached` is simply the starting month from
 * the first report.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { MonthFilter } from './MonthFilter';

afterEach(() => jest.useRealTimers());

const month = (text: string) => new Date(`${text}-15T12:00:00`);

test.each([
  { today: '2026-05', start: undefined, press: 'Следующий месяц', reached: '2026-05' },
  { today: '2026-05', start: '2026-04', press: 'Следующий месяц', reached: '2026-05' },
  { today: '2026-12', start: '2026-12', press: 'Следующий месяц', reached: '2026-12' },
  { today: '2026-05', start: '2026-01', press: 'Предыдущий месяц', reached: '2025-12' },
  { today: '2026-05', start: '2023-01', press: 'Предыдущий месяц', reached: '2023-01' },
  { today: '2026-05', start: '2023-11', press: 'Предыдущий год', reached: '2023-11' },
  { today: '2026-05', start: '2025-03', press: 'Предыдущий год', reached: '2024-03' },
  { today: '2026-10', start: '2025-10', press: 'Следующий год', reached: '2026-10' },
  { today: '2026-09', start: '2025-10', press: 'Следующий год', reached: '2025-10' },
])('from $start in $today "$press" leads to $reached', ({ today, start, press, reached }) => {
  // The clock must be set before drawing, since the filter compares its steps with the current
  // month as it renders.
  jest.useFakeTimers({ now: month(today) });
  const onMonthChanged = jest.fn();
  const first = start ? month(start) : undefined;
  render(<MonthFilter onMonthChanged={onMonthChanged} selectedFromDate={first} />);
  const shown = month(start ?? today);
  // Exactly one report is due before any press, even when no start was given.
  expect(onMonthChanged.mock.calls).toEqual([[shown.getMonth(), shown.getFullYear()]]);

  fireEvent.press(screen.getByLabelText(press));
  const last = month(reached);
  expect(onMonthChanged).toHaveBeenLastCalledWith(last.getMonth(), last.getFullYear());
});

// February 2025 has no 31st. `addMonths` lowers the day to the 28th, where a bare change of the
// month would roll over into March and seem not to move.
test('a step back from the 31st stays in the month before', () => {
  const onMonthChanged = jest.fn();
  render(
    <MonthFilter onMonthChanged={onMonthChanged} selectedFromDate={new Date(2025, 2, 31, 12)} />,
  );
  fireEvent.press(screen.getByLabelText('Предыдущий месяц'));
  expect(onMonthChanged).toHaveBeenLastCalledWith(1, 2025);
  expect(screen.getByText('февраль')).toBeTruthy();
});
