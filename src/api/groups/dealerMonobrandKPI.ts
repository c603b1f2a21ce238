import { list } from '@/platform/shapes';
import { type DealerFilterEntry, dealerFilterValue } from '@/screens/dealer/model/dealerFilters';
import { dealerQuiet } from './dealerCalls';

/** The KPI dashboard. So far only the values of filters are asked for. */
export const dealerMonobrandKPI = {
  /** Serves the filters of news and tasks too. */
  fetchFiltersValue: (url: string, otherFilters: DealerFilterEntry[]) =>
    dealerQuiet.post(list(dealerFilterValue), url, otherFilters),
};
