/** Empty until the dealer portal brings its calls. */
export const dealerUser = {};
