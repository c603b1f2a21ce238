const preset = require('jest-expo/jest-preset');

const compiledPackages = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  '@?expo',
  'expo-',
  '@react-navigation',
  'standard-navigation',
  '@shopify',
  '@reduxjs',
  'react-redux',
  'immer',
  '@noble',
  '@appmetrica',
  '@avasapp',
];

const app = {
  ...preset,
  displayName: 'app',
  roots: ['<rootDir>/src', '<rootDir>/config', '<rootDir>/scripts'],
  resolver: '<rootDir>/config/jest/resolver.js',
  testEnvironment: '<rootDir>/config/jest/environment.js',
  setupFiles: [...preset.setupFiles, '<rootDir>/config/jest/setup.ts'],
  moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [`node_modules/(?!(${compiledPackages.join('|')}))`],
};

// A server, which runs on what Node itself offers: the app's preset puts its own in that place.
const localBackEnd = {
  displayName: 'back end',
  roots: ['<rootDir>/local-backend'],
  testEnvironment: 'node',
};

/** The whole app on the phones' side of the platform layer, compiled as for a build. */
const phone = (platform) => ({
  ...app,
  displayName: platform,
  roots: ['<rootDir>/e2e/phones'],
  testMatch: ['**/*.walk.tsx'],
  resolver: 'react-native-worklets/jest/resolver.js',
  haste: { defaultPlatform: platform, platforms: [platform, 'native'] },
  setupFiles: [...app.setupFiles, '<rootDir>/e2e/phones/libraries.ts'],
  transform: {
    ...app.transform,
    '\\.[jt]sx?$': [
      'babel-jest',
      {
        caller: { name: 'metro', bundler: 'metro', platform, supportsReactCompiler: true },
        plugins: ['./config/jest/importAsRequire.js'],
      },
    ],
  },
});

/** @type {import('jest').Config} */
module.exports = {
  projects: [app, localBackEnd, phone('android'), phone('ios')],
  // The first screen of a file loads half the app, and a machine may have much else to do.
  testTimeout: 20_000,
  reporters: ['default', '<rootDir>/scripts/progressReporter.js'],
};
