/*
 * Checks how document data is normalised: digits into dates and back, typed text through the
 * filters, and the reader's numbers into document kinds.
 */
import { inTimeZone } from '@/testing/timeZone';
import {
  createDate,
  digitsOfRecordedDate,
  getDateString,
  localDayOf,
  recordedDateOf,
} from './documentDates';
import { getFormattedValue } from './documentFilters';
import { findDocIdAfterScan } from './documentTypes';

// 2021 is no leap year, and seven digits don't fit the pattern. '2020-01-01' would parse, but is
// refused because the pattern leaves it unchanged.
test.each(['29022021', '31042020', '00052020', '01132020', '0101202', '2020-01-01'])(
  '%s is no day',
  (digits) => {
    expect(createDate(digits)).toEqual({ invalid: true });
    expect(recordedDateOf(digits)).toBe('');
  },
);

// One zone on each side of UTC: in Los Angeles the UTC midnight of 29 February still falls on the
// 28th.
test.each(['America/Los_Angeles', 'Asia/Kamchatka'])(
  'in %s a day stays itself through the wheels and the record',
  (zone) =>
    inTimeZone(zone, () => {
      const day = localDayOf('29022020');
      expect(day && getDateString(day)).toBe('29022020');
      expect(recordedDateOf('29022020')).toBe('2020-02-29T00:00:00.000Z');
      expect(digitsOfRecordedDate('2020-02-29T00:00:00.000Z')).toBe('29022020');
    }),
);

// 61 letters exceed the limit of 60, so the previous text stays. In the issuer's filter `'-.` is a
// range, which keeps brackets, comma and `*`.
test.each([
  ['secondName', 12, '-Д’Арк1 Smith', 'Д’Арк '],
  ['firstName', 1, 'я'.repeat(61), 'было'],
  ['birthplace', 1, 'г. Riga «Ё» №5,', 'г.  «Ё» №5'],
  ['birthplace', 6, 'г. Riga', 'г. Riga'],
  ['documentIssuedFrom', 5, 'ОВД*, (2/3) MIA!', 'ОВД*, (2/3) '],
] as const)('%s of kind %i keeps of "%s" what it may', (field, kind, typed, kept) => {
  expect(getFormattedValue(field, kind, 'было', typed)).toBe(kept);
});

// 15 and 11 each belong to two kinds, so the name decides; 12 belongs to one, whatever the name.
// Unknown numbers fall back to kind 1.
test.each([
  [15, 'Panama - Seaman Book', 12],
  [15, 'Russian Federation - Seaman Book', 6],
  [11, 'Armenia - Passport', 5],
  [11, 'Armenia - Id Card', 14],
  [12, 'Passport', 14],
  [95, undefined, 11],
  [999, 'Passport', 1],
  [undefined, undefined, 1],
])('what the reader calls %s, %s is of kind %i', (dType, name, kind) => {
  expect(findDocIdAfterScan({ documentType: [{ dType, name }] })).toBe(kind);
});
