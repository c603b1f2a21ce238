import { createNextState } from '@reduxjs/toolkit';
import type { Action, Reducer } from '../actions';
import type { OrderStoreState } from '../state';
import { addressReducers } from './address';
import { catalogueReducers } from './catalogues';
import { clientReducers } from './client';
import { equipmentReducers } from './equipment';
import { formReducers } from './forms';
import { together } from './makers';
import { orderReducers } from './order';
import { visitReducers } from './visit';

/** The reducers write into one working copy; what none of them touches keeps its identity. */
function reduceReducers(initialState: OrderStoreState, ...reducers: Reducer[]) {
  const reduce = together(...reducers);
  return (state: OrderStoreState | undefined, action: Action) =>
    createNextState(state ?? initialState, (copy) => reduce(copy, action));
}

/** Each action has one reducer, so their order decides nothing. */
export const broadbandReducer = (initialState: OrderStoreState) =>
  reduceReducers(
    initialState,
    ...Object.values({
      ...addressReducers,
      ...equipmentReducers,
      ...orderReducers,
      ...catalogueReducers,
      ...clientReducers,
      ...formReducers,
      ...visitReducers,
    }),
  );
