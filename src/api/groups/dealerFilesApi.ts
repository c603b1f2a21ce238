/** Empty until the dealer news bring their calls. */
export const dealerFilesApi = {};
