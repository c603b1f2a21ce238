/*
 * Keeps what must outlive a run: who is registered and signed in, the role, the environments, chat
 * state, a saved address and the training-portal account. Two shapes read earlier records back,
 * one for the account and one for all the rest, and replace members that don't fit. From then on
 * the reducers change the state, and most set a single member. The registration and sign-in flags
 * work together with the lock selectors, so the actions that touch them differ in small but
 * important ways.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { CONFIG_TYPES, type ConfigType } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';
import {
  answer,
  flag,
  list,
  number,
  oneOf,
  orElse,
  record,
  type Shape,
  text,
} from '@/platform/shapes';
import {
  type SavedVsmAddress,
  savedVsmAddress,
} from '@/screens/partner-broadband/model/directories';

/** The training-portal account; its values are secrets and never enter the plain record. */
export interface QivCredentials {
  login: string;
  access_token: string;
  refresh_token: string;
  token_type: string;
  md5Hash: string;
  SessionID: string;
}

/** What the app remembers between runs. */
export interface PersistSlice {
  persistSession: { useBiometry: boolean };
  /**
   * Registered without being authenticated is the locked state: the user is known, but the access
   * code is still due.
   */
  isRegistered: boolean;
  isAuthenticated: boolean;
  isWfmAuthenticated: boolean;
  isAuthInProcess: boolean;
  /**
   * Missing until a role has been chosen; getConfig doesn't read it but is told by its caller
   * which role to serve.
   */
  userRole?: UserRole;
  /** The 10 digits after "+7". */
  phoneNumber: string;
  previousPhoneNumber: string;
  isRedirectByDynamicPortalLink: boolean;
  /**
   * Each role has its own environment, so switching one leaves the other alone.
   */
  dealerConfigType: ConfigType;
  configType: ConfigType;
  isWebimChatStarted: boolean;
  isLoadWebimMessagesRequired: boolean;
  unreadWebimMessagesCount: number;
  isRegulaDownloaded: boolean;
  qivCredentials: QivCredentials;
  savedVSMaddress: SavedVsmAddress;
  /** Missing in records from before the field existed; that counts as on. */
  isQivLogoutNeeded?: boolean;
  wfmUserRoles: string[];
}

/**
 * Serves both as the starting value and as the cleared one. Reducers work on drafts, so a later
 * token update doesn't change this shared object.
 */
export const noQivCredentials: QivCredentials = {
  login: '',
  access_token: '',
  refresh_token: '',
  token_type: '',
  md5Hash: '',
  SessionID: '',
};

const initialState: PersistSlice = {
  persistSession: { useBiometry: false },
  isRegistered: false,
  isAuthenticated: false,
  isWfmAuthenticated: false,
  isAuthInProcess: false,
  phoneNumber: '',
  previousPhoneNumber: '',
  isRedirectByDynamicPortalLink: false,
  dealerConfigType: CONFIG_TYPES.PROD,
  configType: CONFIG_TYPES.PROD,
  isWebimChatStarted: false,
  isLoadWebimMessagesRequired: false,
  unreadWebimMessagesCount: 0,
  isRegulaDownloaded: false,
  qivCredentials: noQivCredentials,
  savedVSMaddress: {},
  isQivLogoutNeeded: true,
  wfmUserRoles: [],
};

/**
 * A missing or wrongly typed text becomes '', so one bad member doesn't cost the whole record.
 */
const word = orElse(text, '');
const yesOrNo = orElse(flag, false);
/**
 * An environment name that is no longer among the known ones falls back to production.
 */
const environment = orElse(oneOf(...Object.values(CONFIG_TYPES)), CONFIG_TYPES.PROD);

/**
 * Read apart from the plain record, whose shape leaves the account out. Each member falls back on
 * its own, so a record without md5Hash still keeps its tokens.
 */
export const storedQivCredentials: Shape<QivCredentials> = record({
  login: word,
  access_token: word,
  refresh_token: word,
  token_type: word,
  md5Hash: word,
  SessionID: word,
});

/** What an earlier run left; whatever of it doesn't fit is as on a new phone. */
export const storedPersistSlice: Shape<Omit<PersistSlice, 'qivCredentials'>> = record({
  persistSession: answer({ useBiometry: yesOrNo }),
  isRegistered: yesOrNo,
  isAuthenticated: yesOrNo,
  isWfmAuthenticated: yesOrNo,
  isAuthInProcess: yesOrNo,
  userRole: oneOf(...Object.values(UserRole)),
  phoneNumber: word,
  previousPhoneNumber: word,
  isRedirectByDynamicPortalLink: yesOrNo,
  dealerConfigType: environment,
  configType: environment,
  isWebimChatStarted: yesOrNo,
  isLoadWebimMessagesRequired: yesOrNo,
  unreadWebimMessagesCount: orElse(number, 0),
  isRegulaDownloaded: yesOrNo,
  savedVSMaddress: savedVsmAddress,
  isQivLogoutNeeded: flag,
  wfmUserRoles: orElse(list(text), []),
});

const slice = createSlice({
  name: 'persist',
  initialState,
  reducers: {
    useBiometryAction: (state, { payload }: PayloadAction<boolean>) => {
      state.persistSession.useBiometry = payload;
    },
    resetBiometryAction: (state) => {
      state.persistSession.useBiometry = false;
    },
    setPhoneNumberAction: (state, { payload }: PayloadAction<string>) => {
      // Stored as given: the caller must already have cut the number to the digits that the field
      // promises.
      state.phoneNumber = payload;
    },
    setPreviousPhoneNumberAction: (state, { payload }: PayloadAction<string>) => {
      state.previousPhoneNumber = payload;
    },
    signInAction: (state) => {
      // Doesn't touch isRegistered, so it suits somebody already registered who has just entered
      // the code.
      state.isAuthenticated = true;
    },
    requestReAuthAction: (state) => {
      // Leaves isRegistered and the biometry choice alone, so isLocked becomes true and the user
      // can come back by the code.
      state.isAuthenticated = false;
    },
    // Ends the registration, so isLocked turns false as well. The phone number, the role, both
    // environments, the WFM flag and the training-portal account stay; those with a clearing
    // action of their own need it dispatched separately.
    signOutAction: (state) => {
      state.persistSession.useBiometry = false;
      state.isRegistered = false;
      state.isAuthenticated = false;
      state.isAuthInProcess = false;
    },
    registeredAction: (state) => {
      // On its own this leaves the user locked if isAuthenticated is false; finishRegAction sets
      // both.
      state.isRegistered = true;
    },
    finishRegAction: (state) => {
      // Both flags change in one action, so no subscriber sees a registered user who still counts
      // as locked for want of a sign-in.
      state.isRegistered = true;
      state.isAuthenticated = true;
    },
    signInWFMAction: (state) => {
      state.isWfmAuthenticated = true;
    },
    signOutWFMAction: (state) => {
      state.isWfmAuthenticated = false;
    },
    setWfmUserRoles: (state, { payload }: PayloadAction<string[]>) => {
      // Replaces the whole list; roles missing from the new one are gone.
      state.wfmUserRoles = payload;
    },
    setAuthInProcess: (state, { payload }: PayloadAction<boolean>) => {
      state.isAuthInProcess = payload;
    },
    switchConfigTypeAction: (
      state,
      { payload }: PayloadAction<{ role: UserRole; type: ConfigType }>,
    ) => {
      // Any role but the dealer's writes configType: a seller with TEST changes configType only. A
      // release build stores the choice too, but getConfig passes over it.
      if (payload.role === UserRole.DEALER) state.dealerConfigType = payload.type;
      else state.configType = payload.type;
    },
    changeUserRoleAction: (state, { payload }: PayloadAction<UserRole>) => {
      state.userRole = payload;
    },
    setRedirectByDynamicPortalLinkAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isRedirectByDynamicPortalLink = payload;
    },
    setUnreadWebimMessageAction: (state, { payload }: PayloadAction<number>) => {
      // Takes the new total, not a number to add.
      state.unreadWebimMessagesCount = payload;
    },
    setIsWebimChatStartedAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isWebimChatStarted = payload;
    },
    setIsLoadWebimMessageRequiredAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isLoadWebimMessagesRequired = payload;
    },
    setRegulaDownloadedAction: (state, { payload }: PayloadAction<boolean>) => {
      state.isRegulaDownloaded = payload;
    },
    signInQivAction: (state, { payload }: PayloadAction<QivCredentials>) => {
      // Replaces the whole account, unlike the token update below.
      state.qivCredentials = payload;
    },
    updateQivTokenAction: (state, { payload }: PayloadAction<Partial<QivCredentials>>) => {
      // Merges: { access_token } alone keeps the login and the refresh token. A member that is
      // present but undefined would overwrite the old value.
      Object.assign(state.qivCredentials, payload);
    },
    clearQivCredentialsAction: (state) => {
      state.qivCredentials = noQivCredentials;
    },
    saveVsmAddressAction: (state, { payload }: PayloadAction<SavedVsmAddress>) => {
      // Merges too, so parts of the address can be saved one after another; a part that is not
      // given keeps its old value.
      Object.assign(state.savedVSMaddress, payload);
    },
    clearVsmAddressAction: (state) => {
      // A merge cannot remove members, so starting afresh needs an empty object.
      state.savedVSMaddress = {};
    },
    setQivLogoutNeededAction: (state, { payload }: PayloadAction<boolean>) => {
      // Once this has been set the member is a plain true or false; only a record that never had
      // it leaves it undefined.
      state.isQivLogoutNeeded = payload;
    },
  },
});

export const {
  useBiometryAction,
  resetBiometryAction,
  setPhoneNumberAction,
  setPreviousPhoneNumberAction,
  signInAction,
  requestReAuthAction,
  signOutAction,
  registeredAction,
  finishRegAction,
  signInWFMAction,
  signOutWFMAction,
  setWfmUserRoles,
  setAuthInProcess,
  switchConfigTypeAction,
  changeUserRoleAction,
  setRedirectByDynamicPortalLinkAction,
  setUnreadWebimMessageAction,
  setIsWebimChatStartedAction,
  setIsLoadWebimMessageRequiredAction,
  setRegulaDownloadedAction,
  signInQivAction,
  updateQivTokenAction,
  clearQivCredentialsAction,
  saveVsmAddressAction,
  clearVsmAddressAction,
  setQivLogoutNeededAction,
} = slice.actions;

export const persistReducer = slice.reducer;
