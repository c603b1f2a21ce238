import { type DocumentReaderEvent, documentReader } from '@/platform/documentReader';
import { log } from '@/platform/log';
import { otherApps } from '@/platform/otherApps';

type OnProgress = (event: DocumentReaderEvent) => void;

const FULL_DATABASE = 'Full';

let newest = { isCancelled: false };
let lastEnd: Promise<unknown> = Promise.resolve();
let stopListening = () => {};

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
