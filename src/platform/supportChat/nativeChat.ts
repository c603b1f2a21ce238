import { requireOptionalNativeModule } from 'expo';
import { files } from '../files';
import { keyValueStorage } from '../keyValueStorage';
import { log } from '../log';
import { answer, json, list, needed, number, orElse, record, text } from '../shapes';
import { newSession, type Session } from './chatSession';
import type { SupportChat } from './index';

type Answer = Promise<unknown>;

/** The vendor's SDKs with all their ways, from `modules/by-settings/support-chat`. */
interface ChatModule {
  resume(account: string, location: string, userFields: string | null, version: string): Answer;
  pause(): Answer;
  end(): Answer;
  /** Ends the session too. Without fields it forgets whoever was not signed in. */
  forget(userFields: string | null): Answer;
  getLastMessages(limit: number): Answer;
  /** Those before the ones that this and the last call of the above have given. */
  getNextMessages(limit: number): Answer;
  getUnreadByVisitorMessageCount(): Answer;
  setChatRead(): Answer;
  /** This and the next answer when the service has the message. */
  sendMessage(words: string): Answer;
  sendFile(uri: string, name: string, type: string): Answer;
  addListener(event: string, handler: (payload: unknown) => void): { remove(): void };
}

const LONGEST_START = 30_000;
const LONGEST_CALL = 15_000;
/** The older ones come from the service, the newest are at hand. */
const LONGEST_WAIT_FOR_OLDER = 5000;
/** The SDKs repeat by themselves what a poor connection has broken off. */
const LONGEST_SEND = 2 * 60_000;
const LONGEST_UPLOAD = 15 * 60_000;

let current: (Session & { started: Answer }) | undefined;
/** Under this stands the seller whom the SDKs know: a sign-out may come before the chat runs again. */
const LAST_SELLER = 'supportChatSeller';
/** A start waits for it, as the clearing ends whatever session runs. */
let cleared: Promise<void> = Promise.resolve();
/** How many messages are on their way. */
let underway = 0;

let found: ChatModule | undefined;

function chat() {
  if (found) return found;
  const module = requireOptionalNativeModule<ChatModule>('DolvenikSupportChat');
  if (!module) throw new Error('This build lacks the native module DolvenikSupportChat');
  module.addListener('sessionEnded', (payload) => {
    current?.end(`The chat service has ended the session: ${event(payload).reason}`);
  });
  found = module;
  return module;
}

const visitor = json(record({ fields: needed(record({ id: needed(text) })) }));

function begin(start: Parameters<ChatModule['resume']>) {
  current?.end('Another chat session has begun');
  const session = newSession();
  const started = session.answerOf(async () => {
    await cleared;
    const id = visitor(start[2])?.fields.id;
    if (id !== undefined) await keyValueStorage.write(LAST_SELLER, id);
    session.mustRun();
    return chat().resume(...start);
  }, LONGEST_START);
  const own = { ...session, started };
  current = own;
  started.catch(() => {
    own.end('The chat session has not begun');
    // The SDK would go on trying.
    if (current === own) found?.end().catch((error) => log.warn('The chat goes on', error));
  });
  return started;
}

async function inSession<Value>(step: (session: Session) => Promise<Value>) {
  const own = current;
  if (!own) throw new Error('No chat session runs');
  await own.started;
  return step(own);
}

const call = (ask: () => Answer) => inSession(({ answerOf }) => answerOf(ask, LONGEST_CALL));

async function send(ask: () => Answer, longestWait: number) {
  underway += 1;
  try {
    await inSession(({ answerOf }) => answerOf(ask, longestWait));
  } finally {
    underway -= 1;
  }
}

const message = record({
  id: needed(text),
  // What iOS calls an operator's question would read as a service line, which "info" marks.
  type: (outside) => text(outside)?.replace('contactInformation', 'contact'),
  status: orElse(text, ''),
  time: orElse(number, 0),
});

const page = orElse(list(message), []);
const event = answer({ msg: message, reason: text });

/** The app itself shows what is on its way and what was refused. */
const isShown = ({ status }: { status: string }) =>
  !/failed/i.test(status) && !(underway > 0 && /sending/i.test(status));

/**
 * The SDKs give what they have at hand, often less than was asked for, now and then a message twice
 * or out of its place.
 */
async function newestMessages({ answerOf, mustRun }: Session, limit: number) {
  const known = new Map<string, ReturnType<typeof page>[number]>();
  const shown = () => [...known.values()].filter(isShown);
  const take = (came: unknown) => {
    const before = known.size;
    for (const one of page(came)) if (!known.has(one.id)) known.set(one.id, one);
    return known.size > before;
  };
  let hasMore = take(await answerOf(() => chat().getLastMessages(limit), LONGEST_CALL));
  while (hasMore && shown().length < limit) {
    const missing = limit - shown().length;
    const older = answerOf(() => chat().getNextMessages(missing), LONGEST_WAIT_FOR_OLDER);
    // Without them the newest are still worth showing.
    hasMore = take(await older.catch(() => []));
  }
  mustRun();
  return {
    messages: shown()
      .sort((one, other) => one.time - other.time)
      .slice(-limit),
  };
}

async function clear() {
  const id = await keyValueStorage.read(LAST_SELLER);
  // A stranger's conversation is left from before the sign-in.
  await chat().forget(null);
  if (!id) return;
  await chat().forget(JSON.stringify({ id }));
  await keyValueStorage.write(LAST_SELLER, '');
}

export const nativeChat: SupportChat = {
  async resume({ accountName, location, userFields }, appVersion) {
    if (!accountName || !location) throw new Error('The start names no account');
    await begin([accountName, location, userFields, appVersion]);
  },
  async pause() {
    await chat().pause();
  },
  async destroy() {
    current?.end('The chat session was ended');
    current = undefined;
    const clearing = cleared.then(clear);
    cleared = clearing.catch(() => undefined);
    await clearing;
  },
  sendMessage: (words) => send(() => chat().sendMessage(words), LONGEST_SEND),
  async sendFile({ uri, name, type }) {
    // The vendor takes no other signs in a name. iOS writes some letters as two.
    const plainName = name.normalize().replace(/[^()_.а-яёa-z0-9+ -]/gi, '_');
    await send(() => chat().sendFile(uri, plainName, type), LONGEST_UPLOAD);
    // The pickers hand over copies of their own.
    await files.remove(uri).catch((error) => log.warn('A sent file was not removed', error));
  },
  getLastMessages: (limit) =>
    inSession((session) => session.loadInTurn(() => newestMessages(session, limit))),
  getUnreadByVisitorMessageCount: () => call(() => chat().getUnreadByVisitorMessageCount()),
  async setChatRead() {
    await call(() => chat().setChatRead());
  },
  onEvent(name, handler) {
    const subscription = chat().addListener(name, (payload) => handler(event(payload)));
    return () => subscription.remove();
  },
};
