import { endOfDay } from 'date-fns/endOfDay';
import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { readDate, writeDate } from '@/app/config/dateTexts';
import type {
  DealerFilterDescriptor,
  DealerFilterValue,
  DealerNewsFilterPanel,
} from '../../model/dealerFilters';
import { newsDay, type Period } from '../newsRules';

/** What stands on the filter screen; the store learns of it only when it is applied. */
export type NewsChoice = Required<DealerNewsFilterPanel>;

export type PeriodType = NewsChoice['selectedPeriodType'];

/** The time for which there are news. */
export type Range = Required<Period>;

export const choiceOf = (panel: DealerNewsFilterPanel = {}): NewsChoice => ({
  selectedCategories: [],
  selectedPeriod: {},
  selectedPeriodType: 'Month',
  selectedMacroregions: [],
  selectedRegions: [],
  ...panel,
});

export function availableRange(descriptors: DealerFilterDescriptor[] = []): Range | undefined {
  const { from, to } =
    descriptors.find(
      ({ filterKey, type }) =>
        filterKey === 'publishDate' && (type === 'dateRange' || type === 'monthRange'),
    )?.defaultFilterValue ?? {};
  const [fromDate, toDate] = [readDate(from), readDate(to)];
  return fromDate && toDate && { fromDate, toDate };
}

export const wholeMonths = (first: Date, last = first): Period => ({
  fromDate: startOfMonth(first),
  toDate: endOfMonth(last),
});

/** The period after a press on a type. */
export function periodFor(type: PeriodType, period: Period, range: Range | undefined, today: Date) {
  // Without a known range all time is no period at all.
  if (type === 'All') return range ? wholeMonths(range.fromDate, range.toDate) : {};
  // The fields show today for an empty bound, and what they show is what is applied.
  if (type === 'Dates') return { fromDate: startOfDay(today), toDate: endOfDay(today), ...period };
  return period;
}

export const withBound = (period: Period, bound: 'from' | 'to', day: Date): Period =>
  bound === 'from'
    ? { ...period, fromDate: startOfDay(day) }
    : { ...period, toDate: endOfDay(day) };

/** Why a choice cannot be applied. */
export function faultOf({ selectedCategories, selectedPeriod: { fromDate, toDate } }: NewsChoice) {
  if (selectedCategories.length === 0) return 'Выберите хотя бы одну категорию для отображения.';
  if (fromDate && toDate && newsDay(fromDate) > newsDay(toDate)) {
    return 'Дата начала показа новостей не может быть больше, чем дата конца';
  }
  return undefined;
}

/** For the reports, which expect these very blanks. */
export function summaryOf(choice: NewsChoice) {
  const { selectedMacroregions, selectedRegions } = choice;
  const { fromDate, toDate } = choice.selectedPeriod;
  const names = (values: DealerFilterValue[], before = '') =>
    values.map(({ name }) => before + name).join(',');
  const day = (date: Date) => writeDate(date, 'dd.MM.yyyy');
  return [
    `CATEGORIES: ${names(choice.selectedCategories, ' ')};`,
    ` PERIOD_TYPE_FILTER: ${choice.selectedPeriodType};`,
    fromDate && toDate ? ` PERIOD_FILTER: ${day(fromDate)}-${day(toDate)};` : '',
    selectedMacroregions.length > 0 ? ` MACROREGIONS: ${names(selectedMacroregions)};` : '',
    selectedRegions.length > 0 ? ` REGIONS: ${names(selectedRegions, ' ')} ` : '',
  ].join('');
}
