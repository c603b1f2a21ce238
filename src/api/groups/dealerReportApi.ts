/** Empty until the dealer reports bring their calls. */
export const dealerReportApi = {};
