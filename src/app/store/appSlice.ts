/*
 * Holds the interface state shared by the app: popups, loading, the error banner, the pending
 * access code and some flags of the run. Reducers write what they are given, mostly one member
 * each. Opening a popup takes one step more: the exported thunk puts the keyboard away and then
 * dispatches an inner action, whose reducer completes the request before storing it. Other modules
 * read the state from the store, as the dealer configuration does with the port.
 */
import {
  createSlice,
  type PayloadAction,
  type ThunkAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { Keyboard } from 'react-native';
import type { Color } from '@/app/config/colors';
import type { PopupName, PopupType } from '@/app/config/popupNames';
import type { AppLink } from '@/platform/appLinks';

/** What a caller gives to open a popup; a popup's body may read any further member. */
export interface PopupRequest {
  name: PopupName;
  type?: PopupType;
  popupText?: string;
  closeBySwipeInHeader?: boolean;
  /**
   * Unknown, so a popup's body has to check or cast an extra member before using it.
   */
  [extra: string]: unknown;
}

/**
 * A request as it is stored, with both settings filled in, so readers need no defaults of their
 * own.
 */
export interface PopupPayload extends PopupRequest {
  showAnimation: true;
  closeBySwipeInHeader: boolean;
}

export interface ErrorMessagePayload {
  errorMessage: string;
  errorMessageColor?: Color;
}

/** Interface state that the whole app shares and that ends with the run. */
export interface AppSlice {
  /**
   * The two layers are independent: opening or hiding one leaves the other as it is.
   */
  popup?: PopupPayload;
  secondaryPopup?: PopupPayload;
  isLoading: boolean;
  isShowVsmHint: boolean;
  errorMessage?: string;
  errorMessageColor?: Color;
  /** True: the access code must be entered again; false: it just was; none: nothing pending. */
  pinReenterNeeded?: boolean;
  lastSentWebimMessageId?: string;
  isQivRecoveryEnabled: boolean;
  qivRecoveryLink?: AppLink;
  isBroadbandOffersEnabled: boolean;
  isCryptoProAlreadyInitialized: boolean;
  currentLocalHostPort: number;
  isInfoBlocksFetched: boolean;
  controller?: AbortController;
}

const initialState: AppSlice = {
  isLoading: false,
  isShowVsmHint: false,
  isQivRecoveryEnabled: false,
  isBroadbandOffersEnabled: false,
  isCryptoProAlreadyInitialized: false,
  currentLocalHostPort: 1500,
  isInfoBlocksFetched: false,
};

/**
 * The request is spread first, so an extra member called showAnimation cannot override the true
 * that follows. A missing closeBySwipeInHeader becomes false.
 */
const stored = (request: PopupRequest): PopupPayload => ({
  ...request,
  showAnimation: true,
  closeBySwipeInHeader: request.closeBySwipeInHeader ?? false,
});

const slice = createSlice({
  name: 'app',
  initialState,
  reducers: {
    popupOpened: (state, { payload }: PayloadAction<PopupRequest>) => {
      // There is no queue: a second popup on the same layer replaces the first.
      state.popup = stored(payload);
    },
    hidePopupAction: (state) => {
      state.popup = undefined;
    },
    secondaryPopupOpened: (state, { payload }: PayloadAction<PopupRequest>) => {
      state.secondaryPopup = stored(payload);
    },
    hideSecondaryPopupAction: (state) => {
      state.secondaryPopup = undefined;
    },
    toggleAppLoadingAction: (state, { payload }: PayloadAction<boolean | undefined>) => {
      // A given value is set as it is, false included; without one the state flips, so a loading
      // of false becomes true.
      state.isLoading = payload ?? !state.isLoading;
    },
    showErrorMessageAction: (state, { payload }: PayloadAction<string | ErrorMessagePayload>) => {
      // A plain string carries no colour, so the colour of an earlier message is cleared and not
      // passed on to this one.
      const message = typeof payload === 'string' ? { errorMessage: payload } : payload;
      state.errorMessage = message.errorMessage;
      state.errorMessageColor = message.errorMessageColor;
    },
    // The colour stays, so that the banner keeps it while it slides away.
    hideErrorMessageAction: (state) => {
      state.errorMessage = undefined;
    },
    togglePinReenterAction: (state, { payload }: PayloadAction<boolean | undefined>) => {
      // Despite the name nothing flips: the value is stored as given, and undefined clears the
      // request. isAccessCodeDue compares with true, so false and undefined both leave the
      // decision to isAuthenticated.
      state.pinReenterNeeded = payload;
    },
    lastSentWebimMessageAction: (state, { payload }: PayloadAction<string | undefined>) => {
      state.lastSentWebimMessageId = payload;
    },
    toggleIsQivRecoveryPassword: (
      state,
      { payload }: PayloadAction<{ value: boolean; link?: AppLink }>,
    ) => {
      // Both are written together, so { value: false } without a link also drops the link kept
      // before.
      state.isQivRecoveryEnabled = payload.value;
      state.qivRecoveryLink = payload.link;
    },
    setBroadbandOffersEnabled: (state, { payload }: PayloadAction<boolean>) => {
      state.isBroadbandOffersEnabled = payload;
    },
    setCryptoProInitializedAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isCryptoProAlreadyInitialized = payload;
    },
    setCurrentLocalHostPortAction: (state, { payload }: PayloadAction<number>) => {
      // The dealer's production configuration is worked out from this port at each call, so a new
      // port counts from the next call on.
      state.currentLocalHostPort = payload;
    },
    toggleIsInfoBlocksFetchedAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isInfoBlocksFetched = payload;
    },
    saveControllerAction: (state, { payload }: PayloadAction<AbortController | undefined>) => {
      // Only the reference is swapped; the reducer aborts nothing.
      state.controller = payload;
    },
    showVsmHintAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isShowVsmHint = payload;
    },
  },
});

/**
 * Kept inside the module, so that other modules open popups through the thunks below and the
 * keyboard is put away first.
 */
const { popupOpened, secondaryPopupOpened } = slice.actions;

/**
 * A thunk that returns nothing; the store needs the thunk middleware to accept it.
 */
type Opening = ThunkAction<void, unknown, unknown, UnknownAction>;

/** Opens a popup on the main layer; the keyboard would cover it. */
export const showPopupAction =
  (request: PopupRequest): Opening =>
  (dispatch) => {
    Keyboard.dismiss();
    dispatch(popupOpened(request));
  };

/** Opens a popup above the main one. */
export const showSecondaryPopupAction =
  (request: PopupRequest): Opening =>
  (dispatch) => {
    Keyboard.dismiss();
    dispatch(secondaryPopupOpened(request));
  };

export const {
  hidePopupAction,
  hideSecondaryPopupAction,
  toggleAppLoadingAction,
  showErrorMessageAction,
  hideErrorMessageAction,
  togglePinReenterAction,
  lastSentWebimMessageAction,
  toggleIsQivRecoveryPassword,
  setBroadbandOffersEnabled,
  setCryptoProInitializedAction,
  setCurrentLocalHostPortAction,
  toggleIsInfoBlocksFetchedAction,
  saveControllerAction,
  showVsmHintAction,
} = slice.actions;

export const appReducer = slice.reducer;
