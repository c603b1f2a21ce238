// In milliseconds.
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Whole Unix seconds: the form in which times are kept and compared. */
export const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** A month's place in the row of all months, so that months can be compared and counted. */
export const monthNumber = (date: Date) => date.getFullYear() * 12 + date.getMonth();

/** A time of a service, which is UTC where it names no zone; nothing for what is no time. */
export function readAsUtc(text?: string | null) {
  if (!text) return undefined;
  const lacksZone = /T[\d:.]+$/.test(text);
  const date = new Date(lacksZone ? `${text}Z` : text);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** The date that an instant has in UTC, on this phone's calendar. No summer time begins at noon. */
export const onOwnCalendar = (instant: Date) =>
  new Date(instant.getUTCFullYear(), instant.getUTCMonth(), instant.getUTCDate(), 12);
