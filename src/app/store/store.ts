/*
 * The app's single store is built here from the slice reducers, wrapped in a root reducer for the
 * two steps that cross slices: putting restored slices in place and clearing sale data when the
 * outlet changes. Loading this module also starts the restore, which ends later with a dispatch of
 * its own.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { dealerAppReducer } from '@/screens/dealer/model/dealerAppSlice';
import { dealerFiltersReducer } from '@/screens/dealer/model/dealerFiltersSlice';
import { dealerReportReducer } from '@/screens/dealer/model/dealerReportSlice';
import { internetOrdersReducer } from '@/screens/eshop-orders/model/internetOrdersSlice';
import { pelorinReducer } from '@/screens/home-internet/model/pelorinSlice';
import { broadbandOffersReducer } from '@/screens/sale/model/broadbandOffersSlice';
import { clearSiteIdData, sellSimReducer } from '@/screens/sale/model/sellSimSlice';
import { wfmReducer } from '@/screens/work-shifts/model/wfmSlice';
import { appReducer } from './appSlice';
import { newsReducer } from './newsSlice';
import { createPersistor, stateRestoredAction } from './persistence';
import { persistReducer } from './persistSlice';
import { userReducer } from './userSlice';

/**
 * The keys `persist` and `dealerApp` must match the names in the stored record, as restored slices
 * are spread over the state by key.
 */
const slices = combineReducers({
  app: appReducer,
  orders: internetOrdersReducer,
  dealerApp: dealerAppReducer,
  dealerFilter: dealerFiltersReducer,
  dealerReport: dealerReportReducer,
  news: newsReducer,
  persist: persistReducer,
  sellSim: sellSimReducer,
  user: userReducer,
  broadbandOffers: broadbandOffersReducer,
  wfm: wfmReducer,
  pelorin: pelorinReducer,
});

export type RootState = ReturnType<typeof slices>;

/**
 * Restored slices are put in before the slice reducers run, so those see them as the current
 * state; a slice missing from the payload keeps its present value.
 */
const rootReducer: typeof slices = (state, action) => {
  const next = slices(
    stateRestoredAction.match(action) && state ? { ...state, ...action.payload } : state,
    action,
  );
  // Whoever changes the outlet, no sale may go by the branches, the channel and the shop of another.
  const isSameOutlet = state?.user?.userProfile.outletCode === next.user.userProfile.outletCode;
  // Clearing within the same action means no subscriber sees outlet B with the site data of outlet
  // A. On the very first action both codes are undefined, so nothing is cleared.
  return isSameOutlet
    ? next
    : { ...next, sellSim: sellSimReducer(next.sellSim, clearSiteIdData()) };
};

export const store = configureStore({
  reducer: rootReducer,
  // Popups carry callbacks and requests their abort controller, so nothing checks for plain data.
  middleware: (defaults) =>
    defaults({ immutableCheck: false, serializableCheck: false, actionCreatorCheck: false }),
  devTools: false,
});

/**
 * The reads have only begun when this returns; whoever needs the stored state waits for
 * `restoring`.
 */
export const persistor = createPersistor(store);

export type AppDispatch = typeof store.dispatch;

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
