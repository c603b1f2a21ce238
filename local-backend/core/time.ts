// In milliseconds, as the world's clock counts.
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** "2026-05-31", by UTC. */
export const dayOf = (time: number) => new Date(time).toISOString().slice(0, 10);

/** "2026-05-31T14:05:00": a time of UTC that doesn't say so. */
export const withoutZone = (time: number) => new Date(time).toISOString().slice(0, 19);
