import { createSlice } from '@reduxjs/toolkit';

/** The dealer's filter panels by panel key. */
export interface DealerFiltersSlice {
  isRelatedKpiFilters: boolean;
  filtersPanels: Record<string, unknown>;
}

const initialState: DealerFiltersSlice = { isRelatedKpiFilters: false, filtersPanels: {} };

const slice = createSlice({
  name: 'dealerFilter',
  initialState,
  reducers: { resetAllFiltersAction: () => initialState },
});

export const { resetAllFiltersAction } = slice.actions;

export const dealerFiltersReducer = slice.reducer;
