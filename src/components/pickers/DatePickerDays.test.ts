/*
 * Checks `wheelsFor` by its result alone, with no wheel drawn: first the day it settles on, then
 * the rows it offers between two bounds. Wanted days are plain parts and bounds are real dates,
 * both written with months from 1.
 */
import { wheelsFor } from './DatePickerDays';

const day = (year: number, month: number, date: number) => ({ year, month: month - 1, day: date });
const date = (year: number, month: number, of: number) => new Date(year, month - 1, of, 15, 30);

test.each([
  { wanted: day(2024, 2, 31), chosen: day(2024, 2, 29) },
  { wanted: day(2023, 2, 31), chosen: day(2023, 2, 28) },
  { wanted: day(2023, 3, 31), chosen: day(2023, 3, 31) },
  { wanted: day(1890, 5, 1), chosen: day(1890, 5, 1) },
  { wanted: day(2024, 10, 20), latest: date(2024, 3, 15), chosen: day(2024, 3, 15) },
  { wanted: day(2025, 1, 20), latest: date(2024, 3, 15), chosen: day(2024, 1, 20) },
  { wanted: day(2020, 1, 3), earliest: date(2020, 3, 15), chosen: day(2020, 3, 15) },
])('the wheels stand on $chosen for $wanted', ({ wanted, earliest, latest, chosen }) => {
  // For 20 January 2025 with 15 March 2024 as the latest, the year alone gives way: January comes
  // before March, so the 20th stays.
  expect(wheelsFor(wanted, earliest, latest).chosen).toEqual(chosen);
});

test('the wheels offer nothing outside the bounds', () => {
  const ranges = (wanted: ReturnType<typeof day>) => {
    const { years, months, days } = wheelsFor(wanted, date(2023, 11, 20), date(2024, 2, 3));
    return [years, months, days].map(({ first, last }) => [first, last]);
  };
  // November begins at its bound, the 20th, but ends by the calendar.
  expect(ranges(day(2023, 11, 25))).toEqual([
    [2023, 2024],
    [10, 11],
    [20, 30],
  ]);
  expect(ranges(day(2023, 12, 1))).toEqual([
    [2023, 2024],
    [10, 11],
    [1, 31],
  ]);
  expect(ranges(day(2024, 2, 1))).toEqual([
    [2023, 2024],
    [0, 1],
    [1, 3],
  ]);
});
