/*
 * Checks the parts of the news that work without a screen or a network: the list's request, the
 * judging and reopening of filters, dates, the dealer page's markup and file names. Most cases are
 * tables of inputs with the expected result, built on a few shared categories and filters.
 */
import type { NewsFilters } from '@/app/store/newsSlice';
import { getDealerNewsArticleCss, getDealerNewsArticleHtml } from './article/dealerPage';
import { choiceOf, type FilterChoice, judge } from './filters/filterChoice';
import { listRequest } from './list/listBody';
import { storedFileInfo } from './model/articles';
import { newsDateText } from './newsTexts';

const tariffs = { code: 'TARIFFS', title: 'Тарифы' };
const advice = { code: 'ADVICE', title: 'Советы' };
/**
 * Besides standing for no filters, it is the fallback when a verdict brings none.
 */
const none: NewsFilters = { fromDate: null, toDate: null, selectedCategories: [] };
const some: NewsFilters = { ...none, selectedCategories: [tariffs] };

test('two letters keep the list as it is, unless a filter is in force or has just been removed', () => {
  const searched = listRequest(none, 'тариф');
  // `toBe` asks for the same object, since an equal but new body would still reload the list. An
  // emptied field is no begun search, so the next line expects a new body.
  expect(listRequest(none, 'та', searched).body).toBe(searched.body);
  expect(listRequest(none, '', searched).body.searchParam).toBe('');

  // With a filter in force the two letters do build a new body, with an empty search. Removing the
  // filter must build one again, or the old category would stay in the request.
  const filtered = listRequest(some, 'та', listRequest(some, 'тариф'));
  expect(filtered.body).toEqual({ searchParam: '', from: null, to: null, categories: ['TARIFFS'] });
  expect(listRequest(none, 'та', filtered).body.categories).toEqual([]);
});

// Each case overrides a choice of one category and all time. Both categories in any order give no
// filters, as two of two are chosen. Reversed days matter only under 'period'; under 'all' they
// are ignored.
test.each<[Partial<FilterChoice>, object]>([
  [
    { categories: [] },
    { fault: expect.stringContaining('хотя бы одну'), mended: expect.anything() },
  ],
  [{ categories: [advice, tariffs] }, {}],
  [{ from: '2023-03-10', to: '2023-03-05' }, { filters: some }],
  [
    { period: 'period', from: '2023-03-10', to: '2023-03-05' },
    {
      fault: expect.stringContaining('Дата начала'),
      mended: expect.objectContaining({ from: '2023-03-05' }),
    },
  ],
])('the choice %j is judged', (choice, verdict) => {
  const whole = { categories: [tariffs], period: 'all' as const, ...choice };
  expect(judge(whole, [tariffs, advice])).toEqual(verdict);
});

// A round trip through judge and choiceOf. Each row goes in as 'period', so 'month' can come only
// from the days: the full leap February qualifies, two whole months and the last day of a month do
// not.
test.each([
  ['2024-02-01', '2024-02-29', 'month'],
  ['2024-02-01', '2024-02-28', 'period'],
  ['2023-11-01', '2023-12-31', 'period'],
  ['2023-12-31', '2023-12-31', 'period'],
])('the days from %s to %s open again as a %s', (from, to, period) => {
  // The only category offered is chosen, yet filters come back, because the days alone limit the
  // news.
  const verdict = judge({ categories: [tariffs], period: 'period', from, to }, [tariffs]);
  const filters = (verdict.fault === undefined && verdict.filters) || none;
  expect(choiceOf(filters)).toEqual({ categories: [tariffs], period, from, to });
});

// Noon without a zone is read as local time, which keeps the day the same wherever the test runs.
// Today is 1 June 2026, as months count from 0, so only the date from 2025 shows its year.
test.each([
  ['2026-03-05T12:00:00', '5 марта'],
  ['2025-12-31T12:00:00', '31 декабря 2025'],
  ['вчера', ''],
  [undefined, ''],
])('published %s reads "%s"', (published, shown) => {
  expect(newsDateText(published, new Date(2026, 5, 1))).toBe(shown);
});

// The same tag in title, description and category must not survive as markup, while the content
// must. With no picture given there is no image either, and a width of 375 leaves 343 for the
// content.
test('of a dealer’s article only the content is markup', () => {
  const page = getDealerNewsArticleHtml({
    content: '<b>текст</b>',
    style: getDealerNewsArticleCss(375),
    title: '<i>',
    description: '<i>',
    category: { code: 'SALON', title: '<i>' },
  });
  expect(page).toContain('</header><b>текст</b>');
  expect(page).toContain('width: 343px');
  expect(page).not.toMatch(/<i>|<img/);
});

// U+202E turns the reading direction, so the name would show as "aktpdf" although the file is an
// apk.
test('no mark in a file’s name hides what kind it is of', () => {
  const file = { fileUuid: '1', filename: 'akt\u202efdp', fileExtension: '\u2066apk' };
  expect(storedFileInfo(file)).toMatchObject({ filename: 'aktfdp', fileExtension: 'apk' });
});
