import type { PickedFile } from '../pickedFile';

export interface ChatStart {
  accountName?: string;
  location?: string;
  /** The visitor's fields with their signature, as a JSON text; null for somebody unknown. */
  userFields: string | null;
}

export type ChatEvent =
  'messageAdded' | 'messageRemoved' | 'messageChanged' | 'allMessagesRemoved' | 'sessionEnded';

/** The native support-chat module. It holds one session: that of the latest start. */
export interface SupportChat {
  resume(start: ChatStart, appVersion: string): Promise<void>;
  pause(): Promise<void>;
  destroy(): Promise<void>;
  sendMessage(text: string): Promise<void>;
  sendFile(file: PickedFile): Promise<void>;
  /** Answers `{ messages }`: the newest ones, the oldest of them first. */
  getLastMessages(limit: number): Promise<unknown>;
  getUnreadByVisitorMessageCount(): Promise<unknown>;
  setChatRead(): Promise<void>;
  /**
   * The payload is `{ msg }`. The visitor's own message is told of as soon as it is handed over, with
   * the status "sending" and the id that it keeps. Where the service itself has ended the session, it
   * is `{ reason }`. Answers how to stop listening.
   */
  onEvent(name: ChatEvent, handler: (payload: unknown) => void): () => void;
}

export declare const supportChat: SupportChat;
