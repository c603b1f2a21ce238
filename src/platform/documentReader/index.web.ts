/*
 * Plays the document reader in a browser, steered by the `controls` that `standIn` hands out.
 * Initialising sets a flag that `showScanner` demands. A scan then tells those added through
 * `onCompletion` about the document in the controls or, without one, about a specimen that the
 * user agreed to read. The download is a loop of pauses that reports per cents until
 * `cancelDBUpdate` clears the flag they share.
 */
import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { DocumentReader, DocumentReaderEvent } from './index';
import { offerSpecimen, resultsOfSpecimen, type Scenario } from './specimens';

declare module '../shared/standIn' {
  interface PhoneControls {
    documentReader: {
      /** What lies before the camera: the `results` of the next recognition. Else a specimen. */
      document?: unknown;
      /** While set, initialising the reader and downloading its database fail with this text. */
      failure?: string;
    };
  }
}

const DOWNLOAD_STEP = 12.5;
const STEP_TIME = 200;

const controls = standIn('documentReader', {});
const completions = listeners<unknown>();
const progress = listeners<DocumentReaderEvent>();

let scenario: Scenario = 'FullProcess';
let isReady = false;
let isDownloading = false;

function failWhenTold() {
  if (controls.failure) throw new Error(controls.failure);
}

export const documentReader: DocumentReader = {
  isInBuild: () => true,
  async setConfig({ processParams }) {
    scenario = processParams.scenario;
  },
  async initializeReader() {
    failWhenTold();
    isReady = true;
  },
  getDocumentReaderIsReady: async () => isReady,
  async showScanner() {
    if (!isReady) throw new Error('The document reader is not initialised');
    // A document from the controls goes out at once, with no dialog. When the specimen is
    // declined, nobody is told.
    if (controls.document) completions.tell(controls.document);
    else if (globalThis.document && (await offerSpecimen(scenario))) {
      completions.tell(resultsOfSpecimen(scenario));
    }
  },
  stopScanner: async () => undefined,
  async deinitializeReader() {
    isReady = false;
  },
  async runAutoUpdate() {
    isDownloading = true;
    // Nine rounds, from "0" to "100" in steps of 12.5, so about 1.8 seconds.
    for (let percent = 0; percent <= 100; percent += DOWNLOAD_STEP) {
      await new Promise((resolve) => setTimeout(resolve, STEP_TIME));
      // Checked after the pause, because a cancellation can only come in while the loop waits.
      if (!isDownloading) throw new Error('The database update was cancelled');
      failWhenTold();
      progress.tell({ msg: String(percent) });
    }
    isDownloading = false;
  },
  async cancelDBUpdate() {
    isDownloading = false;
  },
  onCompletion: completions.add,
  onDownloadProgress: progress.add,
};
