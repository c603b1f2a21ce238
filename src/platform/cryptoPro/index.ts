/**
 * The native module `CryptoproTls`: a plain proxy on the device itself, which speaks the Russian
 * GOST cipher suites with the dealer portal.
 */
export interface CryptoPro {
  init(): Promise<void>;
  /** `localPort` counts on iOS only; Android always listens on port 1500. */
  startProxy(host: string, port: number, localPort: number): Promise<void>;
  /** The base address under which the app reaches the proxy. */
  proxyAddress(localPort: number): string;
}

export declare const cryptoPro: CryptoPro;
