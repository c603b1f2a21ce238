import { createSlice } from '@reduxjs/toolkit';

/** The home-internet question that is asked after a sale. */
export interface BroadbandOffersSlice {
  questionText: string;
  isQuestionLoading: boolean;
  answerOptions: unknown[];
  isAnswerOptionsLoading: boolean;
  selectedOption?: unknown;
}

const initialState: BroadbandOffersSlice = {
  questionText: '',
  isQuestionLoading: false,
  answerOptions: [],
  isAnswerOptionsLoading: false,
};

export const broadbandOffersReducer = createSlice({
  name: 'broadbandOffers',
  initialState,
  reducers: {},
}).reducer;
