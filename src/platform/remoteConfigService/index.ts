/** Values that are switched from outside without a new release. */
export interface RemoteConfigService {
  setMinimumFetchInterval(milliseconds: number): Promise<void>;
  setDefaults(defaults: Record<string, string>): Promise<void>;
  /** Answers whether something new was activated. */
  fetchAndActivate(): Promise<boolean>;
  /** The active value; the empty text for a key without any. */
  text(key: string): string;
}

export declare const remoteConfigService: RemoteConfigService;
