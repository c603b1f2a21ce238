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
];

const app = {
  ...preset,
  roots: ['<rootDir>/src', '<rootDir>/config', '<rootDir>/scripts'],
  resolver: '<rootDir>/config/jest/resolver.js',
  setupFiles: [...preset.setupFiles, '<rootDir>/config/jest/setup.ts'],
  moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [`node_modules/(?!(${compiledPackages.join('|')}))`],
};

// A server, which runs on what Node itself offers: the app's preset puts its own in that place.
const localBackEnd = { roots: ['<rootDir>/local-backend'], testEnvironment: 'node' };

/** @type {import('jest').Config} */
module.exports = {
  projects: [app, localBackEnd],
  // The first screen of a file loads half the app, and a machine may have much else to do.
  testTimeout: 20_000,
};
