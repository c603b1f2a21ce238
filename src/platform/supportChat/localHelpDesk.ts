import { keyValueStorage } from '../keyValueStorage';
import { network } from '../network';
import { contentOf } from '../pickedFile';
import { newUuid } from '../random/uuid';
import { answer, asItCame, list, number, orElse, text } from '../shapes';
import { listeners } from '../shared/listeners';
import { withTimeLimit } from '../shared/timeLimit';
import type { ChatEvent, SupportChat } from './index';

interface Session {
  account: string;
  id: string;
  /** How many of the conversation's messages have been told of. */
  known: number;
}

const POLLING_PAUSE = 1000;
const LONGEST_WAIT = 30_000;
const NO_SUCH_SESSION = 401;
/** By this the help desk knows somebody who is not signed in, until the session is ended. */
const STRANGER = 'supportChatStranger';

const events = listeners<{ name: ChatEvent; payload: unknown }>();

let session: Session | undefined;
let polling: ReturnType<typeof setTimeout> | undefined;
/** Grows with every start and every end; what began under another number is dropped. */
let turn = 0;

const ask = (address: string, options: RequestInit): Promise<unknown> =>
  withTimeLimit(LONGEST_WAIT, async (signal) => {
    const response = await fetch(address, { ...options, signal });
    if (response.status === NO_SUCH_SESSION) loseSession();
    if (!response.ok) throw new Error(`The help desk answered with status ${response.status}`);
    return response.json();
  });

/** Without the header an iPhone would call the text a form. */
const posted = (body: object): RequestInit => ({
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify(body),
});

async function inSession(path: string, options: RequestInit = {}) {
  if (!session) throw new Error('No chat session runs');
  const headers = { ...options.headers, 'Chat-Session': session.id };
  return ask(session.account + path, { ...options, headers });
}

const tellAdded = (msg: unknown) => events.tell({ name: 'messageAdded', payload: { msg } });

/** Tells of a message that is about to be handed over, and gives the id that it will keep. */
function announce(type: string) {
  const id = newUuid();
  tellAdded({ id, type, status: 'SENDING' });
  return id;
}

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

/** The back end has begun anew, and knows nothing of what was. */
function loseSession() {
  stop();
  session = undefined;
  events.tell({ name: 'sessionEnded', payload: { reason: 'UNKNOWN' } });
}

async function strangerId() {
  const id = (await keyValueStorage.read(STRANGER)) || newUuid();
  await keyValueStorage.write(STRANGER, id);
  return id;
}

const started = answer({ id: orElse(text, ''), known: orElse(number, 0) });

/** A client of the local back end's help desk, which stands where the vendor's would. */
export const localHelpDesk: SupportChat = {
  async resume({ accountName: account, location, userFields }, appVersion) {
    const ownTurn = stop();
    session = undefined;
    if (!account) throw new Error('The start names no account');
    const visitor = userFields ? { userFields } : { stranger: await strangerId() };
    const start = posted({ location, appVersion, ...visitor });
    const opened = started(await ask(`${account}/sessions`, start));
    if (ownTurn !== turn) throw new Error('The start was overtaken');
    session = { account, ...opened };
    polling = setTimeout(poll, POLLING_PAUSE, session, ownTurn);
  },
  async pause() {
    stop();
  },
  async destroy() {
    stop();
    session = undefined;
    await keyValueStorage.write(STRANGER, '');
  },
  async sendMessage(words) {
    await inSession('/messages', posted({ id: announce('VISITOR'), text: words }));
  },
  async sendFile(file) {
    const body = new FormData();
    body.append('id', announce('FILE_FROM_VISITOR'));
    // A phone calls the file itself by its path, and writes no Russian letter there.
    body.append('name', file.name);
    body.append('file', await contentOf(file));
    await inSession('/files', { method: 'POST', body });
  },
  getLastMessages: (limit) => inSession(`/messages?limit=${limit}`),
  getUnreadByVisitorMessageCount: () => inSession('/unread'),
  async setChatRead() {
    await inSession('/read', { method: 'POST' });
  },
  onEvent: (wanted, handler) =>
    events.add(({ name, payload }) => {
      if (name === wanted) handler(payload);
    }),
};
