/*
 * Pins the rows of the history: their order, and the captions of whole months, of months told by
 * days and of gaps. `drawn` reduces the rows to short lines, and `headings` keeps the captions
 * among them for the table of cases. Today is always handed in, so the expected texts don't depend
 * on the clock.
 */
import type { Day } from '@/app/config/days';
import type { HistoryEntry } from './historyEntries';
import { historyRows } from './historyRows';
import { allTime, currentMonth, type HistoryPeriod, PeriodFilter } from './model/historyPeriod';

const entry = (serviceDate: string): HistoryEntry => ({ serviceDate });

/** A line for each row; entries by their time. */
const drawn = (dates: string[], period: HistoryPeriod, today: Day) =>
  historyRows(dates.map(entry), period, today).map((row) => {
    // Characters 11 to 15 hold hours and minutes: "2026-05-12T18:30:00" gives "18:30". An entry
    // without a date gives an empty line.
    if (row.kind === 'entry') return row.entry.serviceDate.slice(11, 16);
    return row.kind === 'day' ? row.title : `${row.title} | ${row.note}`;
  });

/**
 * Only headings are drawn with a bar; titles of days and times have none, which is what the filter
 * relies on.
 */
const headings = (...given: Parameters<typeof drawn>) =>
  drawn(...given).filter((line) => line.includes('|'));

const month = (from: Day, to: Day) => ({ mode: PeriodFilter.Month, from, to });
const range = (from: Day, to: Day) => ({ mode: PeriodFilter.Period, from, to });

test('entries stand by months and days, in the order in which they came', () => {
  const dates = [
    '2026-05-12T18:30:00',
    '2026-05-12T09:05:00',
    '2026-05-01T00:10:00',
    '2026-04-30T23:50:00',
  ];
  // The period is May, yet the April entry gets its section as well: sections follow the entries,
  // not the period. A chosen month adds no captions for gaps.
  expect(drawn(dates, currentMonth('2026-05-12'), '2026-05-12')).toEqual([
    'Май | Всего 3',
    '12 мая',
    '18:30',
    '09:05',
    '1 мая',
    '00:10',
    'Апрель | Всего 1',
    '30 апреля',
    '23:50',
  ]);
});

test('an entry without a date is told apart, and decides nothing about the periods', () => {
  const dates = ['', '2026-04-10T10:00:00', ''];
  // The two undated entries stand apart in the input but share one section, placed where the first
  // of them came. April is told by days, as it is the month in which the chosen dates end.
  expect(drawn(dates, range('2026-04-01', '2026-04-30'), '2026-05-12')).toEqual([
    'Без даты | Всего 2',
    '',
    '',
    '1 апреля - 30 апреля | Всего 1',
    '10 апреля',
    '10:00',
  ]);
  // With no date among the entries there is nothing to measure a gap from, so neither March nor
  // April gets a caption.
  expect(headings([''], range('2026-03-01', '2026-04-30'), '2026-05-12')).toEqual([
    'Без даты | Всего 1',
  ]);
});

/**
 * The newest comes first, as `historyRows` expects; for the same reason the cases below put `may`
 * before `april`.
 */
const april = ['2026-04-20T10:00:00', '2026-04-03T10:00:00'];
const may = ['2026-05-09T10:00:00'];

// Each case holds a name, the dates of the entries, the period, today and the captions. Years
// appear in all of a case's captions or in none: from 2025-12-15 to 2026-07-15 even the section of
// April reads "Апрель 2026". A dash with a line break belongs to a gap, a dash between spaces to a
// section told by days.
test.each<[string, string[], HistoryPeriod, Day, string[]]>([
  ['a month', may, month('2026-05-01', '2026-05-31'), '2026-05-12', ['Май | Всего 1']],
  [
    'December, whose last day lies in the next year',
    ['2026-12-09T10:00:00'],
    currentMonth('2026-12-31'),
    '2026-12-31',
    ['Декабрь 2026 | Всего 1'],
  ],
  [
    'a month without entries',
    [],
    month('2026-02-01', '2026-02-28'),
    '2026-05-12',
    ['Февраль | Нет обслуживания'],
  ],
  [
    'a month without entries, of another year than today',
    [],
    month('2025-02-01', '2025-02-28'),
    '2026-05-12',
    ['Февраль 2025 | Нет обслуживания'],
  ],
  [
    'days without entries',
    [],
    range('2026-03-01', '2026-05-10'),
    '2026-05-12',
    ['1 марта - \n10 мая | Нет обслуживания'],
  ],
  [
    'one day without entries',
    [],
    range('2026-05-10', '2026-05-10'),
    '2026-05-12',
    ['10 мая | Нет обслуживания'],
  ],
  ['one day', may, range('2026-05-09', '2026-05-09'), '2026-05-12', ['9 мая | Всего 1']],
  [
    'days of one month',
    may,
    range('2026-05-02', '2026-05-10'),
    '2026-05-12',
    ['2 мая - 10 мая | Всего 1'],
  ],
  [
    'days of several months',
    [...may, ...april],
    range('2026-04-02', '2026-05-10'),
    '2026-05-12',
    ['1 мая - 10 мая | Всего 1', 'Апрель | Всего 2'],
  ],
  [
    'months without entries at both ends',
    april,
    range('2026-03-01', '2026-05-15'),
    '2026-05-20',
    [
      '1 мая - \n15 мая | Нет обслуживания',
      'Апрель | Всего 2',
      '1 марта - \n31 марта | Нет обслуживания',
    ],
  ],
  [
    'several months without entries at both ends',
    april,
    range('2025-12-15', '2026-07-15'),
    '2026-07-20',
    [
      'Май 2026 - \n15 июля 2026 | Нет обслуживания',
      'Апрель 2026 | Всего 2',
      '15 декабря 2025 - \nМарт 2026 | Нет обслуживания',
    ],
  ],
  [
    'a single day without entries at both ends',
    april,
    range('2026-03-31', '2026-05-01'),
    '2026-05-20',
    ['1 мая | Нет обслуживания', 'Апрель | Всего 2', '31 марта | Нет обслуживания'],
  ],
  [
    'all time, which ends today',
    april,
    allTime('2026-05-20'),
    '2026-05-20',
    [
      '1 мая 2026 - \n20 мая 2026 | Нет обслуживания',
      'Апрель 2026 | Всего 2',
      '1 января 2023 - \nМарт 2026 | Нет обслуживания',
    ],
  ],
  [
    'all time without entries',
    [],
    allTime('2026-05-20'),
    '2026-05-20',
    ['1 января 2023 - \n20 мая 2026 | Нет обслуживания'],
  ],
])('captions for %s', (_, dates, period, today, expected) => {
  expect(headings(dates, period, today)).toEqual(expected);
});
