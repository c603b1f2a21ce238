import { existsSync, readFileSync, statSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import type { BuildSettings } from '../src/app/config/settings';

const ROOT = resolve(__dirname, '..');

/** Under this name both stores, both systems and Firebase know the app. */
export const APPLICATION_ID = 'local.kumra.dolvenik';

/** Expo shows an error of this name as it reads, without the trace through its own files. */
class SettingsError extends Error {
  override name = 'ConfigError';
}

/** Settings that only the native projects need; they stay out of the app's own script. */
interface NativeSettings {
  /** Empty for a build without the document reader. */
  documentReaderLicenceFile: string;
  /** The key that Android test builds demand of the work shifts' test servers; empty pins nothing. */
  workforceTestPin: string;
  linkHostNames: string[];
  firebaseAndroidFile: string;
  firebaseIosFile: string;
}

type Defaults = Omit<BuildSettings, 'isRelease'> & NativeSettings;

const DEFAULTS: Defaults = JSON.parse(readFileSync(resolve(ROOT, 'settings.default.json'), 'utf8'));

/** What a setting must look like, and the same in words for the person who builds. */
interface Form {
  words: string;
  isValid(value: unknown): boolean;
  /** Outside release builds "local:" and a path may stand for an address. */
  mayBeLocal?: boolean;
  /** A release build too may do without it. */
  isOptional?: boolean;
}

const text = (words: string, pattern: RegExp): Form => ({
  words,
  isValid: (value) => typeof value === 'string' && pattern.test(value),
});

const isFile = (path: string) =>
  statSync(resolve(ROOT, path), { throwIfNoEntry: false })?.isFile() ?? false;

const firebaseFile = (name: string, ownApplication: RegExp): Form => ({
  words: `the path of a ${name} made for ${APPLICATION_ID}`,
  isValid: (value) =>
    typeof value === 'string' &&
    isFile(value) &&
    ownApplication.test(readFileSync(resolve(ROOT, value), 'utf8')),
});

const HOST_NAME = /^[a-z0-9-]+(\.[a-z0-9-]+)*$/;
const ID_PATTERN = APPLICATION_ID.replaceAll('.', '\\.');

// The app puts its paths right behind an address: a slash at the end would stand there twice.
const address: Form = {
  ...text(
    'an https address in small letters, without a slash at the end',
    /^https:\/\/[a-z0-9.-]+(:\d+)?(\/[^\s/?#]+)*$/,
  ),
  mayBeLocal: true,
};
const addressWithoutPort: Form = {
  // The home-internet services answer on ports of their own behind the same host.
  ...text('"https://" and a host name in small letters, no more', /^https:\/\/[a-z0-9.-]+$/),
  mayBeLocal: true,
};
const page: Form = { ...text('an https address', /^https:\/\/[^\s/]+\S*$/), mayBeLocal: true };

const FORMS: Record<keyof Defaults, Form> = {
  sellerHostProd: addressWithoutPort,
  sellerHostStage: addressWithoutPort,
  sellerHostTest: address,
  sellerHostDev: address,
  sellerHostCanary: address,
  dealerHostDev: address,
  dealerHostNameProd: text('a host name in small letters, without "https://"', HOST_NAME),
  staffMailDomain: text(
    'a domain in small letters, or empty',
    new RegExp(`^$|${HOST_NAME.source}`),
  ),
  trainingPortalHost: address,
  publicWebHost: address,
  supportChatAccount: address,
  workforceHostProd: address,
  workforceHostStage: address,
  workforceHostDev: address,
  identityHostProd: address,
  identityHostStage: address,
  identityHostDev: address,
  identityClientSecret: text('an upper-case UUID', /^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$/),
  addressSuggestionsHost: address,
  addressSuggestionsToken: text('40 lower-case hexadecimal digits', /^[0-9a-f]{40}$/),
  appMetricaKey: text('a lower-case UUID', /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/),
  businessSubscriberHeader: text('20 Latin letters and digits', /^[A-Za-z0-9]{20}$/),
  playMarketLink: page,
  appStoreLink: page,
  privacyPolicyLink: {
    ...text(
      'an https address that ends in "/privacy-policy"',
      /^https:\/\/[^\s?#]+\/privacy-policy$/,
    ),
    mayBeLocal: true,
  },
  paymentSite: text('the address of a site as a client would type it', /^\S+\.\S+$/),
  supportShortNumber: text('the digits of a short service number', /^\d{2,6}$/),
  supportExtension: text('the digits of an extension', /^\d{1,6}$/),
  supportFullNumber: text('"+7" and 10 digits, in groups parted by spaces', /^\+7( ?\d){10}$/),
  documentReaderLicenceFile: {
    words: "the path of the document reader's licence, or empty",
    isValid: (value) => typeof value === 'string' && (value === '' || isFile(value)),
    isOptional: true,
  },
  workforceTestPin: {
    ...text('the SHA-256 digest of a public key in base64, or empty', /^([A-Za-z0-9+/]{43}=)?$/),
    isOptional: true,
  },
  linkHostNames: {
    words: 'a list of one or more host names in small letters',
    isValid: (value) =>
      Array.isArray(value) &&
      value.length > 0 &&
      value.every((name) => typeof name === 'string' && HOST_NAME.test(name)),
  },
  firebaseAndroidFile: firebaseFile(
    'google-services.json',
    new RegExp(`"package_name":\\s*"${ID_PATTERN}"`),
  ),
  firebaseIosFile: firebaseFile(
    'GoogleService-Info.plist',
    new RegExp(`<key>BUNDLE_ID</key>\\s*<string>${ID_PATTERN}</string>`),
  ),
};

const isSetting = (name: string): name is keyof Defaults => Object.hasOwn(FORMS, name);
const isLocal = (value: unknown) => typeof value === 'string' && /^local:\/\S*[^\s/]$/.test(value);

/** Messages name a setting and its form, never its value: it may be a secret. */
function faultOf(name: keyof Defaults, value: unknown, isRelease: boolean) {
  const { words, isValid, mayBeLocal, isOptional } = FORMS[name];
  const needsOwn = isRelease && !isOptional;
  if (value === undefined) {
    return needsOwn && `${name}: missing; a release build takes no default`;
  }
  if (needsOwn && JSON.stringify(value) === JSON.stringify(DEFAULTS[name])) {
    return `${name}: still the default; a release build needs its own`;
  }
  return (
    !(isValid(value) || (mayBeLocal && !isRelease && isLocal(value))) && `${name}: must be ${words}`
  );
}

function ownSettings(namedFile: string | undefined): Record<string, unknown> {
  const file = resolve(ROOT, namedFile || 'settings.json');
  if (!existsSync(file)) {
    if (namedFile)
      throw new SettingsError(`DOLVENIK_SETTINGS names a file that doesn't exist: ${file}`);
    return {};
  }
  let own: unknown;
  try {
    own = JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // The parser's own message would quote the file.
  }
  if (typeof own !== 'object' || own === null || Array.isArray(own)) {
    throw new SettingsError(`${relative(ROOT, file)} is not a JSON object`);
  }
  return { ...own };
}

type Environment = Record<string, string | undefined>;

/**
 * The settings of this build: the defaults with the maker's own file laid over them.
 * A wrong one stops the build by name; a release build takes no default at all.
 */
export function readBuildSettings(
  { DOLVENIK_BUILD: kind, DOLVENIK_SETTINGS: namedFile }: Environment = process.env,
): Defaults & { isRelease: boolean } {
  if (kind && kind !== 'release') {
    throw new SettingsError('DOLVENIK_BUILD is either "release" or not set');
  }
  const isRelease = kind === 'release';
  const own = ownSettings(namedFile);
  const faults = [
    ...Object.keys(own).map((name) => !isSetting(name) && `${name}: no such setting`),
    ...Object.keys(FORMS).map((name) => isSetting(name) && faultOf(name, own[name], isRelease)),
  ].filter((fault) => fault !== false);
  if (faults.length > 0) {
    throw new SettingsError(`Wrong settings of the build:\n  ${faults.join('\n  ')}`);
  }
  return { ...DEFAULTS, ...own, isRelease };
}

/** As the document reader wants it; none for a build without one. */
export const licenceIn = (file: string) =>
  file ? readFileSync(resolve(ROOT, file), 'base64') : undefined;

/** Which build of its version this is. The stores take no number twice. */
export function readBuildNumber(
  { DOLVENIK_BUILD_NUMBER: number = '1' }: Environment = process.env,
) {
  if (!/^[1-9]\d{0,8}$/.test(number)) {
    throw new SettingsError('DOLVENIK_BUILD_NUMBER must be a whole number from 1');
  }
  return Number(number);
}
