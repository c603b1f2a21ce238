import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ArticleId, NewsCategory } from '@/screens/news/model/articles';

export interface NewsFilters {
  /** The first and the last moment of the period's UTC days; null for all time. */
  fromDate: Date | null;
  toDate: Date | null;
  /** None stands for every category. */
  selectedCategories: NewsCategory[];
}

/** The news filters in force, and the likes as last changed in this run. */
export interface NewsSlice {
  appliedFilters: NewsFilters;
  likedNews: Record<string, { userLike: boolean; likesCount: number }>;
}

const initialState: NewsSlice = {
  appliedFilters: { fromDate: null, toDate: null, selectedCategories: [] },
  likedNews: {},
};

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
      { payload }: PayloadAction<{ articleId: ArticleId; userLike: boolean; likesCount: number }>,
    ) => {
      const { articleId, ...likes } = payload;
      state.likedNews[articleId] = likes;
    },
    resetNewsAction: () => initialState,
  },
});

export const { filterNewsAction, clearFiltersAction, updateLikedNewsAction, resetNewsAction } =
  slice.actions;

export const hasNewsFilters = ({ news: { appliedFilters } }: { news: NewsSlice }) =>
  appliedFilters.fromDate !== null ||
  appliedFilters.toDate !== null ||
  appliedFilters.selectedCategories.length > 0;

export const newsReducer = slice.reducer;
