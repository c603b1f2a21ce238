const path = require('node:path');
const reactNative = require('@react-native/jest-preset/jest/resolver.js');
const worklets = require('react-native-worklets/jest/resolver.js');

const PLATFORM_LAYER = path.join(__dirname, '..', '..', 'src', 'platform') + path.sep;

/**
 * Tests run the app on the browser's side of the platform layer, so that one stand-in for a phone
 * serves them and the browser walks alike. A test of the phones' side names its file in full.
 */
module.exports = (request, options) => {
  const resolved = worklets(request, {
    ...options,
    defaultResolver: (name, inner) =>
      reactNative(name, { ...inner, defaultResolver: options.defaultResolver }),
  });
  if (!resolved.startsWith(PLATFORM_LAYER) || /\.(native|web)(\.\w+)?$/.test(request))
    return resolved;
  const browserSide = resolved.replace(/(\.native|\.ios|\.android)?(\.tsx?)$/, '.web$2');
  try {
    return options.defaultResolver(browserSide, options);
  } catch {
    return resolved;
  }
};
