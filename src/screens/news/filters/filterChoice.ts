/*
 * Translates between the filters in the store, which hold moments, and the choice on the screen,
 * which holds days. choiceOf opens stored filters for editing, toggled changes the categories, and
 * judge turns the result back into filters or names a fault along with a mended choice. Both
 * directions use UTC days, so a saved range opens again unchanged.
 */
import {
  type Day,
  firstOfMonth,
  firstOfNextMonth,
  lastOfPreviousMonth,
  utcDayOf,
} from '@/app/config/days';
import type { NewsFilters } from '@/app/store/newsSlice';
import type { NewsCategory } from '../model/articles';

export type Period = 'all' | 'month' | 'period';

/** What is marked on the screen. Days, not moments: a UTC day's end is tomorrow in Moscow. */
export interface FilterChoice {
  categories: NewsCategory[];
  period: Period;
  from?: Day;
  to?: Day;
}

export function choiceOf({ fromDate, toDate, selectedCategories }: NewsFilters): FilterChoice {
  if (!fromDate || !toDate) return { categories: selectedCategories, period: 'all' };
  const from = utcDayOf(fromDate);
  const to = utcDayOf(toDate);
  // The kind of period is not stored but found from the days: 2024-02-01 to 2024-02-29 is a month,
  // the same start with 2024-02-28 is not.
  const isMonth = from === firstOfMonth(from) && to === lastOfPreviousMonth(firstOfNextMonth(from));
  return { categories: selectedCategories, period: isMonth ? 'month' : 'period', from, to };
}

/**
 * Compared by code, since a stored category and a freshly loaded one are different objects.
 */
export const isChosen = ({ categories }: FilterChoice, { code }: NewsCategory) =>
  categories.some((chosen) => chosen.code === code);

export const toggled = (choice: FilterChoice, category: NewsCategory): FilterChoice => ({
  ...choice,
  categories: isChosen(choice, category)
    ? choice.categories.filter(({ code }) => code !== category.code)
    : [...choice.categories, category],
});

type Verdict =
  | { fault: string; mended: FilterChoice }
  /** No filters: everything is to be shown. */
  | { fault?: undefined; filters?: NewsFilters };

export function judge(choice: FilterChoice, offered: NewsCategory[]): Verdict {
  const { categories: selectedCategories, period, from, to } = choice;
  if (selectedCategories.length === 0) {
    return { fault: 'Выбери хотя бы одну категорию для отображения.', mended: choice };
  }
  // A month or range that lacks a day counts as all time.
  if (period === 'all' || !from || !to) {
    if (selectedCategories.length === offered.length) return {};
    return { filters: { fromDate: null, toDate: null, selectedCategories } };
  }
  // Days written as year, month, day sort as texts in the order of time. From 2023-03-10 to
  // 2023-03-05 is a fault, mended by moving the start to 2023-03-05.
  if (from > to) {
    const fault = 'Дата начала показа новостей не может быть больше, чем дата конца';
    return { fault, mended: { ...choice, from: to } };
  }
  // Both days count in full: one day chosen twice runs from its first to its last millisecond in
  // UTC.
  const fromDate = new Date(`${from}T00:00:00.000Z`);
  return { filters: { fromDate, toDate: new Date(`${to}T23:59:59.999Z`), selectedCategories } };
}

export const analyticsLabel = ({ categories, period }: FilterChoice) =>
  `CATEGORIES:${categories.map(({ title }) => ` ${title}`).join(',')}; PERIOD_FILTER: ${period}`;
