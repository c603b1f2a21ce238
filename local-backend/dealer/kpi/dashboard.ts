/*
 * Answers the three calls of the KPI page: the figures, the list of filters and the values to
 * choose from in one filter. The outlets that the caller may see are narrowed by the filters sent.
 * For the figures they then go to `sectionsOf` together with the months of the chosen period.
 * Months are handled as running numbers, so that a period can cross a year without special care.
 */
import { call } from '../../core/call';
import { WrongRequest } from '../../core/shapes';
import { dayOf } from '../../core/time';
import type { ToTry } from '../../core/toTry';
import { now, type World } from '../../core/world';
import { refusal } from '../doors';
import { type FilterEntry, filtersOf, passes } from '../lists';
import { withKpiPage } from './doors';
import { type Month, sectionsOf } from './figures';
import { FILTER_TITLES, type Kind, NAMES, outletsOf } from './network';

export const kpiToTry: ToTry = {
  title: 'KPI dashboard of the dealer portal',
  how: 'The row "MB KPI" of the portal’s menu. The figures follow the months and the filters.',
  things: [
    ['orlova@dealer.example', 'sees four outlets, and has a notification rule behind the cog'],
    ['sokolov@kumra.example', 'sees the whole network; each filter unlocks the one below it'],
  ],
};

const isKind = (key: string): key is Kind => Object.hasOwn(FILTER_TITLES, key);

/**
 * Without `periodDate`, because the call for a filter's values takes no period; the dashboard's
 * own call adds it.
 */
const LISTS = Object.fromEntries(
  Object.keys(FILTER_TITLES).map((key) => [key, 'multiSelect' as const]),
);

/**
 * May 2026 is 2026 * 12 + 4 = 24316, and `startOf` turns that back into 1 May.
 */
const monthOf = (date: Date) => date.getUTCFullYear() * 12 + date.getUTCMonth();
const startOf = (month: number) => Date.UTC(Math.floor(month / 12), month % 12);
/**
 * One millisecond before the next month starts is still the last day, whatever the month's length.
 */
const daysOf = (first: number, last: number) => ({
  from: dayOf(startOf(first)),
  to: dayOf(startOf(last + 1) - 1),
});

/** The present month and the two before it. */
function defaultPeriod(world: World) {
  const present = monthOf(new Date(now(world)));
  return daysOf(present - 2, present);
}

function monthsOf(filters: FilterEntry[], world: World): Month[] {
  const { from, to } = filters.find((entry) => 'from' in entry) ?? defaultPeriod(world);
  const [first, last] = [monthOf(new Date(from)), monthOf(new Date(to))];
  // An unreadable date makes the comparison with NaN false, so `daysOf` is not reached, where
  // `toISOString` would throw.
  const whole = first <= last && daysOf(first, last);
  if (!whole || whole.from !== from || whole.to !== to) {
    throw new WrongRequest('periodDate: whole months are expected, the first before the last');
  }
  // By whole days, so that two calls in a row give the same figures.
  const today = Date.parse(dayOf(now(world)));
  return Array.from({ length: last - first + 1 }, (_, place) => {
    const number = first + place;
    // On 11 June ten of 30 days are gone, a third; the present day doesn't count yet. A past month
    // comes out at 1 or more and a coming one at 0 or less, hence the limits below.
    const gone = (today - startOf(number)) / (startOf(number + 1) - startOf(number));
    return { number, gone: Math.min(Math.max(gone, 0), 1) };
  });
}

export const kpiDashboard = [
  call(
    'POST /gw/secured/reporting/report/26/dashboard',
    withKpiPage,
    { body: filtersOf({ ...LISTS, periodDate: 'monthRange' }) },
    ({ body, caller, world }) => {
      // An outlet has no `periodDate`, so with that entry left in, `passes` would let no outlet
      // through.
      const lists = body.filter((entry) => 'values' in entry);
      const outlets = outletsOf(caller.dealer).filter((outlet) => passes(lists, outlet));
      return { data: sectionsOf(outlets, monthsOf(body, world)) };
    },
  ),

  call('GET /gw/secured/reporting/report/26/dashboard/filters', withKpiPage, {}, ({ world }) => [
    {
      filterKey: 'periodDate',
      title: 'Период',
      type: 'monthRange',
      defaultFilterValue: defaultPeriod(world),
    },
    ...Object.entries(FILTER_TITLES).map(([filterKey, title]) => ({
      filterKey,
      title,
      type: 'multiSelect',
    })),
  ]),

  call(
    'POST /gw/secured/reporting/report/26/dashboard/filter/:kind/data',
    withKpiPage,
    { body: filtersOf(LISTS) },
    ({ path: { kind }, body, caller }) => {
      if (!isKind(kind)) throw refusal(404, 'Фильтр не найден');
      const outlets = outletsOf(caller.dealer).filter((outlet) => passes(body, outlet));
      // Outlets share regions and dealers, and the set names each value once: macro-region 1 of
      // the whole network offers the regions 16 and 63.
      const values = new Set(outlets.map((outlet) => outlet[kind]));
      return [...values].map((value) => ({ name: NAMES[kind][value], value }));
    },
  ),
];
