import { capitalize } from '@/api/device/text';
import { writeDate } from '@/app/config/dateTexts';
import { monthNumber } from '@/app/config/time';

// Months are numbers here: the shown one stays the same in whatever time zone the phone is taken.

const MONTHS_BACK = 12;

/** The current month has figures, and so has each of the twelve before it. */
export function hasFigures(month: number, present: Date) {
  const current = monthNumber(present);
  return month <= current && month >= current - MONTHS_BACK;
}

const yearOf = (month: number) => Math.floor(month / 12);
const beginningOf = (month: number) => new Date(yearOf(month), month % 12);

/** The month's name, and its year when that is over. */
export function captionOf(month: number, present: Date) {
  const caption = capitalize(writeDate(beginningOf(month), 'LLLL'));
  return yearOf(month) < present.getFullYear() ? `${caption} ${yearOf(month)}` : caption;
}

/** The month from its first to its last instant where the seller is. */
export const periodOf = (month: number) => ({
  DateFrom: beginningOf(month).toISOString(),
  DateTo: new Date(beginningOf(month + 1).getTime() - 1).toISOString(),
});
