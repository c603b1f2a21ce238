import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export interface NewsFilters {
  fromDate?: Date;
  toDate?: Date;
  selectedCategories: string[];
}

/** The news filters in force, and the likes as last changed in this run. */
export interface NewsSlice {
  appliedFilters: NewsFilters;
  likedNews: Record<string, { userLike: boolean; likesCount: number }>;
}

const initialState: NewsSlice = { appliedFilters: { selectedCategories: [] }, likedNews: {} };

const slice = createSlice({
  name: 'news',
  initialState,
  reducers: {
    filterNewsAction: (state, { payload }: PayloadAction<NewsFilters>) => {
      state.appliedFilters = payload;
    },
    clearFiltersAction: (state) => {
      state.appliedFilters = initialState.appliedFilters;
    },
    updateLikedNewsAction: (
      state,
      { payload }: PayloadAction<{ articleId: string; userLike: boolean; likesCount: number }>,
    ) => {
      const { articleId, ...likes } = payload;
      state.likedNews[articleId] = likes;
    },
  },
});

export const { filterNewsAction, clearFiltersAction, updateLikedNewsAction } = slice.actions;

export const newsReducer = slice.reducer;
