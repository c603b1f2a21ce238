/*
 * Runs monthSteps over a table of ranges in two time zones on opposite sides of UTC. Each result
 * is written as year and month, with a dash for a disabled arrow, and compared as one string.
 */
import { format } from 'date-fns/format';
import { readDate } from '@/app/config/dateTexts';
import { inTimeZone } from '@/testing/timeZone';
import { monthSteps } from './monthSteps';

type Case = [selected: string, from: string, to: string, backOnYearBackYearOn: string];

const CASES: Case[] = [
  ['2024-03-01', '2024-01-01', '2024-03-01', '2024-02 - - -'],
  ['2024-01-31', '2024-01-31', '2024-03-01', '- 2024-02 - -'],
  ['2024-06-10', '2024-03-15', '2025-02-10', '2024-05 2024-07 - 2025-02'],
  ['2025-04-10', '2024-05-20', '2025-12-31', '2025-03 2025-05 2024-05 -'],
  ['2025-06-10', '2024-05-20', '2025-12-31', '2025-05 2025-07 2024-06 -'],
  ['2024-08-01', '2024-01-01', '2024-03-31', '2024-07 - - -'],
];

test.each(['America/Los_Angeles', 'Asia/Vladivostok'])('the arrows keep the range in %s', (zone) =>
  inTimeZone(zone, () => {
    const date = (written: string) => readDate(written) as Date;
    for (const [selected, from, to, expected] of CASES) {
      // Object.values follows the order in which monthSteps writes its keys: prevMonth, nextMonth,
      // prevYear, nextYear.
      const months = Object.values(monthSteps(date(selected), date(from), date(to)));
      expect(months.map((month) => (month ? format(month, 'yyyy-MM') : '-')).join(' ')).toBe(
        expected,
      );
    }
  }),
);
