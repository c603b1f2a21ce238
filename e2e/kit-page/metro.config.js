/**
 * Configures Metro for the kit page: Expo's defaults for this folder, with the cache version,
 * transform options and module resolution taken from the app's configuration, so that both resolve
 * and transform modules by the same rules.
 */
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const app = join(__dirname, '..', '..');
const config = getDefaultConfig(__dirname);

// Both folders lie two levels up, outside this project's root, where Metro does not look by
// itself.
config.watchFolders = ['src', 'node_modules'].map((folder) => join(app, folder));
const configOfApp = require('../../metro.config.js');
config.cacheVersion = configOfApp.cacheVersion;
config.transformer.getTransformOptions = configOfApp.transformer.getTransformOptions;
config.resolver.resolveRequest = configOfApp.resolver.resolveRequest;

module.exports = config;
