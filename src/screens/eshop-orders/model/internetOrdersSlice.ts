import { createSlice } from '@reduxjs/toolkit';

/** The web-shop order that is being handed out. */
export interface InternetOrdersSlice {
  scannedSIMcards: unknown[];
  currentOrder?: unknown;
  orderItemById: unknown[];
}

const initialState: InternetOrdersSlice = { scannedSIMcards: [], orderItemById: [] };

export const internetOrdersReducer = createSlice({
  name: 'orders',
  initialState,
  reducers: {},
}).reducer;
