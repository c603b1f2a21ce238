/**
 * Android's SMS retriever: hands the app an SMS that is addressed to it, by the hash of its signature
 * in the last line, without the permission to read any other.
 */
export interface SmsRetriever {
  /** Waits some minutes for one SMS; answers whether it does. */
  start(): Promise<boolean>;
  /** Also called when the time is up, then without a message. */
  onMessage(handler: (event: { message?: string }) => void): () => void;
}

export declare const smsRetriever: SmsRetriever;
