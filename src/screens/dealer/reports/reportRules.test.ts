/*
 * Checks the pure rules for a report's dates, file name, place in the list, macro-region choice
 * and schedule text. The date rules run in two distant time zones, because a date without a time
 * can slip to a neighbouring day when it is read in one zone and written in another.
 */
import { readDate } from '@/app/config/dateTexts';
import { inTimeZone } from '@/testing/timeZone';
import { DealerReportTypeId, dealerReportDescriptor } from '../model/dealerReports';
import {
  canSelectMacroRegion,
  dayOf,
  getStringPeriod,
  listedReports,
  periodOfMonth,
  scheduleText,
} from './reportRules';

const { BAD_RFA, MB_KPI, OUTLET_PHOTO, SUBSCRIBER_ACTIVATION } = DealerReportTypeId;

// One zone is behind UTC and one ahead. Read as midnight UTC, 2024-02-01 would still be 31 January
// in Los Angeles, and its period would become January.
describe.each(['America/Los_Angeles', 'Asia/Kamchatka'])('in %s', (zone) => {
  test.each([
    ['2024-02-01', '2024-02-01', '2024-02-29', '01.02.2024'],
    ['2024-03-31', '2024-03-01', '2024-03-31', '31.03.2024'],
  ])('%s stays in its own month', (date, fromDate, toDate, shown) =>
    inTimeZone(zone, () => {
      expect(periodOfMonth(readDate(date) ?? new Date())).toEqual({ fromDate, toDate });
      expect(dayOf(date)).toBe(shown);
    }),
  );

  // Only MB_KPI shows a range, and only with both ends known; without a start there is no period
  // at all, even if the end is given.
  test.each([
    [MB_KPI, '2024-01-01', '2024-03-31', 'январь 2024 - март 2024'],
    [BAD_RFA, '2024-01-01', '2024-03-31', 'январь 2024'],
    [MB_KPI, '2024-01-01', null, 'январь 2024'],
    [MB_KPI, null, '2024-03-31', ''],
  ])('the file of report %d from %s to %s is named "%s"', (id, fromDate, toDate, period) => {
    expect(inTimeZone(zone, () => getStringPeriod({ fromDate, toDate }, id))).toBe(period);
  });
});

// Latin M comes before Cyrillic, Ё has a lower code than А, and capitals precede small letters, so
// аудит is last.
test('the list goes by character codes and leaves the photos of outlets out', () => {
  const reports = ['аудит', 'Фото', 'Ёлки', 'Аудит', 'MNP'].flatMap(
    (title) => dealerReportDescriptor({ id: title === 'Фото' ? OUTLET_PHOTO : 1, title }) ?? [],
  );
  expect(listedReports(reports).map(({ title }) => title)).toEqual([
    'MNP',
    'Ёлки',
    'Аудит',
    'аудит',
  ]);
});

// Both the report and a role must qualify; one fitting role among several is enough.
test.each([
  [SUBSCRIBER_ACTIVATION, ['DealerManager', 'CentralFunctionHead'], true],
  [MB_KPI, ['CentralFunctionHead'], false],
  [BAD_RFA, ['DealerManager'], false],
])('report %d offers a macro-region to %j: %s', (id, roles, isOffered) => {
  expect(canSelectMacroRegion(id, roles)).toBe(isOffered);
});

test('of a schedule only the first sentence is told', () => {
  expect(scheduleText(' По Пятницам . Кроме праздников.')).toBe('Обновляется по пятницам.');
  expect(scheduleText(undefined)).toBe('');
});
