/*
 * Loads the native module afresh for different builds and checks which proxy it exports and what
 * reaches the native side. The choice is made while index.native is evaluated, so buildWith has to
 * set the release flag and the native module before it requires the file.
 */
import Constants from 'expo-constants';
import { NativeModules, Platform } from 'react-native';

const startProxy = jest.fn();

function buildWith({ isRelease = false, hasModule = false }) {
  Object.assign(Constants.expoConfig?.extra?.settings, { isRelease });
  NativeModules.CryptoproTls = hasModule ? { init: jest.fn(), startProxy } : undefined;
  let built: typeof import('./index.native') | undefined;
  // In an isolated registry the file runs again; a plain require would return the cryptoPro of the
  // first build.
  jest.isolateModules(() => {
    built = require('./index.native');
  });
  if (!built) throw new Error('The module did not load');
  return built.cryptoPro;
}

test('only a test build without the module has the local back end in its place', async () => {
  const testBuild = buildWith({});
  expect(testBuild.proxyAddress(1501)).toBe('http://localhost/dealer/proxy/1501');
  await testBuild.init();
  expect(buildWith({ hasModule: true }).proxyAddress(1501)).toBe('http://localhost:1501');
  // A release takes the vendor's proxy even without its module: the address still comes, and only
  // init fails.
  const release = buildWith({ isRelease: true });
  expect(release.proxyAddress(1501)).toBe('http://localhost:1501');
  await expect(release.init()).rejects.toThrow('This build lacks the native module CryptoproTls');
});

test.each([
  ['ios' as const, ['portal', 443, 1501]],
  ['android' as const, ['portal', 443]],
])('on %s the proxy is started with what its native half takes', async (system, taken) => {
  const cryptoPro = buildWith({ hasModule: true });
  jest.replaceProperty(Platform, 'OS', system);
  await cryptoPro.startProxy('portal', 443, 1501);
  expect(startProxy).toHaveBeenLastCalledWith(...taken);
});
