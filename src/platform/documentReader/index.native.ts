import type {
  Customization,
  DocReaderConfig,
  Functionality,
  ProcessParams,
} from '@regulaforensics/react-native-document-reader-api';
import Constants from 'expo-constants';
import { NativeEventEmitter, type NativeModule, Platform, StatusBar } from 'react-native';
import { answer, asItCame, flag, json, number, record, text } from '../shapes';
import { nativeModule } from '../shared/nativeModule';
import type { DocumentReader, ScannerConfig } from './index';

type Callback = (answered: unknown) => void;

/** The package's script only hands each call to this one method, beside 170 KB of tables. */
interface VendorModule extends NativeModule {
  exec(module: string, method: string, args: unknown[], success: Callback, error: Callback): void;
}

const COMPLETE = 0;
/** Complete, closed by the user, failed and timed out: with each of these the scanner has gone. */
const ENDS = [COMPLETE, 3, 4, 6];
const PORTRAIT = 1;
/** Android answers a call that throws with a line in its log, and nothing else. */
const LONGEST_START = 30_000;

const licence = () => text(Constants.expoConfig?.extra?.documentReaderLicence);

function reader() {
  // Only a build with a licence links the package.
  if (!licence())
    throw new Error('В этой сборке нет распознавания документов. Введи данные вручную.');
  return nativeModule<VendorModule>('RNRegulaDocumentReader');
}

const ignore = () => {};

/** For the methods that never call back. */
const tell = async (method: string, ...args: unknown[]) =>
  reader().exec('DocumentReader', method, args, ignore, ignore);

const ask = (method: string, ...args: unknown[]) =>
  new Promise((resolve, reject) => reader().exec('DocumentReader', method, args, resolve, reject));

const outcome = json(answer({ success: flag, error: record({ message: text }) }));

/** The package reports a failure through the callback of the success. */
async function carryOut(method: string, ...args: unknown[]) {
  const { success, error } = outcome(await ask(method, ...args)) ?? {};
  if (!success) throw new Error(error?.message ?? `${method} failed`);
}

function listen(event: string, handler: (message: unknown) => void) {
  const subscription = new NativeEventEmitter(reader()).addListener(event, ({ msg }) =>
    handler(msg),
  );
  return () => subscription.remove();
}

const opaque = (color: string) => Number.parseInt(`ff${color.slice(1)}`, 16);

const completion = json(answer({ action: number, results: asItCame }));
const progress = json(answer({ progress: text }));

let scenario: ScannerConfig['processParams']['scenario'] = 'FullProcess';

const isReady = async () => Boolean(await ask('getDocumentReaderIsReady'));

export const documentReader: DocumentReader = {
  isInBuild: () => licence() !== undefined,
  async setConfig({ functionality, customization, processParams }) {
    const { statusTextFont: name, statusTextSize: size, ...look } = customization;
    scenario = processParams.scenario;
    await tell('setFunctionality', {
      ...functionality,
      orientation: PORTRAIT,
    } satisfies Functionality);
    await tell('setCustomization', {
      ...look,
      statusTextFont: { name, size },
      statusTextColor: opaque(look.statusTextColor),
      activityIndicatorColor: opaque(look.activityIndicatorColor),
    } satisfies Customization);
    await tell('setProcessParams', processParams satisfies ProcessParams);
  },
  async initializeReader() {
    if (await isReady()) return;
    await new Promise<void>((resolve, reject) => {
      const timer = setTimeout(() => reject(new Error('The reader did not start')), LONGEST_START);
      carryOut('initialize', { license: licence() } satisfies DocReaderConfig)
        .then(resolve, reject)
        .finally(() => clearTimeout(timer));
    });
  },
  getDocumentReaderIsReady: isReady,
  showScanner: () => tell('startScanner', { scenario }),
  stopScanner: () => tell('stopScanner'),
  // The two halves of the package have different names for it.
  deinitializeReader: () => tell(Platform.OS === 'android' ? 'deinitialize' : 'deinitializeReader'),
  runAutoUpdate: (databaseId) => carryOut('runAutoUpdate', databaseId),
  cancelDBUpdate: () => tell('cancelDBUpdate'),
  onCompletion: (handler) =>
    listen('completion', (message) => {
      const { action, results } = completion(message) ?? {};
      // On iOS the scanner turns the status bar's signs white, and leaves them so over a white page.
      if (ENDS.some((end) => end === action)) StatusBar.setBarStyle('dark-content');
      if (action === COMPLETE) handler(results);
    }),
  onDownloadProgress: (handler) =>
    listen('database_progress', (message) => handler({ msg: progress(message)?.progress })),
};
