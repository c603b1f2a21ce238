import { latestOnly } from '@/api/latestOnly';
import { lastSentWebimMessageAction, showErrorMessageAction } from '@/app/store/appSlice';
import { setIsLoadWebimMessageRequiredAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { network } from '@/platform/network';
import { newUuid } from '@/platform/random/uuid';
import { supportChat } from '@/platform/supportChat';
import {
  type ChatFile,
  ERROR_STATUS,
  INIT_MESSAGES_COUNT,
  isBeingSent,
  isFile,
  isOwn,
  PENDING_STATUS,
  SENDING_ERROR_MESSAGE,
  type WebimMessage,
} from '../model/messages';
import { addedMessages, enableWebim, getMessagesFromWebim } from '../shared/chatService';
import { shownList } from './chatEntries';

const MOST_PASSES = 20;
const PAUSE_FOR_TEXT = 600;
const PAUSE_FOR_FILE = 2000;

/** What one chat screen shows and sends. `show` gets the entries, the newest first. */
export function createConversation(isSigned: boolean, show: (entries: WebimMessage[]) => void) {
  const loads = latestOnly();
  let count = INIT_MESSAGES_COUNT;
  let loaded: WebimMessage[] = [];
  /** On their way, failed, or without a status: sent, and not yet among the loaded ones. */
  let local: WebimMessage[] = [];
  /** Of the local entries that the module is about to take, the ways to tell them its own id. */
  const nameless = new Set<(id: string) => void>();
  let nextPass: ReturnType<typeof setTimeout> | undefined;
  let isClosed = false;

  const draw = () => show(shownList(loaded, local));
  const open = () => enableWebim(store.getState().user.userProfile, isSigned);
  // A seller who has never written is not made known to the help desk by a mere look.
  const openToRead = async () =>
    (!isSigned || store.getState().persist.isWebimChatStarted) && open();

  /** The pause after which the module may have what it still lacks; none when it lacks nothing. */
  function pauseBeforeNextPass() {
    if (loaded.some((message) => isFile(message) && !message.url)) return PAUSE_FOR_FILE;
    const awaited = store.getState().app.lastSentWebimMessageId;
    return awaited && !loaded.some(({ id }) => id === awaited) ? PAUSE_FOR_TEXT : undefined;
  }

  async function reload(pass = 0) {
    if (isClosed) return;
    clearTimeout(nextPass);
    const isLatest = loads.begin();
    const done = local.filter(({ status }) => !status);
    try {
      if (!(await openToRead())) return;
      const messages = await getMessagesFromWebim(count);
      if (!isLatest()) return;
      loaded = messages;
    } catch (error) {
      return log.warn('The messages of the chat were not loaded', error);
    }
    // One that seems to have failed may have arrived: its confirmation alone was lost.
    const arrived = loaded.filter(({ status }) => status?.toLowerCase() === 'sent');
    const hasArrived = ({ id }: WebimMessage) => arrived.some((message) => message.id === id);
    local = local.filter((entry) => !done.includes(entry) && !hasArrived(entry));
    draw();
    if (loaded.length > 0) store.dispatch(setIsLoadWebimMessageRequiredAction(true));
    const pause = pass < MOST_PASSES && pauseBeforeNextPass();
    if (pause) nextPass = setTimeout(() => reload(pass + 1), pause);
    else store.dispatch(lastSentWebimMessageAction(undefined));
  }

  async function send(content: Partial<WebimMessage>, hand: () => Promise<void>) {
    const own = { type: 'visitor', time: Date.now(), status: PENDING_STATUS };
    let entry: WebimMessage = { id: newUuid(), ...content, ...own };
    const change = (news: Partial<WebimMessage>) => {
      const changed = { ...entry, ...news };
      local = local.map((one) => (one === entry ? changed : one));
      entry = changed;
      draw();
    };
    // A failed entry is the only copy of what was typed: it gives way to a new try of the same alone.
    const isEarlierTry = ({ status, text, name }: WebimMessage) =>
      status === ERROR_STATUS && text === content.text && name === content.name;
    local = [...local.filter((one) => !isEarlierTry(one)), entry];
    draw();
    let status: string | undefined = ERROR_STATUS;
    const takeId = (id: string) => change({ id });
    try {
      if (await network.isConnected()) {
        nameless.add(takeId);
        await hand();
        status = undefined;
      }
    } catch (error) {
      log.warn('A message was not sent', error);
      if (content.url && !isClosed) store.dispatch(showErrorMessageAction(SENDING_ERROR_MESSAGE));
      store.dispatch(lastSentWebimMessageAction(undefined));
    }
    nameless.delete(takeId);
    change({ status });
    if (status === undefined) await reload();
  }

  return {
    open,
    reload,
    /** Follows the chat until the answer is called. */
    follow() {
      isClosed = false;
      const stopListening = addedMessages.add((message) => {
        const [takeId] = nameless;
        if (!takeId || !isOwn(message) || !isBeingSent(message)) return void reload();
        // Under one id the module's copy and the pending entry are one.
        nameless.delete(takeId);
        takeId(message.id);
      });
      return () => {
        isClosed = true;
        stopListening();
        loads.drop();
        clearTimeout(nextPass);
      };
    },
    /** There is no cursor: a page more is a longer list of the newest. */
    loadOlder() {
      if (loaded.length >= count) count += INIT_MESSAGES_COUNT;
      reload();
    },
    async markRead() {
      if (!(await openToRead())) return;
      await supportChat.setChatRead().catch((error) => log.warn('The chat is still unread', error));
    },
    sendText: (text: string) => send({ text }, () => supportChat.sendMessage(text)),
    sendFile: (file: ChatFile) =>
      send(file, () =>
        supportChat.sendFile({ uri: file.url, name: file.name, type: file.contentType }),
      ),
  };
}
