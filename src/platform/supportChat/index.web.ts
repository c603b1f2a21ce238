import { keyValueStorage } from '../keyValueStorage';
import { network } from '../network';
import { contentOf } from '../pickedFile';
import { newUuid } from '../random/uuid';
import { answer, asItCame, list, number, orElse, text } from '../shapes';
import { listeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';
import type { ChatEvent, ChatStart, SupportChat } from './index';

declare module '../shared/standIn' {
  interface PhoneControls {
    supportChat: { starts: (ChatStart & { appVersion: string })[]; timesDestroyed: number };
  }
}

/** A client of the local back end's help desk, which stands where the vendor's would. */
interface Session {
  account: string;
  id: string;
  /** How many of the conversation's messages have been told of. */
  known: number;
}

const POLLING_PAUSE = 1000;
const LONGEST_WAIT = 30_000;
/** By this the help desk knows somebody who is not signed in, until the session is ended. */
const STRANGER = 'supportChatStranger';

const controls = standIn('supportChat', { starts: [], timesDestroyed: 0 });
const events = listeners<{ name: ChatEvent; payload: unknown }>();

let session: Session | undefined;
let polling: ReturnType<typeof setTimeout> | undefined;
/** Grows with every start and every end; what began under another number is dropped. */
let turn = 0;

async function ask(address: string, options?: RequestInit): Promise<unknown> {
  const response = await fetch(address, { ...options, signal: AbortSignal.timeout(LONGEST_WAIT) });
  if (!response.ok) throw new Error(`The help desk answered with status ${response.status}`);
  return response.json();
}

async function inSession(path: string, body?: BodyInit) {
  if (!session) throw new Error('No chat session runs');
  const method = body === undefined ? 'GET' : 'POST';
  return ask(session.account + path, { method, body, headers: { 'Chat-Session': session.id } });
}

const tellAdded = (msg: unknown) => events.tell({ name: 'messageAdded', payload: { msg } });

const added = answer({ messages: orElse(list(asItCame), []) });

async function poll(own: Session, ownTurn: number) {
  // A question that fails is asked again after the pause.
  const came =
    (await network.isConnected()) &&
    (await inSession(`/news?known=${own.known}`).catch(() => ({})));
  if (ownTurn !== turn) return;
  const { messages } = added(came);
  own.known += messages.length;
  messages.forEach(tellAdded);
  polling = setTimeout(poll, POLLING_PAUSE, own, ownTurn);
}

function stop() {
  clearTimeout(polling);
  turn += 1;
  return turn;
}

async function strangerId() {
  const id = (await keyValueStorage.read(STRANGER)) || newUuid();
  await keyValueStorage.write(STRANGER, id);
  return id;
}

const started = answer({ id: orElse(text, ''), known: orElse(number, 0) });

export const supportChat: SupportChat = {
  async resume(start, appVersion) {
    controls.starts.push({ ...start, appVersion });
    const ownTurn = stop();
    session = undefined;
    const { accountName: account, location, userFields } = start;
    if (!account) throw new Error('The start names no account');
    const visitor = userFields ? { userFields } : { stranger: await strangerId() };
    const body = JSON.stringify({ location, appVersion, ...visitor });
    const opened = started(await ask(`${account}/sessions`, { method: 'POST', body }));
    if (ownTurn !== turn) throw new Error('The start was overtaken');
    session = { account, ...opened };
    polling = setTimeout(poll, POLLING_PAUSE, session, ownTurn);
  },
  async pause() {
    stop();
  },
  async destroy() {
    controls.timesDestroyed += 1;
    stop();
    session = undefined;
    await keyValueStorage.write(STRANGER, '');
  },
  async sendMessage(words) {
    const id = newUuid();
    tellAdded({ id, type: 'VISITOR', status: 'SENDING' });
    await inSession('/messages', JSON.stringify({ id, text: words }));
  },
  async sendFile(file) {
    const form = new FormData();
    form.append('file', await contentOf(file));
    await inSession('/files', form);
  },
  getLastMessages: (limit) => inSession(`/messages?limit=${limit}`),
  getUnreadByVisitorMessageCount: () => inSession('/unread'),
  async setChatRead() {
    await inSession('/read', '');
  },
  onEvent: (wanted, handler) =>
    events.add(({ name, payload }) => {
      if (name === wanted) handler(payload);
    }),
};
