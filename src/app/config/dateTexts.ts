import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { ru } from 'date-fns/locale/ru';
import { parseISO } from 'date-fns/parseISO';
import type { Day } from './days';

/** By the phone's own time, with Russian names of months and weekdays. */
export const writeDate = (date: Date | number, pattern: string) =>
  format(date, pattern, { locale: ru });

/** An ISO text, which is the phone's own time where it names no zone; nothing for what is no date. */
export function readDate(written?: string | null) {
  const date = parseISO(written ?? '');
  return isValid(date) ? date : undefined;
}

/** An ISO text in another pattern; empty for what is no date. */
export function rewriteDate(written: string | null | undefined, pattern: string) {
  const date = readDate(written);
  return date ? writeDate(date, pattern) : '';
}

/** The day that a moment has on this phone. */
export const ownDayOf = (moment: Date): Day => writeDate(moment, 'yyyy-MM-dd');
