import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { ru } from 'date-fns/locale/ru';
import { parseISO } from 'date-fns/parseISO';

/** "05 марта", by the phone's own time; empty for what is no date. */
export function orderDay(moment = '') {
  const date = parseISO(moment);
  return isValid(date) ? format(date, 'dd MMMM', { locale: ru }) : '';
}
