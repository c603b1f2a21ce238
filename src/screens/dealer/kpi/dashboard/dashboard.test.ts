/*
 * Checks the pure functions behind the dashboard: periods of whole months, the stored list of
 * filters, the count and the locks of the filter fields, and the cards made from sections. They
 * get plain values, so no screen is rendered and no store is needed. The period test runs in a
 * zone behind UTC and in one ahead of it, because a date read or written in the wrong zone could
 * slip into the neighbouring month.
 */
import { inTimeZone } from '@/testing/timeZone';
import { monobrandKpiSection } from '../../model/kpi';
import {
  checkDisableFilterField,
  getFiltersValueForShow,
  KPI_FILTERS,
} from '../filters/kpiFilters';
import { daysOf, monthName, readPeriod, storedFilters, withEnd, withPeriod } from './period';
import { contentOf, rowDetails } from './sections';

const chosen = [{ name: 'Волга', value: 1 }];
const months = (from: string, to: string) => ({ from, key: 'periodDate', to, type: 'monthRange' });

test.each(['America/Los_Angeles', 'Asia/Vladivostok'])('a period is whole months in %s', (zone) =>
  inTimeZone(zone, () => {
    const period = readPeriod('2024-03-01', '2024-05-31');
    expect([period.fromDate, period.toDate].map(monthName)).toEqual(['март 2024', 'май 2024']);
    // Months count from 0 here, so 1 is February. The 15th shows that the day given does not
    // matter: daysOf widens the period to whole months.
    const endingIn = (month: number) => daysOf(withEnd(period, new Date(2024, month, 15)));
    // February lies before the start in March, so the start moves along and the period is that one
    // month, with 29 days in a leap year.
    expect(endingIn(1)).toEqual({ fromDate: '2024-02-01', toDate: '2024-02-29' });
    expect(endingIn(3)).toEqual({ fromDate: '2024-03-01', toDate: '2024-04-30' });

    // Kinds go in the order in which they were chosen, an emptied one too.
    const lists = [
      { type: 'multiSelect', key: 'tm', values: [] },
      { type: 'multiSelect', key: 'macroRegion', values: [1] },
    ];
    // The order is the reverse of that in KPI_FILTERS, so the lists can only match if they follow
    // the keys of the panel.
    const panel = { tm: [], macroRegion: chosen };
    const stored = storedFilters({ ...panel, fromDate: '2024-01-01', toDate: '2024-01-31' });
    expect(stored).toEqual([months('2024-01-01', '2024-01-31'), ...lists]);
    const spring = months('2024-03-01', '2024-05-31');
    expect(withPeriod(stored, period)).toEqual([spring, ...lists]);
    // Without dates in the panel there is no month range to replace, so the period goes to the
    // end.
    expect(withPeriod(storedFilters(panel), period)).toEqual([...lists, spring]);
    expect(storedFilters(undefined)).toEqual([]);
  }),
);

test.each([
  [undefined, 'Нет', 'region dealerCode posId'],
  [{ fromDate: '2024-01-01', macroRegion: [] }, 'Нет', 'region dealerCode posId'],
  [{ region: chosen }, '1 параметр', 'region posId'],
  [Object.fromEntries(KPI_FILTERS.map(({ kind }) => [kind, chosen])), '5 параметров', ''],
])('%j counts as "%s", and locks "%s" where filters are related', (panel, summary, locked) => {
  // Region alone opens dealerCode, though region itself stays locked for want of a macro region:
  // each filter looks only at the one directly above it.
  const lockedIf = (isRelated: boolean) =>
    KPI_FILTERS.map(({ kind }) => kind)
      .filter((kind) => checkDisableFilterField(kind, panel, isRelated))
      .join(' ');
  expect([getFiltersValueForShow(panel), lockedIf(true), lockedIf(false)]).toEqual([
    summary,
    locked,
    '',
  ]);
});

const sections = [
  {
    title: 'Контроль розницы',
    columns: [
      { field: 'name', title: 'KPI' },
      { field: 'now', title: '2024' },
      { field: 'before', title: '2023' },
      { field: 'percent', title: 'Прогноз выполнения' },
    ],
    data: [{ id: 1, name: 5, color: 'red', now: 1234567, before: 0, extra: 7, percent: 1200 }],
  },
  { title: 'Sales Mix', data: [{ name: 'Выручка', value: 15000, measureUnits: '₽' }] },
  { title: 'Конверсия', data: [{ name: 'Чеки', value: 0, measureUnits: null }] },
].flatMap((section) => monobrandKpiSection(section) ?? []);

test('cards keep their order and their zeros; without one section no tab shows anything', () => {
  const content = contentOf(sections);
  expect(content?.salesMix).toEqual([{ caption: 'Выручка', figure: '15 000₽' }]);
  expect(content?.conversion).toEqual([{ caption: 'Чеки', figure: '0' }]);
  // The fields id and extra have no column and give no card. The forecast stays 1200% without a
  // space, since a percentage is not grouped by digits.
  expect(content && rowDetails(content.table, 0).cards).toEqual([
    { caption: '2024', figure: '1 234 567' },
    { caption: '2023', figure: '0' },
    { caption: 'Прогноз выполнения', figure: '1200%', color: 'red' },
  ]);
  expect(contentOf(sections.slice(0, 2))).toBeUndefined();
});
