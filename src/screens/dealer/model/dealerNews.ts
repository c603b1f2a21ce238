/*
 * Gives a news category its colour and tells from the filter state whether the dealer's news is
 * narrowed.
 */
import type { DealerFiltersSlice } from './dealerFiltersSlice';

const CATEGORY_COLORS = new Map([
  ['MOT_PROGRAM', '#FF6634'],
  ['IMPORTANT', '#C882FF'],
  ['NOT_OP_PROGRAM', '#00B6F3'],
  ['OP_PROGRAM', '#FF58A6'],
  ['PO', '#FFAF10'],
  ['PROMOTION', '#C7E200'],
  ['SALON', '#1FE7CA'],
]);

/**
 * A code that isn't in the map gives `undefined`, so callers need a colour of their own for it.
 */
export const getDealerNewsCategoryColor = (code = '') => CATEGORY_COLORS.get(code);

/** A selector: whether anything narrows the dealer's news. */
export function checkNewsFiltersSelected({ dealerFilter }: { dealerFilter: DealerFiltersSlice }) {
  // The panel may be absent. An empty list counts as no filter, and one bound of the period is
  // enough.
  const panel = dealerFilter.filtersPanels.news;
  return Boolean(
    panel?.selectedCategories?.length ||
      panel?.selectedPeriod?.fromDate ||
      panel?.selectedPeriod?.toDate ||
      panel?.selectedRegions?.length ||
      panel?.selectedMacroregions?.length,
  );
}
