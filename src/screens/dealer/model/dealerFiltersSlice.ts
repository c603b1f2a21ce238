import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { DealerFilterPanels, PanelKey } from './dealerFilters';
import { SubunitType } from './dealerRecords';

/** The dealer's filter panels by panel key. */
export interface DealerFiltersSlice {
  /** Each KPI filter stays locked until the one above it is chosen. */
  isRelatedKpiFilters: boolean;
  filtersPanels: Partial<DealerFilterPanels>;
}

/** Kinds of one panel that hold the same sort of value may be named by a union. */
type ChangeOf<Key extends PanelKey> = {
  panelKey: Key;
  filterKind: keyof DealerFilterPanels[Key];
  values: DealerFilterPanels[Key][keyof DealerFilterPanels[Key]];
};

export type FilterChange = { [Key in PanelKey]: ChangeOf<Key> }[PanelKey];

const initialState: DealerFiltersSlice = { isRelatedKpiFilters: false, filtersPanels: {} };

const slice = createSlice({
  name: 'dealerFilter',
  initialState,
  reducers: {
    updateFiltersValuesAction: ({ filtersPanels }, { payload }: PayloadAction<FilterChange>) => {
      const { panelKey, filterKind, values } = payload;
      filtersPanels[panelKey] = { ...filtersPanels[panelKey], [filterKind]: values };
    },
    resetPanelFiltersByPanelKeyAction: (state, { payload }: PayloadAction<PanelKey>) => {
      state.filtersPanels[payload] = {};
    },
    /** Only the KPI panel has a period of this form. */
    resetPanelFiltersExcludePeriodByPanelKeyAction: (
      { filtersPanels },
      { payload }: PayloadAction<'monobrandKPI'>,
    ) => {
      const panel = filtersPanels[payload];
      if (panel) filtersPanels[payload] = { fromDate: panel.fromDate, toDate: panel.toDate };
    },
    /** By the level of the user's main role. */
    setRelatedKpiFiltersAction: (state, { payload }: PayloadAction<string | undefined>) => {
      state.isRelatedKpiFilters =
        payload === SubunitType.CENTRAL_FUNCTION || payload === SubunitType.MACRO_REGION;
    },
    resetAllFiltersAction: () => initialState,
  },
});

export const {
  updateFiltersValuesAction,
  resetPanelFiltersByPanelKeyAction,
  resetPanelFiltersExcludePeriodByPanelKeyAction,
  setRelatedKpiFiltersAction,
  resetAllFiltersAction,
} = slice.actions;

export const dealerFiltersReducer = slice.reducer;
