/** The browser version is served by the local back end itself. */
export const localBackEndAddress = () => globalThis.location?.origin ?? 'http://localhost';
