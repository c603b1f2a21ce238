import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { BuildSettings } from '../src/app/config/settings';

const ROOT = join(__dirname, '..');

const isAddress = (value: unknown) => typeof value === 'string' && /^https:\/\/[^/\s]+/.test(value);
const matches = (pattern: RegExp) => (value: unknown) =>
  typeof value === 'string' && pattern.test(value);
const isFile = (value: unknown) => typeof value === 'string' && existsSync(join(ROOT, value));

const HOST_NAME = /^[a-z0-9-]+(\.[a-z0-9-]+)*$/;

/** What each setting must look like, in words for the person who builds. */
const FORMS: Record<keyof typeof DEFAULTS, [(value: unknown) => boolean, string]> = {
  sellerHostProd: [isAddress, 'an https address'],
  sellerHostStage: [isAddress, 'an https address'],
  sellerHostTest: [isAddress, 'an https address'],
  sellerHostDev: [isAddress, 'an https address'],
  sellerHostCanary: [isAddress, 'an https address'],
  dealerHostDev: [isAddress, 'an https address'],
  dealerHostNameProd: [matches(HOST_NAME), 'a host name without scheme'],
  trainingPortalHost: [isAddress, 'an https address'],
  workforceHostProd: [isAddress, 'an https address'],
  workforceHostStage: [isAddress, 'an https address'],
  workforceHostDev: [isAddress, 'an https address'],
  identityHostProd: [isAddress, 'an https address'],
  identityHostStage: [isAddress, 'an https address'],
  identityHostDev: [isAddress, 'an https address'],
  identityClientSecret: [
    matches(/^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$/),
    'an upper-case UUID',
  ],
  addressSuggestionsToken: [matches(/^[0-9a-f]{40}$/), '40 lower-case hexadecimal digits'],
  appMetricaKey: [matches(/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/), 'a lower-case UUID'],
  businessSubscriberHeader: [matches(/^[A-Za-z0-9]{20}$/), '20 Latin letters and digits'],
  playMarketLink: [isAddress, 'an https address'],
  appStoreLink: [isAddress, 'an https address'],
  linkHostNames: [
    (value) => Array.isArray(value) && value.length > 0 && value.every(matches(HOST_NAME)),
    'a list of host names',
  ],
  firebaseAndroidFile: [isFile, 'the path of a file in the project'],
  firebaseIosFile: [isFile, 'the path of a file in the project'],
};

const DEFAULTS = JSON.parse(readFileSync(join(ROOT, 'settings.default.json'), 'utf8')) as Omit<
  BuildSettings,
  'isRelease'
> & { linkHostNames: string[]; firebaseAndroidFile: string; firebaseIosFile: string };

const pointsAtLocalBackEnd = (value: unknown) =>
  typeof value === 'string' && value.startsWith('local:');

/**
 * The settings of this build: the defaults with the maker's own file laid over them.
 * A wrong one stops the build by name; a release build takes no default at all.
 */
export function readBuildSettings(
  environment: Record<string, string | undefined> = process.env,
): typeof DEFAULTS & { isRelease: boolean } {
  const isRelease = environment.DOLVENIK_BUILD === 'release';
  const file = join(ROOT, environment.DOLVENIK_SETTINGS ?? 'settings.json');
  if (environment.DOLVENIK_SETTINGS && !existsSync(file)) {
    throw new Error(`DOLVENIK_SETTINGS names a file that does not exist: ${file}`);
  }
  const own: Record<string, unknown> = existsSync(file)
    ? JSON.parse(readFileSync(file, 'utf8'))
    : {};

  const faults = Object.keys(own)
    .filter((name) => !(name in FORMS))
    .map((name) => `${name}: no such setting`);
  for (const [name, [isValid, form]] of Object.entries(FORMS)) {
    const given = own[name];
    if (given === undefined) {
      if (isRelease) faults.push(`${name}: missing; a release build takes no default`);
    } else if (!(isValid(given) || (!isRelease && pointsAtLocalBackEnd(given)))) {
      faults.push(`${name}: must be ${form}`);
    } else if (
      isRelease &&
      JSON.stringify(given) === JSON.stringify(DEFAULTS[name as keyof typeof DEFAULTS])
    ) {
      faults.push(`${name}: still the default; a release build needs its own`);
    }
  }
  if (faults.length > 0) throw new Error(`Settings of the build:\n  ${faults.join('\n  ')}`);
  return { ...DEFAULTS, ...own, isRelease };
}
