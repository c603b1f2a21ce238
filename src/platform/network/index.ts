/** Whether the device has a connection at all; one that cannot be told counts as none. */
export interface Network {
  isConnected(): Promise<boolean>;
  /** Tells of every change. */
  onChange(handler: (isConnected: boolean) => void): () => void;
}

export declare const network: Network;
