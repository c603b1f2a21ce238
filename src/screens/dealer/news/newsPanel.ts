import { createSelector } from '@reduxjs/toolkit';
import { type RootState, store } from '@/app/store/store';
import type { DealerNewsFilterPanel } from '../model/dealerFilters';
import { updateFiltersValuesAction } from '../model/dealerFiltersSlice';
import { defaultPeriod, newsFilterEntries } from './newsRules';

export const newsPanel = ({ dealerFilter }: RootState) => dealerFilter.filtersPanels.news;

/** A selector: whether anything narrows the dealer's news. */
export function checkNewsFiltersSelected(state: RootState) {
  const panel = newsPanel(state);
  return Boolean(
    panel?.selectedCategories?.length ||
      panel?.selectedPeriod?.fromDate ||
      panel?.selectedPeriod?.toDate ||
      panel?.selectedRegions?.length ||
      panel?.selectedMacroregions?.length,
  );
}

/** The same list as long as the panel is the same: another one would load the news anew. */
export const newsBody = createSelector([newsPanel], (panel) => newsFilterEntries(panel));

const KINDS = [
  'selectedCategories',
  'selectedPeriod',
  'selectedPeriodType',
  'selectedMacroregions',
  'selectedRegions',
] as const;

export function storeInNewsPanel(choice: DealerNewsFilterPanel) {
  for (const filterKind of KINDS) {
    const values = choice[filterKind];
    if (values) store.dispatch(updateFiltersValuesAction({ panelKey: 'news', filterKind, values }));
  }
}

/** Until the user chooses otherwise, the news are those of this month. */
export function setDefaultPeriodForShowNews() {
  if (newsPanel(store.getState())?.selectedPeriodType) return;
  storeInNewsPanel({ selectedPeriodType: 'Month', selectedPeriod: defaultPeriod(new Date()) });
}
