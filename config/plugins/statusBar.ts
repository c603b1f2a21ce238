import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins';

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const THEMES = [
  getAppThemeGroup(),
  { name: 'Theme.App.SplashScreen', parent: 'Theme.SplashScreen' },
];

/** Dark signs in the status bar from the first moment: the app's pages are white. */
export const withDarkStatusBarSigns: ConfigPlugin = (config) =>
  withAndroidStyles(config, (project) => {
    for (const parent of THEMES) {
      const sign = { add: true, parent, name: 'android:windowLightStatusBar', value: 'true' };
      project.modResults = assignStylesValue(project.modResults, sign);
    }
    return project;
  });
