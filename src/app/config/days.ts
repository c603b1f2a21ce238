/**
 * A day of the calendar as "2026-05-31": the same one in every time zone, and in order as a text.
 * What follows the day, as the time of an entry, does no harm to the functions below.
 */
export type Day = string;

/** The back end counts days by UTC. */
export const utcDayOf = (time: Date): Day => time.toISOString().slice(0, 10);

/** As with dates, months count from 0, and the day 0 is the last one of the month before. */
export const dayAt = (year: number, month: number, day: number): Day =>
  utcDayOf(new Date(Date.UTC(year, month, day)));

/** The month as "2026-05". */
export const monthOf = (day: Day) => day.slice(0, 7);

export const firstOfMonth = (day: Day): Day => `${monthOf(day)}-01`;

const beside = (day: Day, months: number, dayOfMonth: number) =>
  dayAt(Number(day.slice(0, 4)), Number(day.slice(5, 7)) - 1 + months, dayOfMonth);

export const firstOfNextMonth = (day: Day) => beside(day, 1, 1);
export const lastOfPreviousMonth = (day: Day) => beside(day, 0, 0);
