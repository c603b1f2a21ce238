/*
 * Works out the four arrow targets for a selected date. Month arrows compare month numbers and
 * year arrows compare calendar years, so the two pairs are enabled independently.
 */
import { addMonths } from 'date-fns/addMonths';
import { addYears } from 'date-fns/addYears';
import { endOfMonth } from 'date-fns/endOfMonth';
import { max } from 'date-fns/max';
import { min } from 'date-fns/min';
import { startOfMonth } from 'date-fns/startOfMonth';
import { monthNumber } from '@/app/config/time';
import type { MonthStep } from '@/components/pickers/MonthFilter';

/** Where each arrow leads within a range; one that leads nowhere is disabled. */
export function monthSteps(
  selected: Date,
  from: Date,
  to: Date,
): Record<MonthStep, Date | undefined> {
  const month = monthNumber(selected);
  const year = selected.getFullYear();
  // Year steps are held to the range: from 10 April 2025 with a start of 20 May 2024, a year back
  // would be 10 April 2024, so max gives 20 May.
  return {
    prevMonth: month > monthNumber(from) ? endOfMonth(addMonths(selected, -1)) : undefined,
    nextMonth: month < monthNumber(to) ? startOfMonth(addMonths(selected, 1)) : undefined,
    prevYear: year > from.getFullYear() ? max([addYears(selected, -1), from]) : undefined,
    nextYear: year < to.getFullYear() ? min([startOfMonth(addYears(selected, 1)), to]) : undefined,
  };
}
