/**
 * Proves the builds as far as a machine without phone SDKs can: by the three exports, and by what
 * stands in the native projects that Expo generates. `--keep DIR` leaves the exports in DIR.
 */
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { inspect, isDeepStrictEqual, parseArgs } from 'node:util';
import { thisMachine } from '../config/plugins/plainHttp';
import example from '../config/settings.example.json';
import { generateProjects, readAndroidProject, readIosProject } from './phoneProject';
import { runExpo } from './program';

/**
 * Options are read first: an unknown one makes parseArgs throw before a temporary folder exists.
 */
const { keep } = parseArgs({ options: { keep: { type: 'string' } } }).values;

const temporary = mkdtempSync(join(tmpdir(), 'dolvenik-builds-'));
// Exit handlers can do synchronous work only, hence rmSync. Exports kept by `--keep` are spared as
// long as DIR lies outside this folder.
process.on('exit', () => {
  // Exports that were broken off may write for another moment.
  rmSync(temporary, { recursive: true, force: true, maxRetries: 10 });
});
// `npm test` may be broken off; without this its exports would run on and the folder would stay.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1));
const exported = keep ? resolve(keep) : join(temporary, 'exported');

const counts = { passed: 0, failed: 0 };

/**
 * Callers pass `isSuccess || output`: a success compares true with true, while a failure compares
 * the program's output with true and so prints it. Even an empty output counts as failed, since it
 * is not true.
 */
function check(what: string, found: unknown, expected: unknown = true) {
  const isRight = isDeepStrictEqual(found, expected);
  counts[isRight ? 'passed' : 'failed'] += 1;
  console.log(`${isRight ? 'ok    ' : 'FAILED'} ${what}`);
  if (isRight) return;
  // Only a string equals its own template text. It is shown as it is, so that long output keeps
  // its line breaks; other values go through inspect.
  const shown = [found, expected].map((value) => (value === `${value}` ? value : inspect(value)));
  console.log(`found: ${shown[0]}\nexpected: ${shown[1]}`);
}

/** Compiled script begins with this mark of the phones' engine; plain script would start slowly. */
const BYTECODE_MARK = 'c61fbc03c103191f';

async function checkExport(platform: 'web' | 'android' | 'ios') {
  const folder = join(exported, platform);
  const options = ['export', '--platform', platform, '--output-dir', folder];
  const { isSuccess, output } = await runExpo(options);
  check(`${platform} export`, isSuccess || output);
  // Without an export there are no files to read, and reading would add a second, misleading
  // failure.
  if (!isSuccess) return;

  if (platform === 'web') {
    const page = readFileSync(join(folder, 'index.html'), 'utf8');
    // Collects each link that does not begin with a single slash: `src="/a.js"` passes, while
    // `//host/a.js`, a full address and a relative `a.js` are listed.
    const elsewhere = [...page.matchAll(/(?:src|href)="(?!\/[^/])[^"]*"/g)].map(([link]) => link);
    check('web page is Russian', /<html lang="ru">/.test(page));
    check('web page asks no other server', elsewhere, []);
  } else {
    const scripts = readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((name) => /^_expo.*\.(js|hbc)$/.test(name))
      .map((name) => readFileSync(join(folder, name)).subarray(0, 8).toString('hex'));
    // The set folds equal marks into one, so one script with another beginning fails the check. So
    // does an export without scripts, as an empty list is not equal to a list of one.
    check(`${platform} script is compiled`, [...new Set(scripts)], [BYTECODE_MARK]);
  }
}

/**
 * Lists are compared in order, so these names must stand here in the order in which the project
 * readers give them.
 */
const PHONE_ITSELF = ['localhost', '127.0.0.1', '0.0.0.0'];
/**
 * Taken from the text of index.ts without running it, so a renamed component needs no change here.
 */
const component = /NAME = '(\w+)'/.exec(readFileSync(join(__dirname, '../index.ts'), 'utf8'))?.[1];

/**
 * The parameters carry what differs between an ordinary and a release build; an ordinary one has
 * '' as its kind. The host name `links.localhost` becomes the link `verified https
 * links.localhost`.
 */
const android = (settingsOfKind: string, linkHostNames: string[], plainHttpTo: string[]) => ({
  startedComponent: component,
  settingsOfKind,
  orientation: 'portrait',
  permissions: [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    'CAMERA',
    'DETECT_SCREEN_CAPTURE',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_EXTERNAL_STORAGE up to 32',
    'USE_BIOMETRIC',
    'USE_FINGERPRINT',
    'VIBRATE',
    'WAKE_LOCK',
    'WRITE_EXTERNAL_STORAGE up to 32',
  ],
  links: ['dolvenik', ...linkHostNames.map((name) => `verified https ${name}`)],
  plainHttpTo,
  backup: { allowBackup: 'false', dataExtractionRules: '@xml/secure_store_data_extraction_rules' },
  notificationIcon: '@drawable/push_notification_icon',
  hasNotificationPicture: true,
  // The release settings name a vendor's account.
  linksSupportChat: settingsOfKind === 'release',
});

/**
 * With no host names, only the app's own scheme is left in the links. Only a release expects the
 * production push server.
 */
const ios = (settingsOfKind: string, linkHostNames: string[], plainHttpTo: string[]) => ({
  startedComponent: component,
  settingsOfKind,
  orientations: ['Portrait', 'PortraitUpsideDown'],
  permissionTexts: {
    NSCameraUsageDescription: 'in Russian',
    NSFaceIDUsageDescription: 'in Russian',
    NSLocationWhenInUseUsageDescription: 'in Russian',
    NSMotionUsageDescription: 'in Russian',
    NSPhotoLibraryUsageDescription: 'in Russian',
  },
  links: ['dolvenik', ...linkHostNames.map((name) => `applinks:${name}`)],
  plainHttpTo,
  pushServer: settingsOfKind === 'release' ? 'production' : 'development',
  linksSupportChat: settingsOfKind === 'release',
});

/** One check for each fact of a project, so that a fault is seen in its line. */
function checkFacts<Fact extends string>(
  what: string,
  found: Record<Fact, unknown>,
  expected: Record<Fact, unknown>,
) {
  const facts = new Map<string, unknown>(Object.entries(expected));
  // The found facts lead and the expected value is looked up by name. A fact that has no
  // expectation is compared with undefined.
  for (const [fact, value] of Object.entries(found)) {
    check(`${what}: ${fact}`, value, facts.get(fact));
  }
}

async function checkOrdinaryProjects() {
  const { folder, isSuccess, output } = await generateProjects(join(temporary, 'ordinary'), {});
  check('projects of an ordinary build', isSuccess || output);
  if (!isSuccess) return;
  const hosts = [...PHONE_ITSELF, '10.0.2.2', ...thisMachine()];
  const links = ['links.localhost'];
  checkFacts('ordinary Android', await readAndroidProject(folder), android('', links, hosts));
  const iosHosts = [...hosts, 'the local network'];
  // An ordinary iOS project expects no link hosts, unlike the Android one above, and one more
  // entry at the end of its plain HTTP list.
  checkFacts('ordinary iOS', await readIosProject(folder), ios('', [], iosHosts));
}

async function checkReleaseProjects() {
  const firebase = join(temporary, 'firebase');
  cpSync(join(__dirname, '../config/firebase-demo'), firebase, { recursive: true });
  // The two paths come after the spread, so they replace whatever the example says about these
  // files.
  const settings = {
    ...example,
    firebaseAndroidFile: join(firebase, 'google-services.json'),
    firebaseIosFile: join(firebase, 'GoogleService-Info.plist'),
  };
  const { folder, isSuccess, output } = await generateProjects(
    join(temporary, 'release'),
    settings,
    'release',
  );
  check('projects of a release build', isSuccess || output);
  if (!isSuccess) return;
  // Expected link hosts come from the same example that the build was given, so both change
  // together.
  const { linkHostNames: links } = example;
  checkFacts(
    'release Android',
    await readAndroidProject(folder),
    android('release', links, PHONE_ITSELF),
  );
  checkFacts('release iOS', await readIosProject(folder), ios('release', links, PHONE_ITSELF));
}

/**
 * Here success is the fault. There is no early return, so all three facts are told even when the
 * build goes through.
 */
async function checkRefusal() {
  const settings = { ...example, identityClientSecret: 'A-SECRET' };
  const folder = join(temporary, 'refused');
  const { isSuccess, output } = await generateProjects(folder, settings, 'release');
  check('a wrong setting stops a build', isSuccess, false);
  check('its name is told', output.includes('identityClientSecret: must be'));
  check('its value is not', output.includes('A-SECRET'), false);
}

async function run() {
  // Calling the parts starts them all at once. That works because each writes to a folder of its
  // own; their lines may mix, which is why every check names its subject.
  const parts = [
    checkExport('web'),
    checkExport('android'),
    checkExport('ios'),
    checkOrdinaryProjects(),
    checkReleaseProjects(),
    checkRefusal(),
  ];
  // Waits for every part even when one throws, so no result is lost. A thrown reason is compared
  // with true, and so counts as failed and is printed.
  for (const outcome of await Promise.allSettled(parts)) {
    if (outcome.status === 'rejected') check('every part could be looked at', outcome.reason);
  }
  // scripts/checkAll.ts reads the last figures before "passed" and "failed" from this output, so
  // the wording must stay: `40 passed, 2 failed` gives 40 and 2.
  console.log(`${counts.passed} passed, ${counts.failed} failed`);
  process.exitCode = counts.failed > 0 ? 1 : 0;
}

run();
