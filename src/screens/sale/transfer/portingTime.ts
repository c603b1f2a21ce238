import { writeDate } from '@/app/config/dateTexts';
import { DAY, MINUTE } from '@/app/config/time';

/*
 * The back end speaks of porting times by the wall clock of UTC+3. The app keeps them by the phone's
 * wall clock, written into the UTC fields of an ISO text, and shows these fields as they stand.
 */

const BACK_END_OFFSET = 180;
const DAYS_TO_CHOOSE = 172;

/** Minutes east of Greenwich; asked each time, for a phone travels. */
const phoneOffset = () => -new Date().getTimezoneOffset();

/** How many hours the phone's clock is ahead of the back end's. */
export const hourShift = () => Math.ceil((phoneOffset() - BACK_END_OFFSET) / 60) || 0;

/** A slot of the back end as the record keeps it; nothing for a text that is no time. */
export function portingDateOf(slot: string) {
  const offset = phoneOffset();
  const namesZone = /T.*(Z|[+-]\d\d(:?\d\d)?)$/.test(slot);
  const wallClock = namesZone ? Date.parse(slot) + offset * MINUTE : Date.parse(`${slot}Z`);
  if (Number.isNaN(wallClock)) return undefined;
  return new Date(wallClock + (offset - BACK_END_OFFSET) * MINUTE).toISOString();
}

export const inBackEndTime = (portingDate: string) =>
  new Date(Date.parse(portingDate) + (BACK_END_OFFSET - phoneOffset()) * MINUTE).toISOString();

/** "YYYY-MM-DD". */
export const dayOf = (portingDate: string) => portingDate.slice(0, 10);

/** "HH:mm". */
export const timeOf = (portingDate: string) => portingDate.slice(11, 16);

export const timesOf = (slots: string[]) => [
  ...new Set(slots.flatMap((slot) => portingDateOf(slot) ?? []).map(timeOf)),
];

/** A slot is kept on its whole hour. */
export const chosenSlot = (day: string, time: string) => `${day}T${time.slice(0, 2)}:00:00.000Z`;

export const lastDayToChoose = (earliestDate: string) =>
  dayOf(new Date(Date.parse(earliestDate) + DAYS_TO_CHOOSE * DAY).toISOString());

/** "5 марта". */
export const dayInWords = (day: string) => writeDate(new Date(`${dayOf(day)}T12:00:00`), 'd MMMM');

/** "05.03.2027". */
export const dayInDigits = (date = '') => dayOf(date).split('-').reverse().join('.');
