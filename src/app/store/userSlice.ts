import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type Read, record, text, textOrNumber } from '@/platform/shapes';

export const AuthorityState = {
  INITIAL: 'INITIAL',
  ACTIVE: 'ACTIVE',
  INACTIVE: 'INACTIVE',
} as const;

export type AuthorityState = (typeof AuthorityState)[keyof typeof AuthorityState];

/** The seller's profile as the back end gives it; the app reads these members. */
export const userProfile = record({
  surname: text,
  firstName: text,
  patronymicName: text,
  phoneNumber: text,
  email: text,
  userPhotoUuid: text,
  outletCode: text,
  outletAddress: text,
  userId: textOrNumber,
  phoneNumberBonus: text,
  salesChanelCode: text,
});

export type UserProfile = Read<typeof userProfile>;

export interface Authority {
  state: AuthorityState;
  errorTitle?: string;
  errorMessage?: string;
}

export interface OutletPermissions {
  canRegisterUser: boolean;
  canMnp: boolean;
  canSale: boolean;
  canVsm: boolean;
  canWfm: boolean;
}

/** What the app knows in this run about the signed-in seller. */
export interface UserSlice extends OutletPermissions {
  avatarId?: string;
  /** Unix seconds of the last request for an SMS code. */
  time?: number;
  userProfile: UserProfile;
  authority: Authority;
  /** Whether the active outlet has been asked for, found or not. */
  outletChecked: boolean;
  /** Whether `userProfile` holds the active outlet, and not just the one that came with the profile. */
  isOutletKnown: boolean;
  /** Comes with the outlet's permissions; unknown until they are there. */
  salesChannelId?: string | number;
  blockedUser: boolean;
  blockedInCurrentOutletUser: boolean;
  canPromocode: boolean;
}

const initialState: UserSlice = {
  userProfile: {},
  authority: { state: AuthorityState.INITIAL },
  outletChecked: false,
  isOutletKnown: false,
  canRegisterUser: true,
  blockedUser: false,
  blockedInCurrentOutletUser: false,
  canMnp: true,
  canSale: true,
  canVsm: true,
  canWfm: false,
  canPromocode: false,
};

/** The outlet that the work goes by: none before the active one has been asked for. */
export const outletInUse = ({ outletChecked, userProfile }: UserSlice) =>
  outletChecked ? userProfile.outletCode : undefined;

/** The channel is that of the outlet, and means nothing for another one. */
function changeProfile(state: UserSlice, profile: UserProfile) {
  if (state.userProfile.outletCode !== profile.outletCode) state.salesChannelId = undefined;
  state.userProfile = profile;
}

const slice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    savePhotoAction: (state, { payload }: PayloadAction<string | undefined>) => {
      state.avatarId = payload;
    },
    saveSmsRequestTimeAction: (state, { payload }: PayloadAction<number>) => {
      state.time = payload;
    },
    // The outlet in use stays: the active one wins, and a sale may be on its way.
    loadUserDataAction: (state, { payload }: PayloadAction<UserProfile>) => {
      const outletCode = outletInUse(state);
      changeProfile(state, outletCode ? { ...payload, outletCode } : payload);
    },
    // The wait for a new SMS code is the phone's, whoever asks.
    clearUserDataAction: ({ time }) => ({ ...initialState, time }),
    setCanPromocode: (state, { payload }: PayloadAction<boolean>) => {
      state.canPromocode = payload;
    },
    setSellSimAvailabilityAction: (
      state,
      { payload }: PayloadAction<Partial<OutletPermissions>>,
    ) => {
      state.canRegisterUser = payload.canRegisterUser ?? state.canRegisterUser;
      state.canMnp = payload.canMnp ?? state.canMnp;
      state.canSale = payload.canSale ?? state.canSale;
      state.canVsm = payload.canVsm ?? state.canVsm;
      state.canWfm = payload.canWfm ?? state.canWfm;
    },
    toggleBlockedUserStatusAction: (state, { payload }: PayloadAction<boolean>) => {
      state.blockedUser = payload;
    },
    toggleBlockedInCurrentOutletUserStatusAction: (state, { payload }: PayloadAction<boolean>) => {
      state.blockedInCurrentOutletUser = payload;
    },
    saveSalesChannelAction: (state, { payload }: PayloadAction<string | number | undefined>) => {
      state.salesChannelId = payload;
    },
    setOutletCode: (state, { payload }: PayloadAction<string>) => {
      changeProfile(state, { ...state.userProfile, outletCode: payload });
      state.outletChecked = true;
      state.isOutletKnown = true;
    },
    /** Another outlet may have become the active one. */
    doubtOutlet: (state) => {
      state.isOutletKnown = false;
    },
    setOutletChecked: (state) => {
      state.outletChecked = true;
    },
    setAuthorityState: (state, { payload }: PayloadAction<Authority>) => {
      state.authority = payload;
    },
  },
});

export const {
  savePhotoAction,
  saveSmsRequestTimeAction,
  loadUserDataAction,
  clearUserDataAction,
  setCanPromocode,
  setSellSimAvailabilityAction,
  toggleBlockedUserStatusAction,
  toggleBlockedInCurrentOutletUserStatusAction,
  saveSalesChannelAction,
  setOutletCode,
  doubtOutlet,
  setOutletChecked,
  setAuthorityState,
} = slice.actions;

export const userReducer = slice.reducer;
