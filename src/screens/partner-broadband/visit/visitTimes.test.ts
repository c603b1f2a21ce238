/*
 * Checks the strip of offered days and the wish times in two time zones, which must give the same
 * results.
 */
import { inTimeZone } from '@/testing/timeZone';
import { dayAfter, getVisitTime, offeredDays, timeSlotsInit, wishOf } from './visitTimes';

describe.each(['Europe/Moscow', 'Asia/Kamchatka'])('in %s', (zone) => {
  test.each([
    ['2024-01-31T12:00Z', 29, '1.2', '29.2'],
    ['2024-03-15T12:00Z', 30, '16.3', '14.4'],
    ['2024-03-14T22:00Z', 30, '15.3', '13.4'],
    ['2024-12-31T23:00Z', 31, '1.1', '31.1'],
  ])('at %s the strip has %i days, from %s to %s', (now, ...strip) => {
    // The dates are read inside the callback, because `getDate` depends on the zone. At 22:00 UTC
    // on 14 March it is already the 15th in Moscow, yet the strip starts with the 15th.
    const days = inTimeZone(zone, () =>
      offeredDays(new Date(now)).map(({ date }) => `${date.getDate()}.${date.getMonth() + 1}`),
    );
    expect([days.length, days[0], days.at(-1)]).toEqual(strip);
  });

  test.each([
    [timeSlotsInit[0], '09', '12', '05 марта, вторник, 9:00 - 12:00'],
    [timeSlotsInit[3], '18', '21', '05 марта, вторник, 18:00 - 21:00'],
  ])('the slot %j is sent and read back on the chosen day', (slot, begin, end, line) =>
    inTimeZone(zone, () => {
      // In Moscow it is still 4 March, in Kamchatka the 5th.
      const wish = wishOf(dayAfter(new Date('2024-03-04T20:00Z'), 1), slot);
      expect(wish).toEqual({
        wishDateTimeBegin: `2024-03-05T${begin}:00:00.000Z`,
        wishDateTimeVisitEnd: `2024-03-05T${end}:00:00.000Z`,
      });
      expect(getVisitTime(wish.wishDateTimeBegin, wish.wishDateTimeVisitEnd)).toBe(line);
    }),
  );
});
