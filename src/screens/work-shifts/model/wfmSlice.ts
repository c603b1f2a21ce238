/*
 * Keeps the loaded shifts, the flags of a running load and the answer to the location check in the
 * store. A load raises its flags with workShiftsRequested and setWorkShiftsRefreshing, and
 * workShiftsLoaded lowers them as it stores the result. The lock on the card buttons has its own
 * action, since the step that takes it also has to release it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { LocationConfirmAnswer, WorkShiftsDashboard } from './workShift';

/** The seller's work shifts. */
export interface WfmSlice extends LocationConfirmAnswer {
  /** Null before the first load, and after one that failed. */
  workShifts: WorkShiftsDashboard | null;
  isWorkShiftsLoading: boolean;
  isWorkShiftsRefreshing: boolean;
  /** From the press on a button of a card until its step has ended. */
  isProcessUpdateWorkActivity: boolean;
}

const initialState: WfmSlice = {
  workShifts: null,
  isWorkShiftsLoading: false,
  isWorkShiftsRefreshing: false,
  sessionId: '',
  buttonOn: false,
  isProcessUpdateWorkActivity: false,
};

const slice = createSlice({
  name: 'wfm',
  initialState,
  reducers: {
    workShiftsRequested: (state) => {
      state.isWorkShiftsLoading = true;
    },
    // A failed load arrives as null and replaces the shifts shown before. An overtaken load
    // doesn't dispatch this, so the flags stay up until the later one ends.
    workShiftsLoaded: (state, { payload }: PayloadAction<WorkShiftsDashboard | null>) => {
      state.workShifts = payload;
      state.isWorkShiftsLoading = false;
      state.isWorkShiftsRefreshing = false;
    },
    setWorkShiftsRefreshing: (state, { payload }: PayloadAction<boolean>) => {
      state.isWorkShiftsRefreshing = payload;
    },
    setCheckLocation: (state, { payload }: PayloadAction<LocationConfirmAnswer>) => {
      state.buttonOn = payload.buttonOn;
      state.sessionId = payload.sessionId;
    },
    setIsProcessUpdateWorkActivity: (state, { payload }: PayloadAction<boolean>) => {
      state.isProcessUpdateWorkActivity = payload;
    },
    // Returning the initial object replaces the whole state, so a held lock and the location
    // session go too.
    forgetWorkShifts: () => initialState,
  },
});

export const {
  workShiftsRequested,
  workShiftsLoaded,
  setWorkShiftsRefreshing,
  setCheckLocation,
  setIsProcessUpdateWorkActivity,
  forgetWorkShifts,
} = slice.actions;

export const wfmReducer = slice.reducer;
