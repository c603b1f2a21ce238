import { Platform } from 'react-native';
import { nativeModule } from '../shared/nativeModule';
import type { CryptoPro } from './index';

interface CryptoproTls {
  init(): Promise<void>;
  startProxy(host: string, port: number, localPort?: number): Promise<void>;
}

const proxy = () => nativeModule<CryptoproTls>('CryptoproTls');

export const cryptoPro: CryptoPro = {
  init: async () => proxy().init(),
  // The two sides of the native module differ in the number of their arguments.
  startProxy: async (host, port, localPort) =>
    Platform.OS === 'ios'
      ? proxy().startProxy(host, port, localPort)
      : proxy().startProxy(host, port),
  // By name: before version 17 iOS refuses plain HTTP to a numeric address.
  proxyAddress: (localPort) => `http://localhost:${localPort}`,
};
