import { localBackEndAddress } from '../localBackEnd';
import type { CryptoPro } from './index';

/** A browser has no proxy of its own; the local back end answers in its place, port by port. */
export const cryptoPro: CryptoPro = {
  init: async () => undefined,
  startProxy: async () => undefined,
  proxyAddress: (localPort) => `${localBackEndAddress()}/dealer/proxy/${localPort}`,
};
