import { memory, type World } from './world';

/** An SMS or a letter that a service has sent. */
export interface SentMessage {
  /** A phone number of 10 digits, or an e-mail address. */
  to: string;
  text: string;
  /** The code that the message carries. */
  code?: string;
}

export const sentMessages = memory(() => [] as SentMessage[]);

/** The console is where a person reads what was sent. */
export function send(world: World, message: SentMessage) {
  sentMessages(world).push(message);
  world.say(`To ${message.to}: ${message.text}`);
}
