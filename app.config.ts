// Lets Expo load the TypeScript files named below.
import 'tsx/cjs';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import type { ConfigPlugin } from 'expo/config-plugins';
import { withComponentName } from './config/plugins/componentName';
import { withPublicDownloads } from './config/plugins/downloads';
import { withMapAppQueries } from './config/plugins/mapApps';
import { pinningOf } from './config/plugins/pinning';
import { withPlainHttpAtHomeOnly } from './config/plugins/plainHttp';
import { withPushNotificationLook } from './config/plugins/pushNotifications';
import { withSameSettings } from './config/plugins/sameSettings';
import { withDarkStatusBarSigns } from './config/plugins/statusBar';
import { withSupportChat } from './config/plugins/supportChat';
import { APPLICATION_ID, licenceIn, readBuildNumber, readBuildSettings } from './config/settings';
import { version } from './package.json';
import { colors } from './src/app/config/colors';
import { fonts } from './src/components/theme/fonts';

const {
  documentReaderLicenceFile,
  workforceTestPin,
  linkHostNames,
  firebaseAndroidFile,
  firebaseIosFile,
  ...settings
} = readBuildSettings();
const { isRelease } = settings;
const pinning = pinningOf(settings, workforceTestPin);
const buildNumber = readBuildNumber();

const hasDocumentReader = Boolean(documentReaderLicenceFile);

/** Apple vouches for no local name, and with any name here a simulator too wants a signed app. */
const associatedDomains = linkHostNames
  .filter((name) => !name.endsWith('.localhost'))
  .map((name) => `applinks:${name}`);

/** Where the reader's package says that its Android libraries are. */
function repositoriesOfReader() {
  const recipe =
    'node_modules/@regulaforensics/react-native-document-reader-api/android/build.gradle';
  return readFileSync(join(__dirname, recipe), 'utf8').match(/(?<=url ")https:[^"]+/g) ?? [];
}

const picture = (name: string) => `./src/assets/images/app/${name}.png`;

const permissionTexts = {
  camera: 'Камера нужна, чтобы сканировать SIM-карты и документы абонентов и делать фотографии.',
  photos: 'Доступ к фото нужен, чтобы выбрать фотографию профиля или приложить снимок к сообщению.',
  location:
    'Геолокация нужна, чтобы узнать, какие функции доступны в этом месте, и отмечать рабочие смены.',
  faceId: 'Face ID позволяет входить в приложение без кода доступа.',
  // Never shown: the App Store wants a text because the location library knows the sensor.
  motion: 'Приложение не использует данные о движении.',
  // Nor is this: the document reader could read a passport's chip.
  nfc: 'Приложение не читает чипы документов.',
};

const config: ExpoConfig = {
  name: 'Dolvenik',
  slug: 'dolvenik',
  // Sign-in pages come back to "dolvenik:/callback".
  scheme: 'dolvenik',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  backgroundColor: colors.white,
  primaryColor: colors.black,
  icon: picture('icon'),
  ios: {
    bundleIdentifier: APPLICATION_ID,
    buildNumber: String(buildNumber),
    supportsTablet: false,
    associatedDomains: associatedDomains.length > 0 ? associatedDomains : undefined,
    googleServicesFile: firebaseIosFile,
    infoPlist: {
      // All texts are Russian, so the system's own buttons inside the app should be too.
      CFBundleDevelopmentRegion: 'ru',
      CFBundleLocalizations: ['ru'],
      ...(hasDocumentReader && { NFCReaderUsageDescription: permissionTexts.nfc }),
    },
  },
  android: {
    package: APPLICATION_ID,
    versionCode: buildNumber,
    adaptiveIcon: {
      foregroundImage: picture('adaptive-foreground'),
      backgroundColor: colors.blue,
    },
    googleServicesFile: firebaseAndroidFile,
    allowBackup: false,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['DEFAULT', 'BROWSABLE'],
        data: linkHostNames.map((host) => ({ scheme: 'https', host })),
      },
    ],
    // Libraries and the project's template ask for these; nothing in the app needs them.
    blockedPermissions: [
      'android.permission.ACCESS_WIFI_STATE',
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    // Built in, the type faces are there before the first line of script.
    ['expo-font', { fonts: Object.values(fonts).map((name) => `./src/assets/fonts/${name}.ttf`) }],
    [
      'expo-build-properties',
      {
        ios: { useFrameworks: 'static' },
        // The reader's package names it too, but too late for the builds that `npm run android` starts.
        android: { extraMavenRepos: hasDocumentReader ? repositoriesOfReader() : [] },
      },
    ],
    // Firebase's Swift packages can't be linked into static frameworks; its pods can.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
    [
      'expo-notifications',
      {
        icon: picture('notification'),
        color: colors.blue,
        defaultChannel: 'DOLVENIK_NOTIFICATION_CHANNEL',
        mode: isRelease ? 'production' : 'development',
      },
    ],
    [
      'expo-splash-screen',
      { image: picture('splash'), imageWidth: 240, backgroundColor: colors.white },
    ],
    [
      'expo-camera',
      {
        cameraPermission: permissionTexts.camera,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: permissionTexts.camera,
        photosPermission: permissionTexts.photos,
        microphonePermission: false,
        colors: {
          cropToolbarColor: '#000000',
          cropToolbarIconColor: colors.white,
          cropToolbarActionTextColor: colors.white,
          cropBackButtonIconColor: colors.white,
        },
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: permissionTexts.location,
        // With a text for it the library would ask for the location at all times.
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: permissionTexts.motion,
      },
    ],
    ['expo-local-authentication', { faceIDPermission: permissionTexts.faceId }],
    ['expo-secure-store', { faceIDPermission: permissionTexts.faceId }],
    'expo-localization',
  ],
  experiments: { reactCompiler: true },
  extra: { settings, documentReaderLicence: licenceIn(documentReaderLicenceFile) },
};

const ownPlugins: ConfigPlugin[] = [
  (project) => withComponentName(project, 'Dolvenik'),
  (project) => withPlainHttpAtHomeOnly(project, { isRelease, pinning }),
  withPushNotificationLook,
  withDarkStatusBarSigns,
  withMapAppQueries,
  withPublicDownloads,
  (project) => withSupportChat(project, !settings.supportChatAccount.startsWith('local:')),
  withSameSettings,
];

// Applied before the plugins above, these have the last word on what those have written.
export default ownPlugins.reduce((project, withMore) => withMore(project), config);
