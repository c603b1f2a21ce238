/*
 * Keeps the chat conversations of each world and signs sellers' fields. Callers get the live
 * conversation from conversationOf and hand it to write, which appends to it, so sessions that
 * hold the same conversation see each other's messages.
 */
import { createHmac, randomBytes, randomUUID } from 'node:crypto';
import type { ToTry } from '../core/toTry';
import { memory, now, type World } from '../core/world';

interface Message {
  id: string;
  type: 'VISITOR' | 'FILE_FROM_VISITOR' | 'OPERATOR' | 'INFO';
  status: 'SENT';
  text: string;
  name?: string;
  url?: string;
  contentType?: string;
  /** Milliseconds. */
  time: number;
}

export interface Conversation {
  /** The oldest first. */
  messages: Message[];
  /**
   * Grows with each operator message and is set back to 0 by the help desk's read call.
   */
  unread: number;
}

/** By a seller's id, or by the one that a stranger's browser has made up. */
const conversations = memory(() => new Map<string, Conversation>());

export function conversationOf(world: World, visitorId: string) {
  const conversation = conversations(world).get(visitorId) ?? { messages: [], unread: 0 };
  // Stored at once, so a second request for the same visitor gets this same object.
  conversations(world).set(visitorId, conversation);
  return conversation;
}

type Written = Pick<Message, 'type' | 'text'> & Partial<Message>;

export function write(world: World, conversation: Conversation, message: Written) {
  // The message is spread last, so an id that the visitor sends replaces the random one.
  conversation.messages.push({ id: randomUUID(), status: 'SENT', time: now(world), ...message });
  if (message.type === 'OPERATOR') conversation.unread += 1;
}

export const writeAsOperator = (world: World, conversation: Conversation, text: string) =>
  write(world, conversation, { type: 'OPERATOR', name: 'Локальный оператор', text });

/** Known to the seller back end, which signs, and to the help desk, which checks. */
const secret = memory(() => randomBytes(32));

/**
 * The order of keys counts: { a: 1, b: 2 } and { b: 2, a: 1 } get different signatures.
 */
export const signatureOf = (world: World, fields: object) =>
  createHmac('sha256', secret(world)).update(JSON.stringify(fields)).digest('hex');

export const chatToTry: ToTry = {
  title: 'Support chat',
  how: 'The tab "Поддержка", or "Чат поддержки" before the sign-in. No person reads along.',
  things: [['any text or file', 'the local operator says what it has received']],
};
