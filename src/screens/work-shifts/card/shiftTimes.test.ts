/*
 * Checks the dates, hours, countdown, progress and start rule of the shift cards on one fixture,
 * which the cases vary by spreading. The current moment is passed in as milliseconds, so no clock
 * has to be faked. `inTimeZone` changes the zone of the phone, which must not affect the results.
 */
import { inTimeZone } from '@/testing/timeZone';
import type { WorkShift } from '../model/workShift';
import {
  checkIsAllowActiveNextShift,
  countdownOf,
  dateOf,
  hoursOf,
  progressOf,
} from './shiftTimes';

/** From 00:30 to 08:30 on New Year's Day in an office twelve hours ahead. */
const night: WorkShift = {
  dateTimeFrom: '2026-12-31T12:30:00',
  dateTimeFromPlan: '2026-12-31T12:30:00',
  dateTimeToPlan: '2026-12-31T20:30:00.0000000',
  timeZone: 720,
  timeZonePlan: 0,
  isCurrentWorkShiftsPlan: true,
  workShiftColleagues: [],
};
/**
 * The fixture's times carry no offset and are meant as UTC; the "Z" here makes these the same
 * instants on any machine.
 */
const START = Date.parse('2026-12-31T12:30:00Z');
const END = Date.parse('2026-12-31T20:30:00Z');
const MINUTE = 60_000;

test.each(['America/Los_Angeles', 'Europe/Berlin', 'Pacific/Kiritimati'])(
  'dates and hours are those of the office on a phone in %s',
  (zone) =>
    inTimeZone(zone, () => {
      expect([dateOf(night, false), hoursOf(night)]).toEqual(['01 января', 'с 00:30 по 08:30']);
      // An hour that Berlin's clocks leave out, written with an offset of its own.
      const spring = { ...night, dateTimeFromPlan: '2027-03-27T17:30:00+03:00' };
      // 17:30+03:00 is 14:30 UTC, and twelve hours on it is 02:30 on 28 March in the office.
      // Without a planned end the "по" part goes.
      expect(hoursOf({ ...spring, dateTimeToPlan: null })).toBe('с 02:30');
    }),
);

test('each line has its own offset, and a missing time is replaced or left out', () => {
  // The planned offset of 180 moves the planned date back to 31 December and the end to 20:30 + 3
  // h = 23:30, while the hours keep to `timeZone`. In `night` the planned offset is 0, and
  // `timeZone` serves instead.
  const moved = { ...night, timeZonePlan: 180, isCurrentWorkShiftsPlan: false };
  expect([dateOf(moved, true), dateOf(moved, false)]).toEqual(['01 января', '31 декабря']);
  expect(hoursOf(moved)).toBe('с 00:30 по 08:30');
  expect(progressOf(moved, END)?.text).toBe('Закончилась в 23:30');
  expect(dateOf({ ...night, dateTimeFromPlan: null }, false)).toBe('01 января');
  const broken = { ...moved, dateTimeFrom: 'скоро', dateTimeFromPlan: '', dateTimeToPlan: 'нет' };
  expect([dateOf(broken, true), hoursOf(broken), progressOf(broken, END)]).toEqual([
    '',
    '',
    undefined,
  ]);
});

// Minutes are rounded up, so 59 minutes and a second make a full hour. From days on the minutes
// are dropped: 51 h 59 min is 2 days and 3 hours.
test.each([
  [0, undefined],
  [1000, '1 мин'],
  [59 * MINUTE + 1000, '1 ч. 0 мин.'],
  [1439 * MINUTE, '23 ч. 59 мин.'],
  [(51 * 60 + 59) * MINUTE, '2 д. 3 ч.'],
  [7 * 1440 * MINUTE, undefined],
])('%d ms before the start: %s', (before, left) => {
  // `left &&` keeps undefined as it is, so the same line also checks that there is no countdown.
  expect(countdownOf(night, START - before)).toBe(left && `Начнется через ${left}`);
});

// Here the last minute already counts as ended, and hours are not gathered into days. The total is
// 480 minutes, from 00:30 to 08:30.
test.each([
  [25 * 60 * MINUTE, 'Закончится через 25 ч. 0 мин.'],
  [61_000, 'Закончится через 2 мин'],
  [59_000, 'Закончилась в 08:30'],
])('%d ms before the end: %s', (before, text) => {
  const running = { ...night, isCurrentWorkShiftsPlan: false };
  expect(progressOf(running, END - before)).toMatchObject({ text, total: 480 });
});

/**
 * At an offset of -60 the shift starts at 11:30, far from midnight, so its cases test the limit of
 * 61 minutes alone.
 */
const noon = { ...night, timeZonePlan: -60 };

test.each([
  ['60:59 ahead', noon, START - 61 * MINUTE + 1000, true],
  ['61 minutes ahead', noon, START - 61 * MINUTE, false],
  ['on the eve in the office', night, START - 31 * MINUTE, false],
  ['from midnight in the office', night, START - 30 * MINUTE, true],
  ['a minute before its end', night, END - MINUTE, true],
  ['in its last minute', night, END - MINUTE + 1000, false],
  ['without an end', { ...night, dateTimeToPlan: null }, START, false],
])('may the next shift be begun %s', (_case, shift, now, may) => {
  // In Los Angeles the shift starts at 04:30 on 31 December, so a rule that went by the phone's
  // midnight would wrongly allow the case on the eve.
  expect(inTimeZone('America/Los_Angeles', () => checkIsAllowActiveNextShift(shift, now))).toBe(
    may,
  );
});
