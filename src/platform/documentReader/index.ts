/**
 * The vendor's camera recognition of identity documents. Operations and events are the native
 * module's own; what an event says is JSON or a number, as text.
 */
export interface DocumentReaderEvent {
  msg?: string;
}

export interface DocumentReader {
  /** For the scans that follow. */
  setConfig(config: Record<string, unknown>): Promise<void>;
  initializeReader(): Promise<void>;
  getDocumentReaderIsReady(): Promise<boolean>;
  showScanner(): Promise<void>;
  stopScanner(): Promise<void>;
  deinitializeReader(): Promise<void>;
  /** Downloads a recognition database; fails also when the download was cancelled. */
  runAutoUpdate(databaseId: string): Promise<void>;
  cancelDBUpdate(): Promise<void>;
  /** A recognition ended: `msg` holds the JSON of its `action`, `results` and `error`. */
  onCompletion(handler: (event: DocumentReaderEvent) => void): () => void;
  /** The download went on: `msg` holds the per cent, perhaps with a fraction. */
  onDownloadProgress(handler: (event: DocumentReaderEvent) => void): () => void;
}

export declare const documentReader: DocumentReader;
