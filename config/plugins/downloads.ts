import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/** Android 10 alone lets an app write to the public downloads only if its manifest asks for it. */
export const withPublicDownloads: ConfigPlugin = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:requestLegacyExternalStorage'] = 'true';
    return project;
  });
