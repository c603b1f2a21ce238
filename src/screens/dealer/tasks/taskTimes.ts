import { format } from 'date-fns/format';
import { formatDistanceToNow } from 'date-fns/formatDistanceToNow';
import { isValid } from 'date-fns/isValid';
import { ru } from 'date-fns/locale/ru';
import { parseISO } from 'date-fns/parseISO';

/** The gateway's times count as they are written, to the minute, whatever zone follows. */
function readTaskTime(written = '') {
  const time = parseISO(/^\d{4}-\d\d-\d\dT\d\d:\d\d/.exec(written)?.[0] ?? '');
  return isValid(time) ? time : undefined;
}

/** Empty for a time that cannot be read. */
export function formatTaskTime(written: string | undefined, pattern: string) {
  const time = readTaskTime(written);
  return time ? format(time, pattern) : '';
}

export function ageInWords(written?: string) {
  const time = readTaskTime(written);
  return time ? formatDistanceToNow(time, { addSuffix: true, locale: ru }) : '';
}
