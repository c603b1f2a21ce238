import type { BuildSettings } from '../../src/app/config/settings';

/** Android takes a certificate of these hosts only if its chain holds the key with this digest. */
export interface Pinning {
  pin: string;
  hosts: string[];
}

const hostNames = (...addresses: string[]) =>
  addresses.filter((address) => address.startsWith('https:')).map((one) => new URL(one).hostname);

/**
 * Test builds pin the workforce-management servers of the test environments. Android pins by host
 * name alone, so a name that production uses stays free, also where the canary environment calls it.
 */
export function pinningOf(settings: BuildSettings, pin: string): Pinning | undefined {
  if (settings.isRelease || !pin) return undefined;
  const ofProduction = hostNames(settings.workforceHostProd, settings.identityHostProd);
  const hosts = hostNames(
    settings.workforceHostDev,
    settings.workforceHostStage,
    settings.identityHostDev,
    settings.identityHostStage,
  ).filter((name) => !ofProduction.includes(name));
  return { pin, hosts: [...new Set(hosts)] };
}
