import type { NewsFilters } from '@/app/store/newsSlice';
import { isRealSearch } from '@/components/search/useDelayedSearch';

/** What the list is asked for with, beside what that was built from. */
export interface ListRequest {
  filters: NewsFilters;
  searchText: string;
  /** Every new one makes the list load anew. */
  body: { searchParam: string; from: Date | null; to: Date | null; categories: string[] };
}

export function listRequest(
  filters: NewsFilters,
  searchText: string,
  last?: ListRequest,
): ListRequest {
  const { fromDate: from, toDate: to, selectedCategories } = filters;
  const categories = selectedCategories.map(({ code }) => code);
  const isFiltered = from !== null || to !== null || categories.length > 0;
  const isBegun = searchText !== '' && !isRealSearch(searchText);
  // A letter or two are no search yet: the list keeps what it shows.
  if (last?.filters === filters && isBegun && !isFiltered) return { ...last, searchText };
  const searchParam = isRealSearch(searchText) ? searchText : '';
  return { filters, searchText, body: { searchParam, from, to, categories } };
}
