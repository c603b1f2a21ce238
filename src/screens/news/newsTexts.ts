import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { ru } from 'date-fns/locale/ru';
import { parseISO } from 'date-fns/parseISO';
import { NEWS_DEALER } from '@/screens/dealer/model/analyticsLevels';

/** Under which name the events of the news are counted. */
export const newsArea = (isDealerNews: boolean) => (isDealerNews ? NEWS_DEALER : 'News');

/** Empty for a date that cannot be read. */
export function newsDateText(published: string | undefined, today: Date) {
  const date = parseISO(published ?? '');
  if (!isValid(date)) return '';
  const isThisYear = date.getFullYear() === today.getFullYear();
  return format(date, isThisYear ? 'd MMMM' : 'd MMMM yyyy', { locale: ru });
}
