/** Empty until the work shifts bring their sign-in. */
export const wfmAuth = {};
