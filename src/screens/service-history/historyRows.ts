/*
 * Turns entries and their period into the flat rows of the list: headings, titles of days, and
 * entries. `historyRows` first settles where the period ends and whether captions name the year.
 * Then it adds the gap after the newest entry, the sections made by `groupData`, and the gap
 * before the oldest one, in that order from top to bottom.
 */
import { parseISO } from 'date-fns/parseISO';
import { capitalize } from '@/api/device/text';
import { writeDate } from '@/app/config/dateTexts';
import {
  type Day,
  firstOfMonth,
  firstOfNextMonth,
  lastOfPreviousMonth,
  monthOf,
} from '@/app/config/days';
import { groupData, type HistoryEntry } from './historyEntries';
import { type HistoryPeriod, PeriodFilter } from './model/historyPeriod';

export type HistoryRow =
  | { kind: 'heading'; title: string; note: string }
  | { kind: 'day'; title: string }
  | { kind: 'entry'; entry: HistoryEntry };

const yearOf = (day: Day) => day.slice(0, 4);

const write = (day: Day, pattern: string) => writeDate(parseISO(day), pattern);

/**
 * Two equal ends are told once: "10 мая" and "10 мая" give just "10 мая".
 */
const range = (first: string, last: string, dash: string) =>
  first === last ? first : `${first}${dash}${last}`;

/** A period without entries; it takes two lines, as the note stands beside it. */
const gap = (first: string, last = first): HistoryRow => ({
  kind: 'heading',
  title: range(first, last, ' - \n'),
  note: 'Нет обслуживания',
});

/** The list from top to bottom, for entries of which the newest comes first. */
export function historyRows(
  entries: HistoryEntry[],
  { mode, from, to }: HistoryPeriod,
  today: Day,
): HistoryRow[] {
  // All time reaches into the next month, of which there is nothing to say yet.
  const end = mode === PeriodFilter.All ? today : to;
  // An undated entry holds an empty string, which must not pass for the newest or the oldest date.
  // Both are taken by position, so they are right only while the entries come newest first.
  const dates = entries.map(({ serviceDate }) => serviceDate).filter(Boolean);
  const newest = dates.at(0) ?? today;
  const oldest = dates.at(-1) ?? today;

  const isYearKnown = yearOf(newest) === yearOf(from) && yearOf(newest) === yearOf(end);
  const year = isYearKnown ? '' : ' yyyy';
  const dayForm = (day: Day) => write(day, `d MMMM${year}`);
  const monthForm = (day: Day) => capitalize(write(day, `LLLL${year}`));

  const sectionTitle = (month: string) => {
    if (!month) return 'Без даты';
    // Only the month in which chosen dates end is told by days: for 2026-04-02 to 2026-05-10 May
    // reads "1 мая - 10 мая", and April just "Апрель".
    if (mode !== PeriodFilter.Period || month !== monthOf(end)) return monthForm(month);
    const first = firstOfMonth(month);
    return range(dayForm(from > first ? from : first), dayForm(end), ' - ');
  };

  if (entries.length === 0) {
    return [mode === PeriodFilter.Month ? gap(monthForm(from)) : gap(dayForm(from), dayForm(end))];
  }

  const rows: HistoryRow[] = [];
  const hasGaps = mode !== PeriodFilter.Month && from !== end && dates.length > 0;
  // Gaps are measured in months. With the newest entry in April and the end on 15 May the gap
  // starts on 1 May; empty days within the month of the newest entry get no caption.
  if (hasGaps && monthOf(newest) < monthOf(end)) {
    const first = firstOfNextMonth(newest);
    const isCurrent = monthOf(first) === monthOf(today);
    rows.push(gap(isCurrent ? dayForm(first) : monthForm(first), dayForm(end)));
  }
  for (const { month, count, days } of groupData(entries)) {
    rows.push({ kind: 'heading', title: sectionTitle(month), note: `Всего ${count}` });
    for (const day of days) {
      // Undated entries have an empty day, which can't be written as a date, so they follow their
      // heading directly.
      if (day.date) rows.push({ kind: 'day', title: write(day.date, 'd MMMM') });
      rows.push(...day.entries.map((entry) => ({ kind: 'entry', entry }) as const));
    }
  }
  if (hasGaps && monthOf(oldest) > monthOf(from)) {
    const last = lastOfPreviousMonth(oldest);
    // A gap that ends in the period's first month is closed by a day, "1 марта - 31 марта", and a
    // longer one by the name of its last month.
    const isFirst = monthOf(last) === monthOf(from);
    rows.push(gap(dayForm(from), isFirst ? dayForm(last) : monthForm(last)));
  }
  return rows;
}
