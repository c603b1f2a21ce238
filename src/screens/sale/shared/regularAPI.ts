import { type DocumentReaderEvent, documentReader } from '@/platform/documentReader';
import { log } from '@/platform/log';
import { otherApps } from '@/platform/otherApps';
import { type ReaderResults, readerResults } from '../model/readerResults';
import { type ScanParams, scannerConfigOf } from './scannerConfig';

type OnProgress = (event: DocumentReaderEvent) => void;

const FULL_DATABASE = 'Full';

let newest = { isCancelled: false };
let lastEnd: Promise<unknown> = Promise.resolve();
let stopListening = () => {};
let stopHearingScans = () => {};
let stopping: Promise<unknown> = Promise.resolve();

/**
 * A cancelled update takes a while to stop, and the reader's reports don't say to which one they
 * belong: so each begins when the one before has ended.
 */
async function updateDatabase(update: typeof newest, before: typeof lastEnd, tell: OnProgress) {
  await before;
  if (update.isCancelled || update !== newest) throw new Error('The update was cancelled');
  stopListening = documentReader.onDownloadProgress(tell);
  await documentReader.runAutoUpdate(FULL_DATABASE);
  await documentReader.initializeReader();
}

/** The app's one entry to the document reader. */
export const regularAPI = {
  /** Prepares a scan, of which only this latest caller hears. Answers whether the reader is ready. */
  async init(onCompletion: (results: ReaderResults) => void, params: ScanParams) {
    await stopping;
    try {
      stopHearingScans();
      stopHearingScans = documentReader.onCompletion((found) => onCompletion(readerResults(found)));
      // With its own look the reader is of use all the same.
      await documentReader
        .setConfig(scannerConfigOf(params))
        .catch((error) => otherApps.alert(`Error: ${textOf(error)}`));
      await documentReader.initializeReader();
      return await documentReader.getDocumentReaderIsReady();
    } catch (error) {
      log.warn('Error while initialization reader', error);
      return false;
    }
  },

  showScanner() {
    documentReader.showScanner().catch((error) => log.warn('The scanner did not open', error));
  },

  /** Closes the scanner and releases the reader; the next scan needs `init` again. */
  stopScanner() {
    stopping = documentReader
      .stopScanner()
      .then(documentReader.deinitializeReader)
      .catch((error) => log.warn('The scanner did not stop', error));
  },

  /** Fetches what the reader needs to know documents. The reports go to the latest caller only. */
  async downloadDatabase(onProgress: OnProgress) {
    const update = { isCancelled: false };
    newest = update;
    stopListening();
    const work = updateDatabase(update, lastEnd, onProgress);
    lastEnd = work.catch(() => undefined);
    try {
      await work;
    } catch (error) {
      log.warn('The recognition database was not downloaded', error);
      // Who is trying again already need not hear how the last time ended.
      if (update === newest) otherApps.alert('Error:', textOf(error));
      throw error;
    }
    return 'success';
  },

  /** Makes the running download fail. */
  cancelDBUpdate() {
    newest.isCancelled = true;
    documentReader
      .cancelDBUpdate()
      .catch((error) => log.warn('The download could not be cancelled', error));
  },
};

const textOf = (error: unknown) => (error instanceof Error ? error.message : String(error));
