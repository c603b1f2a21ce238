import { createSlice } from '@reduxjs/toolkit';

interface SaleSite {
  branchId?: string;
  siteId?: string;
}

/** Flags of the SIM sale and the outlet's branches and shop sites. */
export interface SellSimSlice {
  hasBeautifulNumber: boolean;
  agreements: {
    connections: boolean;
    passInfo: boolean;
    advertising: boolean;
    notAcceptDs: boolean;
    isNotTariffSms: boolean;
  };
  branchesData: { data: unknown[]; isLoading: boolean };
  siteIdData: { sim: SaleSite; eSim: SaleSite; isLoading: boolean };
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
  branchesData: { data: [], isLoading: false },
  siteIdData: { sim: {}, eSim: {}, isLoading: false },
};

const slice = createSlice({
  name: 'sellSim',
  initialState,
  reducers: {
    clearSiteIdData: (state) => {
      state.branchesData.data = [];
      state.siteIdData.sim = {};
      state.siteIdData.eSim = {};
      state.channelName = undefined;
    },
  },
});

export const { clearSiteIdData } = slice.actions;

export const sellSimReducer = slice.reducer;
