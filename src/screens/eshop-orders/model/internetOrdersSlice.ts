import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ScannedSimCard } from '@/screens/sale/model/simCards';
import type { EshopOrder, EshopOrderItem } from './eshopOrder';

/** The web-shop order that is being handed out. */
export interface InternetOrdersSlice {
  /** The cards that its items have got so far. */
  scannedSIMcards: ScannedSimCard[];
  currentOrder?: EshopOrder;
  /** The items of the order that was opened last. */
  orderItemById: EshopOrderItem[];
}

const initialState: InternetOrdersSlice = { scannedSIMcards: [], orderItemById: [] };

const slice = createSlice({
  name: 'orders',
  initialState,
  reducers: {
    setCurrentOrderAction: (state, { payload }: PayloadAction<EshopOrder>) => {
      state.currentOrder = payload;
    },
    addOrderByID: (state, { payload }: PayloadAction<EshopOrderItem[]>) => {
      state.orderItemById = payload;
    },
    /** An item has one card: a new one takes the place of the one before. */
    addScannedSIMAction: (state, { payload }: PayloadAction<ScannedSimCard>) => {
      const others = state.scannedSIMcards.filter(
        ({ eshopOrderId }) => eshopOrderId !== payload.eshopOrderId,
      );
      state.scannedSIMcards = [...others, payload];
    },
    deleteScannedSIMbyICCAction: (state, { payload }: PayloadAction<string>) => {
      state.scannedSIMcards = state.scannedSIMcards.filter(({ ICC }) => ICC !== payload);
    },
    clearScannedSIMAction: (state) => {
      state.scannedSIMcards = [];
    },
    forgetOrdersAction: () => initialState,
  },
});

export const {
  setCurrentOrderAction,
  addOrderByID,
  addScannedSIMAction,
  deleteScannedSIMbyICCAction,
  clearScannedSIMAction,
  forgetOrdersAction,
} = slice.actions;

export const internetOrdersReducer = slice.reducer;
