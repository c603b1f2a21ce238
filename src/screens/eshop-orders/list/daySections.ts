import { isSameDay } from 'date-fns/isSameDay';
import { parseISO } from 'date-fns/parseISO';
import type { ListedOrder } from '../model/eshopOrder';
import { orderDay } from '../orderDay';

export interface DaySection {
  title: string;
  /** When the first of its orders was placed. */
  date: Date;
  data: ListedOrder[];
}

/** The orders by the day on which they were placed, the newest day first. A day has no year. */
export function daySections(orders: ListedOrder[], now: Date): DaySection[] {
  const sections = new Map<string, DaySection>();
  for (const order of orders) {
    const day = orderDay(order.createdOn);
    const date = day ? parseISO(order.createdOn ?? '') : new Date(0);
    const section = sections.get(day) ?? {
      title: isSameDay(date, now) ? 'Сегодня' : day,
      date,
      data: [],
    };
    section.data.push(order);
    sections.set(day, section);
  }
  return [...sections.values()].sort((one, other) => other.date.getTime() - one.date.getTime());
}
