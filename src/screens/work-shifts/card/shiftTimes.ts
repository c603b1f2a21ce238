import { writeDate } from '@/app/config/dateTexts';
import { MINUTE, readAsUtc } from '@/app/config/time';
import { planOffsetOf, type WorkShift } from '../model/workShift';

/*
 * Times are milliseconds here. The office's wall clock is read from the UTC fields of a time moved by
 * its offset, so the phone's own zone and summer time never come into it.
 */

const HOUR_MINUTES = 60;
const DAY_MINUTES = 24 * HOUR_MINUTES;

const instantOf = (text?: string | null) => readAsUtc(text)?.getTime();

const wallClock = (time: number, offset: number) => new Date(time + offset * MINUTE).toISOString();
const dayOf = (time: number, offset: number) => wallClock(time, offset).slice(0, 10);
const formatTime = (time: number, offset: number) => wallClock(time, offset).slice(11, 16);

/** No summer time begins at noon. */
const formatDay = (time: number, offset: number) =>
  writeDate(new Date(`${dayOf(time, offset)}T12:00:00`), 'dd MMMM');

const wholeMinutes = (from: number, to: number) => Math.trunc((to - from) / MINUTE);

/** A minute that has begun still counts as left. */
const minutesLeft = (now: number, until: number) =>
  Math.ceil(Math.trunc((until - now) / 1000) / 60);

const inHours = (minutes: number) =>
  minutes < HOUR_MINUTES
    ? `${minutes} мин`
    : `${Math.floor(minutes / HOUR_MINUTES)} ч. ${minutes % HOUR_MINUTES} мин.`;

/** Empty for a start that is past, or a week away. */
function countDiff(start: number, now: number) {
  const minutes = minutesLeft(now, start);
  if (minutes <= 0 || minutes >= 7 * DAY_MINUTES) return '';
  if (minutes < DAY_MINUTES) return inHours(minutes);
  const hours = Math.floor((minutes % DAY_MINUTES) / HOUR_MINUTES);
  return `${Math.floor(minutes / DAY_MINUTES)} д. ${hours} ч.`;
}

const countDiffToEnd = (end: number, now: number) => inHours(minutesLeft(now, end));

const startOf = (shift: WorkShift) =>
  instantOf(shift.dateTimeFromPlan) ?? instantOf(shift.dateTimeFrom);

/** The next shift may be begun on its own day in the office, from an hour before its start. */
export function checkIsAllowActiveNextShift(shift: WorkShift, now: number) {
  const start = startOf(shift);
  const end = instantOf(shift.dateTimeToPlan);
  if (start === undefined || end === undefined) return false;
  const offset = planOffsetOf(shift);
  const isItsDay = dayOf(now, offset) === dayOf(instantOf(shift.dateTimeFrom) ?? start, offset);
  return isItsDay && wholeMinutes(now, start) <= HOUR_MINUTES && wholeMinutes(now, end) > 0;
}

/** The date of a card: for a current shift that of its real start. */
export function dateOf(shift: WorkShift, isCurrent: boolean) {
  const time = (isCurrent ? instantOf(shift.dateTimeFrom) : undefined) ?? startOf(shift);
  if (time === undefined) return '';
  return formatDay(time, isCurrent ? shift.timeZone : planOffsetOf(shift));
}

export function hoursOf(shift: WorkShift) {
  const said = (word: string, time?: number) =>
    time === undefined ? [] : [word, formatTime(time, shift.timeZone)];
  return [...said('с', startOf(shift)), ...said('по', instantOf(shift.dateTimeToPlan))].join(' ');
}

/** How far a shift has come, in minutes; nothing for one that is not begun or has no end. */
export function progressOf(shift: WorkShift, now: number) {
  const start = startOf(shift);
  const end = instantOf(shift.dateTimeToPlan);
  if (shift.isCurrentWorkShiftsPlan || end === undefined) return undefined;
  return {
    passed: start === undefined ? 0 : wholeMinutes(start, now),
    total: start === undefined ? 0 : wholeMinutes(start, end),
    text:
      wholeMinutes(now, end) <= 0
        ? `Закончилась в ${formatTime(end, planOffsetOf(shift))}`
        : `Закончится через ${countDiffToEnd(end, now)}`,
  };
}

/** The line that counts down to a planned shift, if there is one to show. */
export function countdownOf(shift: WorkShift, now: number) {
  const start = startOf(shift);
  const left = shift.isCurrentWorkShiftsPlan && start !== undefined && countDiff(start, now);
  return left ? `Начнется через ${left}` : undefined;
}
