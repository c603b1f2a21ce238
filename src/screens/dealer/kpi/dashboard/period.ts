import { readDate, writeDate } from '@/app/config/dateTexts';
import { monthNumber } from '@/app/config/time';
import {
  type DealerFilterDescriptor,
  type DealerFilterEntry,
  DealerFilterType,
  type MonobrandKpiFilterPanel,
} from '../../model/dealerFilters';
import { periodOfMonth } from '../../reports/reportRules';
import { chosenEntries } from '../filters/kpiFilters';

/** Whole months, from that of one date to that of another. */
export interface Period {
  fromDate: Date;
  toDate: Date;
}

/** An end that is not given is the present month. */
export const readPeriod = (from?: string, to?: string): Period => ({
  fromDate: readDate(from) ?? new Date(),
  toDate: readDate(to) ?? new Date(),
});

/** The first and the last day, as the gateway and the stored panel have them. */
export const daysOf = ({ fromDate, toDate }: Period) => ({
  fromDate: periodOfMonth(fromDate).fromDate,
  toDate: periodOfMonth(toDate).toDate,
});

export const monthName = (date: Date) => writeDate(date, 'LLLL yyyy');

/** The start follows an end that lies before it. */
export const withEnd = ({ fromDate }: Period, toDate: Date): Period => ({
  fromDate: monthNumber(toDate) < monthNumber(fromDate) ? toDate : fromDate,
  toDate,
});

const isPeriod = ({ type }: { type?: string }) => type === DealerFilterType.MonthRange;

export const periodDescriptor = (offered?: DealerFilterDescriptor[]) => offered?.find(isPeriod);

/** The list with this period in the place of the last one, or at its end. */
export function withPeriod(filters: DealerFilterEntry[], period: Period): DealerFilterEntry[] {
  const { fromDate: from, toDate: to } = daysOf(period);
  const entry = { from, key: 'periodDate', to, type: DealerFilterType.MonthRange };
  return filters.some(isPeriod)
    ? filters.map((one) => (isPeriod(one) ? entry : one))
    : [...filters, entry];
}

export const hasPeriod = (panel?: MonobrandKpiFilterPanel) =>
  Boolean(panel?.fromDate || panel?.toDate);

/** What the dashboard opens with, so that its figures are those of the period and filters shown. */
export const storedFilters = (panel?: MonobrandKpiFilterPanel) => [
  ...(hasPeriod(panel) ? withPeriod([], readPeriod(panel?.fromDate, panel?.toDate)) : []),
  ...chosenEntries(panel),
];
