import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { needed, type Read, record } from '@/platform/shapes';
import { filledText } from './serviceResponse';

/** The credential of the services, and one more header that is its own value. */
export const pelorinConfigShape = record({ auth: needed(filledText), header: needed(filledText) });

export type PelorinConfig = Read<typeof pelorinConfigShape>;

/** How the home-internet sales system is reached. It is a secret: never persisted, never logged. */
export interface PelorinSlice {
  pelorinConfig: PelorinConfig | null;
}

const initialState: PelorinSlice = { pelorinConfig: null };

const slice = createSlice({
  name: 'pelorin',
  initialState,
  reducers: {
    setPelorinConfig: (state, { payload }: PayloadAction<PelorinConfig | null>) => {
      state.pelorinConfig = payload;
    },
  },
});

export const { setPelorinConfig } = slice.actions;

export const pelorinReducer = slice.reducer;
