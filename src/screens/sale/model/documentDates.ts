import { onOwnCalendar } from '@/app/config/time';

/** In a form a date is up to eight digits, "DDMMYYYY"; in a record it is that day's midnight in UTC. */

export const INVALID_DATE_ERROR = 'Ошибка в дате';

/** How a date got into its field, in the words of the analytics. */
export const PickDataMethod = {
  Manual: 'Клавиатура',
  Picker: 'Крутилка',
  Regula: 'Регула',
} as const;

export type PickDataMethod = (typeof PickDataMethod)[keyof typeof PickDataMethod];

/** Of an empty field neither is there; what is no real day has no date. */
export interface ParsedDate {
  date?: Date;
  invalid?: boolean;
}

export function createDate(digits: string | undefined): ParsedDate {
  if (!digits) return {};
  const day = digits.replace(/^(\d\d)(\d\d)(\d{4})$/, '$3-$2-$1');
  const date = new Date(`${day}T00:00:00.000Z`);
  // Some engines take 31 April for 1 May.
  const isReal = day !== digits && date.toJSON()?.startsWith(day);
  return isReal ? { date, invalid: false } : { invalid: true };
}

/** The digits of the day that a moment has on this phone, as the date wheels give it. */
export const getDateString = (moment: Date) =>
  String(moment.getDate()).padStart(2, '0') +
  String(moment.getMonth() + 1).padStart(2, '0') +
  String(moment.getFullYear()).padStart(4, '0');

/** For the date wheels, which would show the day before for a midnight of UTC west of Greenwich. */
export function localDayOf(digits: string | undefined) {
  const { date } = createDate(digits);
  return date && onOwnCalendar(date);
}

/** As a record holds it; empty for what is no real day. */
export const recordedDateOf = (digits: string) => createDate(digits).date?.toISOString() ?? '';

export const digitsOfRecordedDate = (recorded = '') =>
  /^(\d{4})-(\d\d)-(\d\d)/.exec(recorded)?.slice(1).reverse().join('') ?? '';
