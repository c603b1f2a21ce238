import { DAY } from '@/app/config/time';

/**
 * A day as the order holds it: 00:00 UTC of the phone's calendar day. A date that is such a midnight
 * already stays, and an impossible one is absent.
 */
export function orderDayOf(date: Date) {
  if (Number.isNaN(date.getTime())) return undefined;
  if (date.getTime() % DAY === 0) return date.toISOString();
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())).toISOString();
}

/** A date field of a form: a text is taken to be the order's own form already. */
export type FormDate = Date | string | null;

export const orderDateOf = (value?: FormDate) =>
  value instanceof Date ? orderDayOf(value) : value;

/** The day of a slot, "DD.MM.YYYY", on this phone's calendar; nothing for what is no day. */
export function dayOfSlot(text: string) {
  const [day = NaN, month = NaN, year = NaN] = text.split('.').map((part) => parseInt(part, 10));
  const date = new Date(year, month - 1, day);
  return date.getMonth() === month - 1 ? date : undefined;
}

export function orderDayOfSlot(text: string) {
  const date = dayOfSlot(text);
  return date && orderDayOf(date);
}
