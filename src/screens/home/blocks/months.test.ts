/*
 * Checks the range of months, their captions and the period that is asked for, at the edges of a
 * month and in two time zones. Each case runs with its zone set, since both the present and the
 * beginning of a month are local times.
 */
import { monthNumber } from '@/app/config/time';
import { inTimeZone } from '@/testing/timeZone';
import { captionOf, hasFigures, periodOf } from './months';

// The first and last millisecond of a month are the instants where an error of one would show, and
// February 2024 has a 29th day. Moscow is three hours ahead of UTC, so its December begins on 30
// November at 21:00 UTC.
test.each([
  {
    timeZone: 'Europe/Moscow',
    present: '2025-12-31T23:59:59.999',
    latest: 'Декабрь',
    DateFrom: '2025-11-30T21:00:00.000Z',
    DateTo: '2025-12-31T20:59:59.999Z',
    earliest: 'Декабрь 2024',
  },
  {
    timeZone: 'Asia/Kamchatka',
    present: '2026-01-01T00:00:00.000',
    latest: 'Январь',
    DateFrom: '2025-12-31T12:00:00.000Z',
    DateTo: '2026-01-31T11:59:59.999Z',
    earliest: 'Январь 2025',
  },
  {
    timeZone: 'Asia/Kamchatka',
    present: '2024-02-29T23:59:59.999',
    latest: 'Февраль',
    DateFrom: '2024-01-31T12:00:00.000Z',
    DateTo: '2024-02-29T11:59:59.999Z',
    earliest: 'Февраль 2023',
  },
  {
    timeZone: 'Europe/Moscow',
    present: '2024-03-01T00:00:00.000',
    latest: 'Март',
    DateFrom: '2024-02-29T21:00:00.000Z',
    DateTo: '2024-03-31T20:59:59.999Z',
    earliest: 'Март 2023',
  },
])(
  'at $present in $timeZone there are the figures of $latest and of twelve months before',
  ({ timeZone, present, latest, earliest, ...period }) =>
    inTimeZone(timeZone, () => {
      const now = new Date(present);
      const current = monthNumber(now);
      // From three months ahead to sixteen back, so the range of thirteen has months outside it at
      // both ends.
      const around = Array.from({ length: 20 }, (_, back) => current + 3 - back);
      const months = around.filter((month) => hasFigures(month, now));
      expect(months).toHaveLength(13);
      const captions = months.map((month) => captionOf(month, now));
      expect([captions.at(0), captions.at(-1)]).toEqual([latest, earliest]);
      expect(periodOf(current)).toEqual(period);
    }),
);
