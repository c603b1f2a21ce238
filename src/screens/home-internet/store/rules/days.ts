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

/** The day of a slot, "DD.MM.YYYY", as the order holds it. */
export function orderDayOfSlot(text: string) {
  const [day, month, year] = text.split('.');
  return orderDayOf(new Date(`${year}-${month}-${day}T00:00:00Z`));
}
