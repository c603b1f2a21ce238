import { writeDate } from '@/app/config/dateTexts';
import { HOUR, onOwnCalendar } from '@/app/config/time';

// The partner takes days and hours as if the client lived in UTC, wherever the phone is.

export const timeSlotsInit = [
  { startTime: '09:00', endTime: '12:00' },
  { startTime: '12:00', endTime: '15:00' },
  { startTime: '15:00', endTime: '18:00' },
  { startTime: '18:00', endTime: '21:00' },
] as const;

export type TimeSlot = (typeof timeSlotsInit)[number];

/** Its id is the instant at which the day begins in UTC. */
export function dayAfter(now: Date, days: number) {
  const id = Date.UTC(now.getUTCFullYear(), now.getUTCMonth(), now.getUTCDate() + days);
  return { id, date: onOwnCalendar(new Date(id)) };
}

export type VisitDay = ReturnType<typeof dayAfter>;

/** From tomorrow on, as many days as the next month has. */
export function offeredDays(now: Date) {
  const length = new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + 2, 0)).getUTCDate();
  return Array.from({ length }, (_, index) => dayAfter(now, index + 1));
}

export function wishOf(day: VisitDay, { startTime, endTime }: TimeSlot) {
  const at = (time: string) => new Date(day.id + Number.parseInt(time, 10) * HOUR).toISOString();
  return { wishDateTimeBegin: at(startTime), wishDateTimeVisitEnd: at(endTime) };
}

export function getVisitTime(begin: string, end: string) {
  if (!begin || !end) return '';
  const day = writeDate(onOwnCalendar(new Date(begin)), 'dd MMMM, EEEE');
  return `${day}, ${new Date(begin).getUTCHours()}:00 - ${new Date(end).getUTCHours()}:00`;
}
