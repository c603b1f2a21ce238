import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Through which web shop an outlet sells cards of one kind for new numbers. */
interface SaleSite {
  branchId?: number;
  siteId?: string | number;
}

export type SaleSiteKind = 'sim' | 'eSim';

interface Branch {
  id: number;
}

/** What the client refuses. */
interface Agreements {
  connections: boolean;
  passInfo: boolean;
  advertising: boolean;
  notAcceptDs: boolean;
  isNotTariffSms: boolean;
}

/** What a SIM sale knows of the outlet, and of the client's wishes. */
export interface SellSimSlice {
  hasBeautifulNumber: boolean;
  agreements: Agreements;
  /** Of the outlet; empty until they are known. */
  branchesData: Branch[];
  siteIdData: Record<SaleSiteKind, SaleSite>;
  /** Of the outlet's sales channel. */
  channelName?: string;
}

const initialState: SellSimSlice = {
  hasBeautifulNumber: false,
  agreements: {
    connections: false,
    passInfo: false,
    advertising: false,
    notAcceptDs: false,
    isNotTariffSms: false,
  },
  branchesData: [],
  siteIdData: { sim: {}, eSim: {} },
};

const slice = createSlice({
  name: 'sellSim',
  initialState,
  reducers: {
    setHasBeautifulNumber: (state, { payload }: PayloadAction<boolean>) => {
      state.hasBeautifulNumber = payload;
    },
    saveAgreementsAction: (state, { payload }: PayloadAction<Agreements>) => {
      state.agreements = payload;
    },
    resetSellSimAction: (state) => {
      state.agreements = initialState.agreements;
    },
    setSiteIdData: (state, { payload }: PayloadAction<SaleSite & { type: SaleSiteKind }>) => {
      const { type, ...site } = payload;
      state.siteIdData[type] = site;
    },
    setBranchesData: (state, { payload }: PayloadAction<Branch[]>) => {
      state.branchesData = payload;
    },
    setChannelName: (state, { payload }: PayloadAction<string | undefined>) => {
      state.channelName = payload;
    },
    clearSiteIdData: (state) => {
      state.branchesData = initialState.branchesData;
      state.siteIdData = initialState.siteIdData;
      state.channelName = undefined;
    },
    forgetSales: () => initialState,
  },
});

export const {
  setHasBeautifulNumber,
  saveAgreementsAction,
  resetSellSimAction,
  setSiteIdData,
  setBranchesData,
  setChannelName,
  clearSiteIdData,
  forgetSales,
} = slice.actions;

export const sellSimReducer = slice.reducer;
