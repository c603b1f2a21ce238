import { lastSentWebimMessageAction } from '@/app/store/appSlice';
import { setUnreadWebimMessageAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { supportChat } from '@/platform/supportChat';

export interface ChatSession {
  /** The seller's id; null for somebody who is not signed in. */
  visitorId: string | null;
  /** Milliseconds after which the chat begins anew, should this session end by itself. */
  pause?: number;
  /** Whether the start has succeeded; none while the session waits for it. */
  started?: Promise<boolean>;
  /** Ends what the session listens to, or its wait. */
  stop?: () => void;
}

/**
 * Whose session the chat module runs, or is about to. The persisted flags cannot tell that: they
 * outlive a restart and a sign-out.
 */
let current: ChatSession | undefined;

export const currentChatSession = () => current;

/** Nothing that was begun for the session before counts any more. */
export function replaceChatSession(next: ChatSession | undefined) {
  current?.stop?.();
  current = next;
  store.dispatch(lastSentWebimMessageAction(undefined));
}

export function endChatSession() {
  replaceChatSession(undefined);
  store.dispatch(setUnreadWebimMessageAction(0));
  supportChat.destroy().catch((error) => log.warn('The chat session was not ended', error));
}
