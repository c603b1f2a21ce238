import { copyFileSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readBuildNumber, readBuildSettings } from './settings';
import example from './settings.example.json';

const folder = mkdtempSync(join(tmpdir(), 'dolvenik-settings-'));
afterAll(() => rmSync(folder, { recursive: true }));

const ownCopy = (name: string) => {
  copyFileSync(join(__dirname, 'firebase-demo', name), join(folder, name));
  return join(folder, name);
};
const complete = {
  ...example,
  firebaseAndroidFile: ownCopy('google-services.json'),
  firebaseIosFile: ownCopy('GoogleService-Info.plist'),
};

function read(own: unknown, kind?: string) {
  const file = join(folder, 'settings.json');
  writeFileSync(file, typeof own === 'string' ? own : JSON.stringify(own));
  return readBuildSettings({ DOLVENIK_SETTINGS: file, DOLVENIK_BUILD: kind });
}

function refusal(own: unknown, kind?: string) {
  try {
    read(own, kind);
  } catch (error) {
    return String(error);
  }
  return 'accepted';
}

test('lays own settings over those that point at the local back end', () => {
  expect(read({ sellerHostDev: 'local:/seller/other' })).toMatchObject({
    isRelease: false,
    sellerHostDev: 'local:/seller/other',
    sellerHostProd: 'local:/seller/prod',
  });
});

test.each([
  ['sellerHostTest', 'http://seller.example'],
  ['sellerHostTest', 'https://seller.example/'],
  ['sellerHostTest', 'https://name:word@seller.example'],
  ['sellerHostTest', ''],
  ['sellerHostProd', 'https://seller.example:8443'],
  ['dealerHostNameProd', 'https://dealer.example'],
  ['identityClientSecret', '11111111-1111-4111-8111-11111111abcd'],
  ['identityClientSecret', 'local:/secret'],
  ['addressSuggestionsToken', 42],
  ['businessSubscriberHeader', 'Header: with a colon'],
  ['linkHostNames', []],
  ['linkHostNames', 'links.example'],
  ['firebaseAndroidFile', 'no/such/file.json'],
  ['firebaseAndroidFile', 'config'],
  ['firebaseAndroidFile', complete.firebaseIosFile],
  ['appStoreLink', null],
  ['privacyPolicyLink', 'https://operator.example/terms'],
  ['supportExtension', 4],
  ['supportFullNumber', '8 900 123 45 67'],
  ['toString', 'unknown'],
])('refuses %s as %j by name', (name, value) => {
  expect(refusal({ [name]: value })).toMatch(new RegExp(`^  ${name}: `, 'm'));
});

test('a release build takes a complete set of its own, and nothing that is missing, default or local', () => {
  expect(read(complete, 'release')).toEqual({ ...complete, isRelease: true });

  const { appMetricaKey, ...incomplete } = complete;
  expect(refusal(incomplete, 'release')).toContain('appMetricaKey: missing');
  const zeros = { ...complete, addressSuggestionsToken: '0'.repeat(40) };
  expect(refusal(zeros, 'release')).toContain('addressSuggestionsToken: still the default');
  const local = { ...complete, sellerHostDev: 'local:/seller/other' };
  expect(refusal(local, 'release')).toContain('sellerHostDev: must be');
});

test('a file that holds no settings is refused by name', () => {
  expect(refusal([complete])).toContain('settings.json');
  expect(() => readBuildSettings({ DOLVENIK_SETTINGS: 'none.json' })).toThrow('none.json');
});

test('a refusal tells no secret', () => {
  for (const own of [
    { identityClientSecret: 'A-SECRET' },
    '{ "identityClientSecret": "A-SECRET"',
  ]) {
    expect(refusal(own)).toContain('ConfigError');
    expect(refusal(own)).not.toContain('A-SECRET');
  }
});

test('a misspelt kind of build does not pass for an ordinary one', () => {
  expect(refusal({}, 'Release')).toContain('DOLVENIK_BUILD');
});

test.each(['0', '-1', '1.5', '', 'twelve'])('refuses the build number "%s"', (number) => {
  expect(() => readBuildNumber({ DOLVENIK_BUILD_NUMBER: number })).toThrow('DOLVENIK_BUILD_NUMBER');
});
