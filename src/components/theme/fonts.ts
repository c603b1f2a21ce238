/** The brand's type faces under the names by which the platform knows them. */
export const fonts = {
  KumraTextSansWebSHORT: 'KumraTextSansSHORT-Regular',
  KumraTextSansWebSHORTbold: 'KumraTextSansSHORT-Bold',
  KumraDisplaySerifWebSHORT: 'KumraDisplaySerifWebSHORT-Reg',
  KumraDisplaySerifWebSHORTbold: 'KumraDisplaySerifWebSHORT-Bold',
} as const;
