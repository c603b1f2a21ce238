/** Empty until the home-internet orders bring their calls. */
export const pelorinApi = {};
