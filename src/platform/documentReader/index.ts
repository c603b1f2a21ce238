/** The vendor's camera recognition of identity documents. */
export interface DocumentReaderEvent {
  msg?: string;
}

/** How a scanner looks and what it looks for, in the vendor's names. */
export interface ScannerConfig {
  functionality: {
    videoCaptureMotionControl: boolean;
    showCaptureButton: boolean;
    orientation: 'Portrait';
  };
  customization: {
    showStatusMessages: boolean;
    showResultStatusMessages: boolean;
    status: string;
    customLabelStatus: string;
    statusTextFont: string;
    statusTextSize: number;
    /** Colours as "#rrggbb". */
    statusTextColor: string;
    activityIndicatorColor: string;
    statusPositionMultiplier: number;
    customStatusPositionMultiplier: number;
    cameraFrameOffsetWidth: number;
    cameraFrameCornerRadius: number;
    toolbarSize: number;
    backgroundMaskAlpha: number;
  };
  processParams: {
    scenario: 'FullProcess' | 'RusStamp';
    timeout: number;
    dateFormat: string;
    doublePageSpread: boolean;
  };
}

export interface DocumentReader {
  /** The reader weighs much, and so is only in builds that have its vendor's licence. */
  isInBuild(): boolean;
  /** For the scans that follow. */
  setConfig(config: ScannerConfig): Promise<void>;
  initializeReader(): Promise<void>;
  getDocumentReaderIsReady(): Promise<boolean>;
  showScanner(): Promise<void>;
  stopScanner(): Promise<void>;
  deinitializeReader(): Promise<void>;
  /** Downloads a recognition database; fails also when the download was cancelled. */
  runAutoUpdate(databaseId: string): Promise<void>;
  cancelDBUpdate(): Promise<void>;
  /** A recognition is complete. Of a scanner that is closed, fails or is still at work nobody hears. */
  onCompletion(handler: (results: unknown) => void): () => void;
  /** The download went on: `msg` holds the per cent, perhaps with a fraction. */
  onDownloadProgress(handler: (event: DocumentReaderEvent) => void): () => void;
}

export declare const documentReader: DocumentReader;
