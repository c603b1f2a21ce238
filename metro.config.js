const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Without inline requires a screen named by `getComponent` is loaded at start all the same.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Folders that no bundle is made from; watching them would rebuild the app for nothing.
config.resolver.blockList = [/\/(dist|test-results|local-backend|e2e)\/.*/];

module.exports = config;
