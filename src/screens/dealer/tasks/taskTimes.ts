import { formatDistanceToNow } from 'date-fns/formatDistanceToNow';
import { ru } from 'date-fns/locale/ru';
import { readDate, writeDate } from '@/app/config/dateTexts';

/** The gateway's times count as they are written, to the minute, whatever zone follows. */
const readTaskTime = (written = '') => readDate(/^\d{4}-\d\d-\d\dT\d\d:\d\d/.exec(written)?.[0]);

/** Empty for a time that cannot be read. */
export function formatTaskTime(written: string | undefined, pattern: string) {
  const time = readTaskTime(written);
  return time ? writeDate(time, pattern) : '';
}

export function ageInWords(written?: string) {
  const time = readTaskTime(written);
  return time ? formatDistanceToNow(time, { addSuffix: true, locale: ru }) : '';
}
