/*
 * Turns the chosen news filters into the entries of a request, and holds the rules on days and
 * roles that go with them. Each filter gives a list of one entry or none, so spreading the lists
 * leaves out what is not chosen.
 */
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { writeDate } from '@/app/config/dateTexts';
import type {
  DealerFilterEntry,
  DealerFilterValue,
  DealerNewsFilterPanel,
} from '../model/dealerFilters';

export type Period = NonNullable<DealerNewsFilterPanel['selectedPeriod']>;

/**
 * Year first and with leading zeros, so that days compare correctly as texts: '2025-03-10' >
 * '2025-03-09'. The check that a period does not end before it begins relies on this.
 */
const NEWS_DATE_FORMAT = 'yyyy-MM-dd';

const allowedForShowVisibilityAreaRoles = [
  'CentralFunctionAdmin',
  'MacroRegionModerator',
  'CentralFunctionModerator',
  'RegionModerator',
];

export const canShowVisibilityArea = (roles: string[]) =>
  roles.some((role) => allowedForShowVisibilityAreaRoles.includes(role));

/** The calendar day of the phone's own zone. */
export const newsDay = (date: Date) => writeDate(date, NEWS_DATE_FORMAT);

/**
 * On 15 March this is 1 to 15 March. The time of day is lost when the bounds are written as days.
 */
export const defaultPeriod = (today: Date): Period => ({
  fromDate: startOfMonth(today),
  toDate: startOfDay(today),
});

/** No entry while nothing is chosen. */
export const chosenEntry = (key: string, chosen: DealerFilterValue[] = []): DealerFilterEntry[] =>
  chosen.length > 0 ? [{ key, type: 'multiSelect', values: chosen.map(({ value }) => value) }] : [];

/**
 * Both bounds are needed: a period with just one gives no entry.
 */
const periodEntry = ({ fromDate, toDate }: Period = {}): DealerFilterEntry[] =>
  fromDate && toDate
    ? [{ key: 'publishDate', type: 'dateRange', from: newsDay(fromDate), to: newsDay(toDate) }]
    : [];

/** The body of the list's requests. */
export const newsFilterEntries = (panel: DealerNewsFilterPanel = {}) => [
  ...chosenEntry('category', panel.selectedCategories),
  ...periodEntry(panel.selectedPeriod),
  ...chosenEntry('macroRegion', panel.selectedMacroregions),
  ...chosenEntry('region', panel.selectedRegions),
];
