import { createSlice } from '@reduxjs/toolkit';

/** The seller's work shifts. */
export interface WfmSlice {
  workShifts?: unknown;
  isWorkShiftsLoading: boolean;
  isWorkShiftsRefreshing: boolean;
  sessionId: string;
  buttonOn: boolean;
  isProcessUpdateWorkActivity: boolean;
}

const initialState: WfmSlice = {
  isWorkShiftsLoading: false,
  isWorkShiftsRefreshing: false,
  sessionId: '',
  buttonOn: false,
  isProcessUpdateWorkActivity: false,
};

export const wfmReducer = createSlice({ name: 'wfm', initialState, reducers: {} }).reducer;
