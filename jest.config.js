const preset = require('jest-expo/jest-preset');

const compiledPackages = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  '@?expo',
  'expo-',
  '@expo-google-fonts',
  '@react-navigation',
  'standard-navigation',
  '@shopify',
  '@reduxjs',
  'react-redux',
  'immer',
];

/** @type {import('jest').Config} */
module.exports = {
  ...preset,
  roots: ['<rootDir>/src', '<rootDir>/local-backend', '<rootDir>/config', '<rootDir>/scripts'],
  resolver: '<rootDir>/config/jest/resolver.js',
  setupFiles: [...preset.setupFiles, '<rootDir>/config/jest/setup.ts'],
  moduleNameMapper: { ...preset.moduleNameMapper, '^@/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [`node_modules/(?!(${compiledPackages.join('|')}))`],
};
