import Constants from 'expo-constants';
import { Platform, TurboModuleRegistry } from 'react-native';
import { flag } from '../shapes';
import { nativeModule } from '../shared/nativeModule';
import type { CryptoPro } from './index';
import { localProxy } from './localProxy';

interface CryptoproTls {
  init(): Promise<void>;
  startProxy(host: string, port: number, localPort?: number): Promise<void>;
}

const proxy = () => nativeModule<CryptoproTls>('CryptoproTls');

const vendorsProxy: CryptoPro = {
  init: async () => proxy().init(),
  // The two sides of the native module differ in the number of their arguments.
  startProxy: async (host, port, localPort) =>
    Platform.OS === 'ios'
      ? proxy().startProxy(host, port, localPort)
      : proxy().startProxy(host, port),
  // By name: before version 17 iOS refuses plain HTTP to a numeric address.
  proxyAddress: (localPort) => `http://localhost:${localPort}`,
};

const isTestBuild = flag(Constants.expoConfig?.extra?.settings?.isRelease) === false;

/** Only the vendor's customers have its module; a test build does without it, as a browser does. */
export const cryptoPro: CryptoPro =
  isTestBuild && !TurboModuleRegistry.get('CryptoproTls') ? localProxy : vendorsProxy;
