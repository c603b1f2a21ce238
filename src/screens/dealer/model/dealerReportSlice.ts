/*
 * Keeps the reports being formed in the Redux store. Its one action replaces the whole list, so
 * whoever changes a single report must send the others along with it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { FormingReport } from './dealerReports';

/** The reports that are being formed. */
export interface DealerReportSlice {
  formingReports: FormingReport[];
}

const initialState: DealerReportSlice = { formingReports: [] };

const slice = createSlice({
  name: 'dealerReports',
  initialState,
  reducers: {
    updateReportsAction: (state, { payload }: PayloadAction<FormingReport[]>) => {
      state.formingReports = payload;
    },
  },
});

export const { updateReportsAction } = slice.actions;

export const dealerReportReducer = slice.reducer;
