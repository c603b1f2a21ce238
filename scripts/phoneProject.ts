/*
 * Generates the native Android and iOS projects for one set of settings and boils them down to
 * small plain objects that are easy to compare. A caller awaits generateProjects first, then
 * passes the folder it returns to the two readers. Nothing is compiled: the readers judge the text
 * of the generated files, and run Expo's autolinking program to learn whether the support chat
 * would be linked. No state is kept between calls, so the folder is all that connects the steps.
 */
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import plist from '@expo/plist';
import { AndroidConfig } from 'expo/config-plugins';
import { runExpo, runNode } from './program';

const ROOT = join(__dirname, '..');
const AUTOLINKING = join(ROOT, 'node_modules/expo/bin/autolinking');

/** What Expo writes to, or what other builds have left; all else is only read, and so linked. */
const NOT_LINKED = /^(\..*|android|ios|dist|package\.json|settings\.json)$/;

/** Generates the native projects of a build with these settings, outside this project's folder. */
export async function generateProjects(
  folder: string,
  settings: object,
  kind: 'release' | '' = '',
) {
  // Throws if the folder exists already or its parent does not, so every generation needs a new
  // path.
  mkdirSync(folder);
  for (const name of readdirSync(ROOT).filter((entry) => !NOT_LINKED.test(entry))) {
    // A write through a link would land in the project itself, so whatever the prebuild changes
    // has to be matched by NOT_LINKED.
    symlinkSync(join(ROOT, name), join(folder, name));
  }
  copyFileSync(join(ROOT, 'package.json'), join(folder, 'package.json'));
  const settingsFile = join(folder, 'settings.json');
  writeFileSync(settingsFile, JSON.stringify(settings));

  // A failed prebuild does not reject: callers must look at isSuccess before they read the folder,
  // and find the reason in output. An empty kind is still passed on, and so overrides a
  // DOLVENIK_BUILD inherited from the shell.
  const outcome = await runExpo(['prebuild', '--no-install'], {
    folder,
    environment: { DOLVENIK_BUILD: kind, DOLVENIK_SETTINGS: settingsFile },
  });
  return { folder, ...outcome };
}

/**
 * The first group of the first match, or undefined without a match; a file that does not exist
 * throws.
 */
const found = (file: string, pattern: RegExp) => pattern.exec(readFileSync(file, 'utf8'))?.[1];

const MODULE_SEARCHES = {
  android: {
    file: 'settings.gradle',
    named: /^expoAutolinking\.searchPaths = \[new File\(rootDir, '([^']+)'\)/m,
  },
  ios: {
    file: 'Podfile',
    named: /^ *use_expo_modules!\(searchPaths: \[File\.join\(__dir__, '([^']+)'\)/m,
  },
};

/** Asks Expo what it would link, from the place and with the folder that Gradle or CocoaPods names. */
async function linksSupportChat(folder: string, platform: keyof typeof MODULE_SEARCHES) {
  // Without a match no path is passed on, and Expo falls back on its own search. The command runs
  // in the platform's folder because a relative path in the Gradle file or the Podfile counts from
  // there.
  const { file, named } = MODULE_SEARCHES[platform];
  const place = join(folder, platform);
  const searched = found(join(place, file), named);
  const search = ['resolve', '--platform', platform, '--json', ...(searched ? [searched] : [])];
  const { isSuccess, output } = await runNode([AUTOLINKING, ...search], { folder: place });
  // A failed run answers with its printed text instead of a boolean. That text is truthy, so
  // compare the result with true.
  return isSuccess ? output.includes('SupportChatModule') : output;
}

/** The permissions that the installed libraries ask for in manifests of their own. */
function permissionsOfLibraries() {
  const packages = join(ROOT, 'node_modules');
  return readdirSync(packages)
    .flatMap((name) =>
      name.startsWith('@')
        ? readdirSync(join(packages, name)).map((inner) => join(name, inner))
        : [name],
    )
    .map((name) => join(packages, name, 'android/src/main/AndroidManifest.xml'))
    .filter((file) => existsSync(file))
    .flatMap((file) => [
      ...readFileSync(file, 'utf8').matchAll(/<uses-permission\s[^>]*android:name="([^"]+)"/g),
    ])
    .flatMap(([, permission = '']) => permission);
}

/** What a phone will be asked for: the project's manifest has the last word on the libraries'. */
function permissionsOf({ manifest }: AndroidConfig.Manifest.AndroidManifest) {
  // Keyed by the full name, so a permission that several libraries ask for is listed once.
  const permissions = new Map(permissionsOfLibraries().map((name) => [name, name]));
  // The project's entries come second so that they can delete or replace a library's. An entry for
  // android.permission.CAMERA with a maxSdkVersion of 28 ends as "CAMERA up to 28".
  for (const { $: entry } of manifest['uses-permission'] ?? []) {
    const { 'android:name': name, 'tools:node': node } = entry;
    const lastSystem = new Map<string, string>(Object.entries(entry)).get('android:maxSdkVersion');
    if (node === 'remove') permissions.delete(name);
    else permissions.set(name, lastSystem ? `${name} up to ${lastSystem}` : name);
  }
  // Sorting makes the result independent of the order in which packages are read. Names with
  // another prefix stay whole.
  return [...permissions.values()].map((name) => name.replace('android.permission.', '')).sort();
}

const NOTIFICATION_ICON = 'expo.modules.notifications.default_notification_icon';

/** The facts of a generated Android project by which the system treats the app. */
export async function readAndroidProject(folder: string) {
  const main = join(folder, 'android/app/src/main');
  const { Manifest } = AndroidConfig;
  const manifest = await Manifest.readAndroidManifestAsync(join(main, 'AndroidManifest.xml'));
  const { $: application, 'meta-data': notes = [] } = Manifest.getMainApplicationOrThrow(manifest);
  const activity = Manifest.getMainActivityOrThrow(manifest);

  const rulesFile = application['android:networkSecurityConfig']?.replace('@', '') ?? 'missing';
  const rules = readFileSync(join(main, 'res', `${rulesFile}.xml`), 'utf8');
  const picture = found(
    join(main, 'res/values/push_notifications.xml'),
    /name="push_notification_icon" type="drawable">@drawable\/(\w+)</,
  );
  // Compares the exact text: the same rule with another attribute or other spacing would be
  // reported as open to everybody.
  const isClosed = rules.includes('<base-config cleartextTrafficPermitted="false"/>');
  return {
    startedComponent: found(
      join(main, 'java/local/kumra/dolvenik/MainActivity.kt'),
      /getMainComponentName\(\): String = "(\w+)"/,
    ),
    settingsOfKind: found(join(folder, 'android/build.gradle'), /DOLVENIK_BUILD: '(\w*)'/),
    orientation: activity.$['android:screenOrientation'],
    permissions: permissionsOf(manifest),
    links: (activity['intent-filter'] ?? []).flatMap(({ $: filter, data = [] }) =>
      data.map(({ $: link }) =>
        [filter?.['android:autoVerify'] && 'verified', link['android:scheme'], link['android:host']]
          .filter(Boolean)
          .join(' '),
      ),
    ),
    plainHttpTo: [
      ...(isClosed ? [] : ['everybody']),
      ...[...rules.matchAll(/<domain [^>]*>([^<]+)</g)].flatMap(([, host = '']) => host),
    ],
    backup: {
      allowBackup: application['android:allowBackup'],
      dataExtractionRules: application['android:dataExtractionRules'],
    },
    notificationIcon: notes.find(({ $ }) => $['android:name'] === NOTIFICATION_ICON)?.$[
      'android:resource'
    ],
    hasNotificationPicture: existsSync(join(main, `res/drawable-mdpi/${picture}.png`)),
    linksSupportChat: await linksSupportChat(folder, 'android'),
  };
}

/** The same of a generated iOS project. */
export async function readIosProject(folder: string) {
  const main = join(folder, 'ios/Dolvenik');
  const read = (name: string) => plist.parse(readFileSync(join(main, name), 'utf8'));
  const info = read('Info.plist');
  const entitlements = read('Dolvenik.entitlements');
  const transport = info.NSAppTransportSecurity;
  // A permission text with a lowercase Cyrillic letter is reduced to "in Russian", so rewording it
  // changes nothing here, while an untranslated text shows up in full.
  return {
    startedComponent: found(join(main, 'AppDelegate.swift'), /withModuleName: "(\w+)"/),
    settingsOfKind: found(join(folder, 'ios/.xcode.env'), /^export DOLVENIK_BUILD='(\w*)'/m),
    orientations: info.UISupportedInterfaceOrientations.map((name: string) =>
      name.replace('UIInterfaceOrientation', ''),
    ),
    permissionTexts: Object.fromEntries(
      Object.entries<string>(info)
        .filter(([key]) => key.endsWith('UsageDescription'))
        .map(([key, text]) => [key, /[а-я]/.test(text) ? 'in Russian' : text]),
    ),
    links: [
      info.CFBundleURLTypes[0].CFBundleURLSchemes[0],
      ...(entitlements['com.apple.developer.associated-domains'] ?? []),
    ],
    plainHttpTo: [
      ...Object.keys(transport.NSExceptionDomains),
      ...(transport.NSAllowsLocalNetworking ? ['the local network'] : []),
      ...(transport.NSAllowsArbitraryLoads ? ['everybody'] : []),
    ],
    pushServer: entitlements['aps-environment'],
    linksSupportChat: await linksSupportChat(folder, 'ios'),
  };
}
