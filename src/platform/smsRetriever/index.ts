/**
 * Android's SMS retriever: hands the app an SMS that is addressed to it, without the permission to
 * read any other. Operations and events are the native module's own.
 */
export interface SmsRetriever {
  /** Waits some minutes for one SMS; answers whether it does. */
  start(): Promise<boolean>;
  /** Also called when the time is up, then without a message. */
  onMessage(handler: (event: { message?: string }) => void): () => void;
}

export declare const smsRetriever: SmsRetriever;
