/*
 * Pins down the conversion between the back end's UTC+3 clock and the phone's, there and back, and
 * the days that the calendar offers. Each conversion runs under a chosen time zone, since the
 * offset is read from the phone.
 */
import { inTimeZone } from '@/testing/timeZone';
import { monthOf, weeksOf } from './calendarMonth';
import {
  dayInWords,
  hourShift,
  inBackEndTime,
  lastDayToChoose,
  portingDateOf,
  timesOf,
} from './portingTime';

// The cases cross midnight both ways, into another month and another year. Kolkata is the one with
// a half hour: 330 - 180 = 150 minutes turn 10:00 into 12:30, while hourShift rounds 2.5 up to 3.
test.each([
  {
    zone: 'Europe/Kaliningrad',
    hours: -1,
    slot: '2027-03-01T00:00',
    kept: '2027-02-28T23:00',
    shown: '28 февраля',
  },
  {
    zone: 'Europe/Moscow',
    hours: 0,
    slot: '2027-03-05T23:00',
    kept: '2027-03-05T23:00',
    shown: '5 марта',
  },
  {
    zone: 'Asia/Kolkata',
    hours: 3,
    slot: '2027-03-05T10:00',
    kept: '2027-03-05T12:30',
    shown: '5 марта',
  },
  {
    zone: 'Asia/Kamchatka',
    hours: 9,
    slot: '2027-12-31T20:00',
    kept: '2028-01-01T05:00',
    shown: '1 января',
  },
  {
    zone: 'America/Bogota',
    hours: -8,
    slot: '2027-03-05T09:00',
    kept: '2027-03-05T01:00',
    shown: '5 марта',
  },
])('in $zone the slot $slot is kept as $kept, and sent as it came', (given) => {
  inTimeZone(given.zone, () => {
    const kept = `${given.kept}:00.000Z`;
    expect(hourShift()).toBe(given.hours);
    expect(portingDateOf(`${given.slot}:00`)).toBe(kept);
    expect(dayInWords(kept)).toBe(given.shown);
    expect(inBackEndTime(kept)).toBe(`${given.slot}:00.000Z`);
  });
});

test('a day offers each time once, and nothing that is no time', () => {
  const slots = ['2027-03-05T12:00:00', 'soon', '2027-03-05T07:00:00Z', '2027-03-05T10:00:00'];
  // "07:00:00Z" names its zone and is 10:00 in Moscow, the same as the last slot, so it appears
  // once. The order is that of arrival, not of the clock.
  expect(inTimeZone('Europe/Moscow', () => timesOf(slots))).toEqual(['12:00', '10:00']);
});

test('the calendar reaches 172 days, in weeks from Monday', () => {
  expect(lastDayToChoose('2027-01-03T23:00:00.000Z')).toBe('2027-06-24');
  const days = (month: string) =>
    weeksOf(monthOf(month)).map((week) => week.map((day) => day?.slice(8) ?? '--').join(' '));
  expect(days('2027-02-10')).toHaveLength(4);
  // August 2027 begins on a Sunday, so six days are blank before it and its 31 days need all six
  // weeks.
  expect(days('2027-08-10').at(0)).toBe('-- -- -- -- -- -- 01');
  expect(days('2027-08-10').at(5)).toBe('30 31 -- -- -- -- --');
});
