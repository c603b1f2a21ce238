import { createSlice } from '@reduxjs/toolkit';

/** The pages that the dealer portal allows this user, and their counters; kept between runs. */
export interface DealerAppSlice {
  mainAvailablePages: string[];
  restAvailablePages: string[];
  isLoadingMainAvailableDealerPages: boolean;
  isLoadingRestAvailableDealerPages: boolean;
  counters: { regDealerToDoCount: number; taskToDoCount: number; fileUnviewedCount: number };
}

const initialState: DealerAppSlice = {
  mainAvailablePages: [],
  restAvailablePages: [],
  isLoadingMainAvailableDealerPages: false,
  isLoadingRestAvailableDealerPages: false,
  counters: { regDealerToDoCount: 0, taskToDoCount: 0, fileUnviewedCount: 0 },
};

const slice = createSlice({
  name: 'dealerApp',
  initialState,
  reducers: {
    resetAvailableDealerPages: (state) => {
      state.mainAvailablePages = [];
      state.restAvailablePages = [];
    },
  },
});

export const { resetAvailableDealerPages } = slice.actions;

export const dealerAppReducer = slice.reducer;
