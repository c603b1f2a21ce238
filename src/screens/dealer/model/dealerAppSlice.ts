import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { flag, list, number, orElse, type Read, record, type Shape, text } from '@/platform/shapes';

export const dealerCounters = record({
  regDealerToDoCount: orElse(number, 0),
  /** The tasks that wait for the signed-in user. */
  taskToDoCount: orElse(number, 0),
  fileUnviewedCount: orElse(number, 0),
});

export type DealerCounters = Read<typeof dealerCounters>;

/** The pages that the dealer portal allows this user, and their counters; kept between runs. */
export interface DealerAppSlice {
  mainAvailablePages: string[];
  restAvailablePages: string[];
  isLoadingMainAvailableDealerPages: boolean;
  isLoadingRestAvailableDealerPages: boolean;
  counters: DealerCounters;
}

const initialState: DealerAppSlice = {
  mainAvailablePages: [],
  restAvailablePages: [],
  isLoadingMainAvailableDealerPages: false,
  isLoadingRestAvailableDealerPages: false,
  counters: { regDealerToDoCount: 0, taskToDoCount: 0, fileUnviewedCount: 0 },
};

/** An equal list is not stored again, so that nothing that depends on it is drawn anew. */
const differs = (stored: string[], loaded: string[]) =>
  stored.length !== loaded.length || stored.some((name, place) => name !== loaded[place]);

const pages = orElse(list(text), []);

/** What an earlier run left; whatever of it doesn't fit is as on a new phone. */
export const storedDealerAppSlice: Shape<DealerAppSlice> = record({
  mainAvailablePages: pages,
  restAvailablePages: pages,
  isLoadingMainAvailableDealerPages: orElse(flag, false),
  isLoadingRestAvailableDealerPages: orElse(flag, false),
  counters: orElse(dealerCounters, initialState.counters),
});

const slice = createSlice({
  name: 'dealerApp',
  initialState,
  reducers: {
    setMainAvailablePagesAction: (state, { payload }: PayloadAction<string[]>) => {
      if (differs(state.mainAvailablePages, payload)) state.mainAvailablePages = payload;
    },
    setRestAvailablePagesAction: (state, { payload }: PayloadAction<string[]>) => {
      if (differs(state.restAvailablePages, payload)) state.restAvailablePages = payload;
    },
    toggleMainAvailablePagesLoadingAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoadingMainAvailableDealerPages = payload;
    },
    toggleRestAvailablePagesLoadingAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoadingRestAvailableDealerPages = payload;
    },
    updateCountersAction: (state, { payload }: PayloadAction<DealerCounters>) => {
      state.counters = payload;
    },
    /** With the pages go their counters and flags: they were one person's. */
    resetAvailableDealerPages: () => initialState,
  },
});

export const {
  setMainAvailablePagesAction,
  setRestAvailablePagesAction,
  toggleMainAvailablePagesLoadingAction,
  toggleRestAvailablePagesLoadingAction,
  updateCountersAction,
  resetAvailableDealerPages,
} = slice.actions;

export const dealerAppReducer = slice.reducer;

export const isPageAllowed = (
  { mainAvailablePages, restAvailablePages }: DealerAppSlice,
  uniqueName: string,
) => mainAvailablePages.includes(uniqueName) || restAvailablePages.includes(uniqueName);
