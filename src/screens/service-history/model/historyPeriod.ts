/*
 * Defines the ways to choose a period and builds the two that follow from today alone, the current
 * month and all time.
 */
import { type Day, firstOfMonth, firstOfNextMonth } from '@/app/config/days';

export const PeriodFilter = { All: 0, Month: 1, Period: 2 } as const;

export type PeriodFilter = (typeof PeriodFilter)[keyof typeof PeriodFilter];

/** What the history is shown for, both days included. */
export interface HistoryPeriod {
  mode: PeriodFilter;
  from: Day;
  to: Day;
}

export const FIRST_DAY: Day = '2023-01-01';

/**
 * For 2026-12-31 this gives 2026-12-01 and 2027-01-01.
 */
export const currentMonth = (today: Day): HistoryPeriod => ({
  mode: PeriodFilter.Month,
  from: firstOfMonth(today),
  to: firstOfNextMonth(today),
});

export const allTime = (today: Day): HistoryPeriod => ({
  mode: PeriodFilter.All,
  from: FIRST_DAY,
  to: firstOfNextMonth(today),
});

/**
 * The mode is left out on purpose of the comparison: a month and the same days chosen as dates
 * count as equal.
 */
export const hasSameDays = (one: HistoryPeriod, other: HistoryPeriod) =>
  one.from === other.from && one.to === other.to;
