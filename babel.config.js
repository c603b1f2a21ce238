module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  // Phones need each animation step a second time, as text for their other thread. A browser has
  // no such thread: leaving the texts out makes the first screen's script a tenth smaller.
  const worklets = { omitNativeOnlyData: true, substituteWebPlatformChecks: true };
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: isForBrowser ? [['react-native-worklets/plugin', worklets]] : [],
  };
};
