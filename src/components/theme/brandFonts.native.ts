/** The type faces are built into the phone app, so they are there before its first line of script. */
export const useBrandFonts = () => true;
