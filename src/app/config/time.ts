/** Whole Unix seconds: the form in which times are kept and compared. */
export const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** A month's place in the row of all months, so that months can be compared and counted. */
export const monthNumber = (date: Date) => date.getFullYear() * 12 + date.getMonth();
