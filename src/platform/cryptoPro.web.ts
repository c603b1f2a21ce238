import type { CryptoPro } from './cryptoPro';
import { localBackEndAddress } from './localBackEnd';

/** A browser has no proxy of its own; the local back end answers in its place, port by port. */
export const cryptoPro: CryptoPro = {
  init: async () => undefined,
  startProxy: async () => undefined,
  proxyAddress: (localPort) => `${localBackEndAddress()}/dealer/proxy/${localPort}`,
};
