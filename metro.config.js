const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings of the build become part of a compiled file, which the cache would keep with old ones.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// Without inline requires a screen named by `getComponent` is loaded at start all the same.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Folders that no bundle is made from; watching them would rebuild the app for nothing.
const unrelated = ['dist', 'test-results', 'local-backend', 'e2e', 'bench'].join('|');
config.resolver.blockList.push(new RegExp(`^(?:${unrelated})$`));

// The barcode reader of browsers is served with the app, straight from its package.
config.resolver.assetExts.push('wasm');

// Browsers draw the pictures from their vector form: of a PNG they would only get the smallest size.
const pictureOfTheApp = /^(@\/assets\/images\/.+)\.png$/;
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    context,
    platform === 'web' ? name.replace(pictureOfTheApp, '$1.svg') : name,
    platform,
  );

module.exports = config;
