import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** How the home-internet sales system is reached. */
export interface PelorinSlice {
  pelorinConfig?: unknown;
}

const initialState: PelorinSlice = {};

const slice = createSlice({
  name: 'pelorin',
  initialState,
  reducers: {
    setPelorinConfig: (state, { payload }: PayloadAction<unknown>) => {
      state.pelorinConfig = payload;
    },
  },
});

export const { setPelorinConfig } = slice.actions;

export const pelorinReducer = slice.reducer;
