/** Empty until the dashboard brings its calls. */
export const dealerMonobrandKPI = {};
