/*
 * Tests the rules of the news filters and of an article's audience without drawing a screen. The
 * first test follows the whole path from a filter descriptor through range and period to the
 * request's body, in two time zones. The others check the fault texts, the line for the reports
 * and the rows of the scope.
 */
import { inTimeZone } from '@/testing/timeZone';
import type { DealerFilterDescriptor } from '../model/dealerFilters';
import {
  availableRange,
  choiceOf,
  faultOf,
  periodFor,
  summaryOf,
  withBound,
} from './filters/newsChoice';
import { newsFilterEntries } from './newsRules';
import { visibilityScope } from './visibilityScope';

const value = (name: string) => ({ name, value: name });

// One zone lies behind UTC and the other ahead of it, so a day taken in UTC instead of the phone's
// zone would slip by one in at least one of them.
test.each(['America/Los_Angeles', 'Asia/Vladivostok'])(
  'all time is the whole months of the range in %s, and without one no period',
  (zone) =>
    inTimeZone(zone, () => {
      // The range ends on 15 January, yet the body must say the 31st, because all time is widened
      // to whole months.
      const defaultFilterValue = { from: '2024-03-01', to: '2025-01-15' };
      const bodyFor = (type: DealerFilterDescriptor['type']) => {
        const range = availableRange([{ filterKey: 'publishDate', type, defaultFilterValue }]);
        return newsFilterEntries({ selectedPeriod: periodFor('All', {}, range, new Date()) });
      };
      expect(bodyFor('monthRange')).toEqual([
        { key: 'publishDate', type: 'dateRange', from: '2024-03-01', to: '2025-01-31' },
      ]);
      // A select is no date type, so there is no range, the period is empty and no entry is
      // written.
      expect(bodyFor('select')).toEqual([]);
    }),
);

test('a period may be a single day, but may not end before it begins', () => {
  // Months count from 0, so 2 is March.
  const endingOn = (day: number) =>
    choiceOf({
      selectedCategories: [value('Акции')],
      selectedPeriod: withBound({ fromDate: new Date(2025, 2, 10) }, 'to', new Date(2025, 2, day)),
    });
  expect(faultOf(endingOn(10))).toBeUndefined();
  expect(faultOf(endingOn(9))).toMatch(/^Дата начала/);
});

test('the reports get a choice in their own form', () => {
  const choice = choiceOf({
    selectedCategories: [value('А'), value('Б')],
    selectedPeriod: { fromDate: new Date(2025, 2, 1), toDate: new Date(2025, 2, 31) },
    selectedMacroregions: [value('В'), value('Г')],
    selectedRegions: [value('Д'), value('Е')],
  });
  // The two blanks after some headings are meant: one belongs to the heading and one stands before
  // each name. Macroregions get none before theirs.
  expect(summaryOf(choice)).toBe(
    'CATEGORIES:  А, Б; PERIOD_TYPE_FILTER: Month; PERIOD_FILTER: 01.03.2025-31.03.2025; MACROREGIONS: В,Г; REGIONS:  Д, Е ',
  );
});

test('an article is for everybody only when it names nobody', () => {
  const dealer = (name: string) => ({ id: name, name, code: '1', subunitDataType: 'DEALER' });
  expect(visibilityScope([], [])).toEqual({ subtitle: 'Все пользователи и дилеры', rows: [] });
  expect(visibilityScope([{ subunitType: 'CENTRAL_FUNCTION' }], []).subtitle).toBe(
    'Центральная функция',
  );
  // The region is named but not found, so its row stays with an empty text. The dealers are found
  // but not named, and get a row all the same, sorted by name.
  expect(visibilityScope([{ subunitType: 'REGION' }], [dealer('Я'), dealer('А')])).toMatchObject({
    subtitle: undefined,
    rows: [
      { title: 'Регион', values: '' },
      { title: 'Дилер', values: ['А (1)', 'Я (1)'] },
    ],
  });
});
