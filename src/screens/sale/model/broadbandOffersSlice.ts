/*
 * Keeps the text of a question, its possible answers and the chosen one in the store. A load
 * begins with `awaitAnswerOptions` and ends with `setAnswerOptions`, which stores the list and
 * lowers the loading flag in one step.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { needed, number, type Read, record, text } from '@/platform/shapes';

export const broadbandAnswerOption = record({ id: needed(number), text: needed(text) });

export type BroadbandAnswerOption = Read<typeof broadbandAnswerOption>;

/** The home-internet question that is asked after a sale. */
export interface BroadbandOffersSlice {
  /** Empty when there is none to ask. */
  questionText: string;
  answerOptions: BroadbandAnswerOption[];
  /**
   * Lowered only by `setAnswerOptions` or `forgetQuestionnaire`, so after a failed load one of
   * them has to be dispatched.
   */
  isAnswerOptionsLoading: boolean;
  selectedOption: BroadbandAnswerOption | null;
}

const initialState: BroadbandOffersSlice = {
  questionText: '',
  answerOptions: [],
  isAnswerOptionsLoading: false,
  selectedOption: null,
};

const slice = createSlice({
  name: 'broadbandOffers',
  initialState,
  reducers: {
    setQuestionText: (state, { payload }: PayloadAction<string>) => {
      state.questionText = payload;
    },
    awaitAnswerOptions: (state) => {
      state.isAnswerOptionsLoading = true;
    },
    setAnswerOptions: (state, { payload }: PayloadAction<BroadbandAnswerOption[]>) => {
      state.answerOptions = payload;
      state.isAnswerOptionsLoading = false;
    },
    // Null clears the choice. A new list of answers leaves the choice as it was.
    setSelectedAnswer: (state, { payload }: PayloadAction<BroadbandAnswerOption | null>) => {
      state.selectedOption = payload;
    },
    // Returning a value replaces the whole state, so text, answers, flag and choice go together.
    forgetQuestionnaire: () => initialState,
  },
});

export const {
  setQuestionText,
  awaitAnswerOptions,
  setAnswerOptions,
  setSelectedAnswer,
  forgetQuestionnaire,
} = slice.actions;

export const broadbandOffersReducer = slice.reducer;
