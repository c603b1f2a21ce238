import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { CONFIG_TYPES, type ConfigType } from '@/app/config/environment';
import { UserRole } from '@/app/config/userRole';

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
  isRegistered: boolean;
  isAuthenticated: boolean;
  isWfmAuthenticated: boolean;
  isAuthInProcess: boolean;
  userRole?: UserRole;
  /** The 10 digits after "+7". */
  phoneNumber: string;
  previousPhoneNumber: string;
  isRedirectByDynamicPortalLink: boolean;
  dealerConfigType: ConfigType;
  configType: ConfigType;
  isWebimChatStarted: boolean;
  isLoadWebimMessagesRequired: boolean;
  unreadWebimMessagesCount: number;
  isRegulaDownloaded: boolean;
  qivCredentials: QivCredentials;
  savedVSMaddress: Record<string, unknown>;
  /** Missing in records from before the field existed; that counts as on. */
  isQivLogoutNeeded?: boolean;
  wfmUserRoles: string[];
}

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
      state.phoneNumber = payload;
    },
    setPreviousPhoneNumberAction: (state, { payload }: PayloadAction<string>) => {
      state.previousPhoneNumber = payload;
    },
    signInAction: (state) => {
      state.isAuthenticated = true;
    },
    requestReAuthAction: (state) => {
      state.isAuthenticated = false;
    },
    signOutAction: (state) => {
      state.persistSession.useBiometry = false;
      state.isRegistered = false;
      state.isAuthenticated = false;
      state.isAuthInProcess = false;
    },
    registeredAction: (state) => {
      state.isRegistered = true;
    },
    finishRegAction: (state) => {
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
      state.wfmUserRoles = payload;
    },
    setAuthInProcess: (state, { payload }: PayloadAction<boolean>) => {
      state.isAuthInProcess = payload;
    },
    switchConfigTypeAction: (
      state,
      { payload }: PayloadAction<{ role: UserRole; type: ConfigType }>,
    ) => {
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
      state.qivCredentials = payload;
    },
    updateQivTokenAction: (state, { payload }: PayloadAction<Partial<QivCredentials>>) => {
      Object.assign(state.qivCredentials, payload);
    },
    clearQivCredentialsAction: (state) => {
      state.qivCredentials = noQivCredentials;
    },
    saveVsmAddressAction: (
      state,
      { payload }: PayloadAction<{ fieldName: string; fieldValue: unknown }>,
    ) => {
      state.savedVSMaddress[payload.fieldName] = payload.fieldValue;
    },
    clearVsmAddressAction: (state) => {
      state.savedVSMaddress = {};
    },
    setQivLogoutNeededAction: (state, { payload }: PayloadAction<boolean>) => {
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
