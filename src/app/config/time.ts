/** Whole Unix seconds: the form in which times are kept and compared. */
export const nowInSeconds = () => Math.floor(Date.now() / 1000);
