import { mkdirSync, writeFileSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';
import type { Pinning } from './pinning';

/** The names under which a phone reaches itself. The dealer portal's TLS proxy listens there. */
const PHONE_ITSELF = ['localhost', '127.0.0.1', '0.0.0.0'];

/** An Android emulator knows the machine that it runs on by this address. */
const MACHINE_OF_EMULATOR = '10.0.2.2';

/** Where the phones in the developer's network find this machine, with its local back end. */
export const thisMachine = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => address);

const domains = (hosts: string[]) =>
  hosts.map((host) => `    <domain includeSubdomains="false">${host}</domain>`).join('\n');

function pinRules({ pin, hosts }: Pinning, plainHosts: string[]) {
  // Android refuses rules that name a host twice.
  const pinned = hosts.filter((host) => !plainHosts.includes(host));
  if (pinned.length === 0) return '';
  return `  <domain-config>
${domains(pinned)}
    <pin-set><pin digest="SHA-256">${pin}</pin></pin-set>
  </domain-config>
`;
}

/** An app has one file of network rules, so the pins stand here too. */
export const androidRules = (
  hosts: string[],
  pinning?: Pinning,
) => `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <base-config cleartextTrafficPermitted="false"/>
  <domain-config cleartextTrafficPermitted="true">
${domains(hosts)}
  </domain-config>
${pinning ? pinRules(pinning, hosts) : ''}</network-security-config>
`;

/**
 * Both systems refuse plain HTTP but to the phone itself and, outside release builds, to the
 * machine that made the project: after it has moved to another network the project is made anew.
 */
export const withPlainHttpAtHomeOnly: ConfigPlugin<{ isRelease: boolean; pinning?: Pinning }> = (
  config,
  { isRelease, pinning },
) => {
  const hosts = isRelease ? PHONE_ITSELF : [...PHONE_ITSELF, MACHINE_OF_EMULATOR, ...thisMachine()];

  const withRules = withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'network_security_config.xml'), androidRules(hosts, pinning));
      return project;
    },
  ]);
  const withAndroid = withAndroidManifest(withRules, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return project;
  });
  return withInfoPlist(withAndroid, (project) => {
    project.modResults.NSAppTransportSecurity = {
      NSAllowsArbitraryLoads: false,
      // Before iOS 17 the exceptions count for names alone, and this opens numeric addresses.
      NSAllowsLocalNetworking: !isRelease,
      NSExceptionDomains: Object.fromEntries(
        hosts.map((host) => [host, { NSExceptionAllowsInsecureHTTPLoads: true }]),
      ),
    };
    return project;
  });
};
