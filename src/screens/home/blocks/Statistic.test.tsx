/*
 * Draws the whole block, month switcher included, against a played back end and a clock that
 * stands in January 2026. The tests read captions and values from the rows and check that they
 * belong to the shown month, even when answers are late or fail. They also follow the ends of the
 * range and the turn of a month. Time moves only through settle or when the system time is set.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ownDayOf } from '@/app/config/dateTexts';
import { store } from '@/app/store/store';
import { setSellSimAvailabilityAction } from '@/app/store/userSlice';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { Statistic } from './Statistic';

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  // A local time in the middle of a month, so the current month is January in whatever time zone
  // the tests run.
  jest.useFakeTimers({ now: new Date('2026-01-20T12:00:00') });
  store.dispatch(setSellSimAvailabilityAction({ canMnp: true, canVsm: true }));
});
afterEach(() => jest.useRealTimers());

/**
 * Moves the fake clock and lets promises run in between; a plain wait would never end here.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(10));
const step = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const back = () => step('Предыдущий месяц');

/** What stands in the rows, from top to bottom. */
const figures = () =>
  screen.queryAllByTestId(/Figure\d.*(Caption|Value)/).map(({ children }) => children.join(''));

/**
 * Without a count the member drops out of the answer, which has to be shown as 0 and not as a
 * dash.
 */
const sold = (count?: number) => ({ body: { saleCount: { description: 'Продано', count } } });

/** Answers the question about a month when the test says so. */
function holdAnswers() {
  const answers: Record<string, (answer: object) => void> = {};
  playBackEnd(
    ({ path }) =>
      new Promise((resolve) => {
        const [, end = ''] = path.split('DateTo=');
        // The period ends at the month's last instant where the phone is, so its local day gives
        // the month, as in 2026-01, whereas the day in UTC could differ.
        answers[ownDayOf(new Date(decodeURIComponent(end))).slice(0, 7)] = resolve;
      }),
  );
  return async (month: string, answer: object) => {
    await act(async () => answers[month]?.(answer));
    await settle();
  };
}

test('figures stand under the month that they belong to, or not at all', async () => {
  const answer = holdAnswers();
  openScreen(() => <Statistic onAllStatisticsButtonPress={jest.fn()} />);
  await settle();
  expect(figures()).toEqual([]);
  await answer('2026-01', sold(7));
  expect(figures()).toEqual(['Продано', '7']);

  back();
  expect(screen.getByText('Декабрь 2025')).toBeOnTheScreen();
  // December isn't answered yet: January lends its caption, but its 7 must not stand under
  // December.
  expect(figures()).toEqual(['Продано', '–']);
  await settle();
  back();
  await settle();
  await answer('2025-11', sold());
  // December's answer comes when November is shown already, so its 9 must not appear.
  await answer('2025-12', sold(9));
  expect(figures()).toEqual(['Продано', '0']);

  step('Следующий месяц');
  await settle();
  // A failed answer leaves the caption and puts the dash back, even though 9 was sent for this
  // month before.
  await answer('2025-12', { status: 500 });
  expect(figures()).toEqual(['Продано', '–']);
  expect(store.getState().app.errorMessage).toMatch('Что-то пошло не так');
  // News from the network makes the failed request go out again, without a press.
  act(phone('network').report);
  await settle();
  await answer('2025-12', sold(9));
  expect(figures()).toEqual(['Продано', '9']);
});

test('an outlet without number transfer and home internet has no figures of them', async () => {
  const count = (description: string) => ({ description, count: 1 });
  const body = { saleCount: count('а'), transferCount: count('б'), vsmCount: count('в') };
  playBackEnd(() => ({ body }));
  openScreen(() => <Statistic onAllStatisticsButtonPress={jest.fn()} />);
  await settle();
  expect(figures()).toEqual(['а', '1', 'б', '1', 'в', '1']);
  act(() => {
    // Number transfer is the second figure, so the third moves up into its row.
    store.dispatch(setSellSimAvailabilityAction({ canMnp: false, canVsm: true }));
  });
  expect(figures()).toEqual(['а', '1', 'в', '1']);
  act(() => {
    store.dispatch(setSellSimAvailabilityAction({ canMnp: true, canVsm: false }));
  });
  expect(figures()).toEqual(['а', '1', 'б', '1']);
});

test('the months end where there are no figures; a new month can be reached', async () => {
  const sent = playBackEnd(() => ({}));
  openScreen(() => <Statistic onAllStatisticsButtonPress={jest.fn()} />);
  const { reports } = phone('analytics');
  reports.length = 0;
  // January is the last month with figures: the press changes nothing on the screen, but it is
  // reported.
  step('Следующий месяц');
  expect(screen.getByText('Январь')).toBeOnTheScreen();
  expect(JSON.stringify(reports)).toContain('service_history_next_month');
  // One step more than there are months, so the last press must stay at January 2025.
  for (let steps = 0; steps < 13; steps += 1) back();
  expect(screen.getByText('Январь 2025')).toBeOnTheScreen();
  await settle();
  // The current month and the twelve before it; the thirteenth press asks for nothing.
  expect(sent).toHaveLength(13);

  for (let steps = 0; steps < 12; steps += 1) step('Следующий месяц');
  const next = () => screen.getByRole('button', { name: 'Следующий месяц' });
  expect(next()).toBeDisabled();
  // The new time alone redraws nothing; the switcher notices February when the app comes back to
  // the front.
  jest.setSystemTime(new Date('2026-02-01T08:00:00'));
  act(() => {
    phone('lifecycle').moveTo('background');
    phone('lifecycle').moveTo('active');
  });
  expect(next()).toBeEnabled();
  step('Следующий месяц');
  expect(screen.getByText('Февраль')).toBeOnTheScreen();
  await settle();
});
