import { getDaysInMonth } from 'date-fns/getDaysInMonth';

export interface Day {
  year: number;
  /** Counted from 0, as dates do. */
  month: number;
  day: number;
}

interface Range {
  first: number;
  last: number;
}

/** The years that wheels offer where no bound says otherwise. */
const YEARS: Range = { first: 1900, last: 2100 };

export const dayOf = (date: Date): Day => ({
  year: date.getFullYear(),
  month: date.getMonth(),
  day: date.getDate(),
});

const within = (value: number, { first, last }: Range) => Math.max(first, Math.min(value, last));

/**
 * What the three wheels offer, and where they stand, when the user wants a certain day. A wheel that
 * lacks the wanted row stands on the nearest one, and goes back when the row does.
 */
export function wheelsFor(wanted: Day, minimumDate?: Date, maximumDate?: Date) {
  const earliest = minimumDate && dayOf(minimumDate);
  const latest = maximumDate && dayOf(maximumDate);

  const years: Range = {
    first: earliest?.year ?? Math.min(YEARS.first, wanted.year),
    last: latest?.year ?? Math.max(YEARS.last, wanted.year),
  };
  const year = within(wanted.year, years);

  const isFirstYear = year === earliest?.year;
  const isLastYear = year === latest?.year;
  const months: Range = {
    first: isFirstYear ? earliest.month : 0,
    last: isLastYear ? latest.month : 11,
  };
  const month = within(wanted.month, months);

  const days: Range = {
    first: isFirstYear && month === earliest.month ? earliest.day : 1,
    last: isLastYear && month === latest.month ? latest.day : getDaysInMonth(new Date(year, month)),
  };
  return { years, months, days, chosen: { year, month, day: within(wanted.day, days) } };
}
