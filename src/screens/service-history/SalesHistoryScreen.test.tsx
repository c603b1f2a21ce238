/*
 * Drives the whole history screen against a played back end and watches three things: which days
 * are requested, what the list shows and whether the app's loader is on. The tests cover when a
 * request is repeated or spared, answers that come out of order, failures, and entries with
 * missing fields. The clock is fake, so answers and animations move on only when a test advances
 * it.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import type { SalesHistoryRecord } from '@/api/groups/sales';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { openScreen } from '@/testing/openScreen';
import { phone } from '@/testing/phone';
import { SalesHistoryScreen } from './SalesHistoryScreen';

// The default period follows from today's date, so the day is fixed: 20 May 2026 yields the
// request from 1 May to 1 June.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-20T12:00:00Z') }));
afterEach(() => jest.useRealTimers());

/** Lets answers arrive, sheets slide, and buttons take the next press. */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1500));

const press = async (name: string | RegExp) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};
/**
 * Marks the mode in the sheet but does not confirm it; the caller confirms or closes.
 */
const choose = async (mode: string) => {
  await press('Период');
  fireEvent.press(screen.getByRole('checkbox', { name: mode }));
};
/**
 * Calls the list's refresh handler directly in place of a gesture. It does not settle, so a test
 * can look at the state while the request is still open.
 */
const pull = () => {
  const { refreshControl } = screen.getByTestId(/List\$\w+$/).props;
  act(() => refreshControl.props.onRefresh());
};

const SALE = { saleTypeName: 'Продажа SIM', tariffName: 'Свой круг', msisdn: '79582101000' };
const sold = (serviceDate: string) => ({ body: { sales: [{ ...SALE, serviceDate }] } });

/** The first day asked for and the last. */
const daysOf = (path: string) =>
  [...path.matchAll(/=(\d{4}-\d\d-\d\d)T00%3A00%3A00\.000Z/g)].map(([, day]) => day).join(' ');

test('the same days are asked for once, unless the history is reset or pulled', async () => {
  const sent = playBackEnd(() => sold('2026-05-12T10:00:00'));
  // Empties the log as it reads it, so each expectation sees only the requests made since the one
  // before.
  const asked = () => sent.splice(0).map(({ path }) => daysOf(path));
  openScreen(SalesHistoryScreen);
  expect(store.getState().app.isLoading).toBe(true);
  await settle();
  expect(asked()).toEqual(['2026-05-01 2026-06-01']);
  expect(screen.getByText('Май')).toBeOnTheScreen();
  expect(store.getState().app.isLoading).toBe(false);

  // Stepping to April and closing the sheet asks for nothing, and the step is forgotten: the month
  // confirmed next is May again.
  await choose('Месяц');
  fireEvent.press(screen.getByLabelText('Предыдущий месяц'));
  await press('Закрыть');
  expect(asked()).toEqual([]);

  await choose('Месяц');
  await press('Подтвердить');
  expect(asked()).toEqual(['2026-05-01 2026-05-31']);
  // The range offered is the month just loaded, 1 to 31 May, so confirming it needs no request
  // although the mode has changed.
  await choose('Даты');
  await press('Подтвердить');
  expect(asked()).toEqual([]);
  expect(screen.getByText('1 мая - 31 мая')).toBeOnTheScreen();

  await choose('Все время');
  await press('Подтвердить');
  expect(asked()).toEqual(['2023-01-01 2026-06-01']);
  expect(screen.queryByText('Сбросить настройки')).toBeNull();
  pull();
  // A pull asks for the same days again but leaves the app's loader off.
  expect(store.getState().app.isLoading).toBe(false);
  await settle();
  expect(asked()).toEqual(['2023-01-01 2026-06-01']);

  await choose('Месяц');
  await press('Подтвердить');
  await press('Сбросить настройки');
  // The second reset changes no days and still sends its request, hence the repeated last line
  // below.
  await press('Сбросить настройки');
  expect(asked()).toEqual([
    '2026-05-01 2026-05-31',
    '2026-05-01 2026-06-01',
    '2026-05-01 2026-06-01',
  ]);
  const events = JSON.stringify(phone('analytics').reports);
  for (const event of ['filter_open', 'month_filter_apply', 'period_filter_apply']) {
    expect(events).toContain(event);
  }
});

test('a late answer to an older request is dropped', async () => {
  // Holds back each answer by its request's place in the order: 0 is the opening, 1 the pull, 2
  // the choice of April.
  const waiting: ((answer: ReturnType<typeof sold>) => void)[] = [];
  playBackEnd(() => new Promise((resolve) => waiting.push(resolve)));
  const answer = async (request: number, date: string) => {
    waiting[request]?.(sold(date));
    await settle();
  };
  openScreen(SalesHistoryScreen);
  await settle();
  await answer(0, '2026-05-12T10:00:00');
  pull();
  await choose('Месяц');
  fireEvent.press(screen.getByLabelText('Предыдущий месяц'));
  await press('Подтвердить');

  // The pull's answer arrives after April was asked for, so 13 May must not replace 12 May, and
  // the loader stays on for the request still open.
  await answer(1, '2026-05-13T10:00:00');
  expect(screen.getByText('12 мая')).toBeOnTheScreen();
  expect(store.getState().app.isLoading).toBe(true);
  await answer(2, '2026-04-03T10:00:00');
  expect(screen.getByText('3 апреля')).toBeOnTheScreen();
  expect(store.getState().app.isLoading).toBe(false);
});

test.each([
  { failure: { status: 500, body: { resultInfo: 'Сервис недоступен' } } },
  { failure: { body: { resultType: 'OK' } } },
  { failure: 'no answer' as const },
])('after $failure the list stays, and the same days can be asked for again', async (outcome) => {
  // Read anew at each request, so assigning it changes what the next one gets. An "OK" without
  // sales counts as a failure too, not as an empty history.
  let answer: ReturnType<typeof sold> | typeof outcome.failure = sold('2026-05-12T10:00:00');
  playBackEnd(() => answer);
  openScreen(SalesHistoryScreen);
  await settle();

  answer = outcome.failure;
  await choose('Все время');
  await press('Подтвердить');
  expect(screen.getByText('Май')).toBeOnTheScreen();
  expect(screen.queryByText('Нет обслуживания')).toBeNull();
  expect(store.getState().app.isLoading).toBe(false);

  answer = sold('2026-04-03T10:00:00');
  // Confirmed with nothing newly chosen: a period whose request failed must not count as loaded,
  // or this press would send nothing.
  await press('Период');
  await press('Подтвердить');
  expect(screen.getByText('Апрель 2026')).toBeOnTheScreen();
});

test('what an entry lacks is left out, and a number transfer tells more', async () => {
  const transfer: SalesHistoryRecord = {
    saleTypeName: 'Перевод в Kumra',
    mnpMsisdn: '79163001001',
    mnpStatus: 'Отклонена',
    mnpDetails: 'Данные не совпадают',
    mnpPortingDate: 'скоро',
  };
  // Only the first has a serviceDate, and that is no date. All three must still be counted and
  // drawn.
  const sales = [{ serviceDate: 'вчера' }, { saleTypeName: 'VSM' }, transfer];
  playBackEnd(() => ({ body: { sales } }));
  openScreen(SalesHistoryScreen);
  await settle();
  expect(screen.getByText('Всего 3')).toBeOnTheScreen();
  expect(screen.queryByText(/undefined|Invalid/)).toBeNull();

  // Found as a button because the transfer alone has an mnpMsisdn; the other two rows cannot be
  // pressed.
  await press(/Отклонена/);
  const details = within(screen.getByLabelText('Перевод номера'));
  expect(details.getByText('Отклонена')).toHaveStyle({ color: '#ff455c' });
  expect(details.getByText('+7\u00a0916\u00a0300-10-01')).toBeOnTheScreen();
  // Four lines of the sheet have nothing to show and say "-" instead of vanishing.
  expect(details.getAllByText('-')).toHaveLength(4);
});
