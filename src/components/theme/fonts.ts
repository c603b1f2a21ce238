/** The brand's type faces under the names by which the platform knows them. */
export const fonts = {
  KumraTextSansWebSHORT: 'KumraTextSansSHORT-Regular',
  KumraTextSansWebSHORTbold: 'KumraTextSansSHORT-Bold',
  KumraDisplaySerifWebSHORT: 'KumraDisplaySerifWebSHORT-Reg',
  KumraDisplaySerifWebSHORTbold: 'KumraDisplaySerifWebSHORT-Bold',
} as const;

/**
 * How many times a phone's owner may enlarge the type, in texts and fields alike. Beyond that a small
 * screen has no room left for what is done on it.
 */
export const LARGEST_TYPE = 1.5;
