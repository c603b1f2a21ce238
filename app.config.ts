import type { ExpoConfig } from 'expo/config';
import { readBuildSettings } from './config/settings';

const { linkHostNames, firebaseAndroidFile, firebaseIosFile, ...settings } = readBuildSettings();

const config: ExpoConfig = {
  name: 'Dolvenik',
  slug: 'dolvenik',
  scheme: 'dolvenik',
  version: '1.7.24',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: 'local.kumra.dolvenik', supportsTablet: false },
  android: { package: 'local.kumra.dolvenik' },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { settings },
};

export default config;
