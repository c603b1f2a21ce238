import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The reports that are being formed. */
export interface DealerReportSlice {
  formingReports: unknown[];
}

const initialState: DealerReportSlice = { formingReports: [] };

const slice = createSlice({
  name: 'dealerReports',
  initialState,
  reducers: {
    updateReportsAction: (state, { payload }: PayloadAction<unknown[]>) => {
      state.formingReports = payload;
    },
  },
});

export const { updateReportsAction } = slice.actions;

export const dealerReportReducer = slice.reducer;
