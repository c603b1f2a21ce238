import { localBackEndAddress } from '../localBackEnd';
import type { CryptoPro } from './index';

/** Where no proxy runs on the device, the local back end answers in its place, port by port. */
export const localProxy: CryptoPro = {
  init: async () => undefined,
  startProxy: async () => undefined,
  proxyAddress: (localPort) => `${localBackEndAddress()}/dealer/proxy/${localPort}`,
};
