/** Empty until the work shifts bring their calls. */
export const wfmWorkShiftsApi = {};
