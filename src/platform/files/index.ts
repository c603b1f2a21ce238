/** Files in the app's documents folder. */
export interface Files {
  /** Downloads to the documents folder under a plain file name; answers where the file lies. */
  download(address: string, headers: Record<string, string>, fileName: string): Promise<string>;
  /** Puts a copy among the phone's public downloads, where there are such: on Android. */
  copyToDownloads(uri: string): Promise<void>;
  /** Opens a file in the system's viewer; fails when no app can show it. */
  open(uri: string, mimeType: string): Promise<void>;
  /** Removes one downloaded file. */
  remove(uri: string): Promise<void>;
  /** Removes what was downloaded, the app's copies of what was picked, and the cached pictures. */
  removeAll(): Promise<void>;
}

export declare const files: Files;
