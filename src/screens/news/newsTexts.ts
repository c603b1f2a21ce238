import { readDate, writeDate } from '@/app/config/dateTexts';
import { NEWS_DEALER } from './model/dealerArticles';

/** Under which name the events of the news are counted. */
export const newsArea = (isDealerNews: boolean) => (isDealerNews ? NEWS_DEALER : 'News');

/** Empty for a date that cannot be read. */
export function newsDateText(published: string | undefined, today: Date) {
  const date = readDate(published);
  if (!date) return '';
  const isThisYear = date.getFullYear() === today.getFullYear();
  return writeDate(date, isThisYear ? 'd MMMM' : 'd MMMM yyyy');
}
