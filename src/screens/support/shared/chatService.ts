import { useEffect } from 'react';
import { apiCatalogue } from '@/api/apiCatalogue';
import {
  type ChatSession,
  currentChatSession,
  endChatSession,
  replaceChatSession,
} from '@/api/chatSession';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import { getFullUserName } from '@/api/device/text';
import { settings } from '@/app/config/settings';
import { getConfig } from '@/app/store/activeConfig';
import { lastSentWebimMessageAction } from '@/app/store/appSlice';
import { setUnreadWebimMessageAction } from '@/app/store/persistSlice';
import { store, useAppSelector } from '@/app/store/store';
import type { UserProfile } from '@/app/store/userSlice';
import { log } from '@/platform/log';
import { answer, list, number, orElse, text } from '@/platform/shapes';
import { listeners } from '@/platform/shared/listeners';
import { type ChatStart, supportChat } from '@/platform/supportChat';
import {
  INIT_MESSAGES_COUNT,
  isBeingSent,
  isOwn,
  type WebimMessage,
  webimMessage,
} from '../model/messages';

const SHORTEST_PAUSE = 10_000;
const LONGEST_PAUSE = 5 * 60_000;

/** Tells of every message that is added to the running session, the visitor's own too. */
export const addedMessages = listeners<WebimMessage>();

const visitorFieldsOf = (profile: UserProfile) => ({
  id: String(profile.userId),
  display_name: getFullUserName(profile) ?? '',
  phone: `7${profile.phoneNumber ?? ''}`,
  info: [profile.outletCode, profile.outletAddress].filter(Boolean).join(' '),
  ...(profile.email && { email: profile.email }),
});

/** The signature is only carried from the back end to the chat module. */
async function getWebimData(profile: UserProfile, isQuiet: boolean): Promise<ChatStart> {
  const [{ resultBody: signature }, { resultBody: account }] = await Promise.all([
    apiCatalogue.user.getWebimHash(visitorFieldsOf(profile), { isQuiet }),
    apiCatalogue.user.getWebimSettings({ isQuiet }),
  ]);
  return {
    accountName: account?.accountName,
    location: account?.location,
    userFields: JSON.stringify({ fields: signature?.sortedFields, hash: signature?.hash }),
  };
}

const anonymousStart: ChatStart = {
  accountName: settings.supportChatAccount,
  location: 'dolvenik',
  userFields: null,
};

const loaded = answer({ messages: orElse(list(webimMessage), []) });

/** The newest messages, the oldest of them first. */
export const getMessagesFromWebim = async (count: number) =>
  loaded(await supportChat.getLastMessages(count)).messages;

async function refreshUnreadCount(session: ChatSession) {
  try {
    const count = number(await supportChat.getUnreadByVisitorMessageCount());
    const counts = count !== undefined && currentChatSession() === session;
    if (counts) store.dispatch(setUnreadWebimMessageAction(count));
  } catch (error) {
    log.warn('The number of unread messages is not known', error);
  }
}

/**
 * The chat service never takes up a session again that it has ended, be it for a short trouble or
 * because the visitor's signature has run out. Until the next start no answer would reach the badge.
 */
function beginAnewLater({ visitorId, pause = SHORTEST_PAUSE }: ChatSession) {
  const next: ChatSession = { visitorId, pause: Math.min(2 * pause, LONGEST_PAUSE) };
  replaceChatSession(next);
  const timer = setTimeout(() => {
    enableWebim(store.getState().user.userProfile, visitorId !== null, { isQuiet: true });
  }, pause);
  next.stop = () => clearTimeout(timer);
}

const event = answer({ msg: webimMessage, reason: text });

function listen(session: ChatSession) {
  const stopWaitingForEnd = supportChat.onEvent('sessionEnded', (payload) => {
    // A blocked account or a banned visitor would be turned away every time.
    if (/blocked|banned/i.test(event(payload).reason ?? '')) replaceChatSession(undefined);
    else beginAnewLater(session);
  });
  const stopReading = supportChat.onEvent('messageAdded', (payload) => {
    const { msg } = event(payload);
    if (!msg) return;
    if (isBeingSent(msg)) store.dispatch(lastSentWebimMessageAction(msg.id));
    if (!isOwn(msg)) refreshUnreadCount(session);
    addedMessages.tell(msg);
  });
  session.stop = () => {
    stopWaitingForEnd();
    stopReading();
  };
}

async function start(session: ChatSession, profile: UserProfile, isQuiet: boolean) {
  session.stop?.();
  const isWanted = () => currentChatSession() === session;
  try {
    const parameters =
      session.visitorId === null ? anonymousStart : await getWebimData(profile, isQuiet);
    if (!isWanted()) return false;
    listen(session);
    const { appVersion, isRelease } = getConfig();
    await supportChat.resume(parameters, `Dolvenik-${appVersion}-${isRelease ? 'release' : 'dev'}`);
    // A sign-out that came in between found no session to end.
    if (!currentChatSession()) endChatSession();
    const messages = isWanted() ? await getMessagesFromWebim(INIT_MESSAGES_COUNT) : [];
    if (!isWanted()) return false;
    // Nobody is waiting for this start, so an open chat would miss what came in the meantime.
    if (isQuiet) messages.slice(-1).forEach(addedMessages.tell);
    refreshUnreadCount(session);
    return true;
  } catch (error) {
    log.warn('Initializing Webim failed with error:', error);
    if (isWanted()) beginAnewLater(session);
    return false;
  }
}

/**
 * Sees to it that the chat runs for this very visitor, and answers whether it does. Nothing may be
 * loaded or sent without asking here first: the module may still hold somebody else's session, or
 * one that has ended.
 */
export async function enableWebim(profile: UserProfile, isSigned = true, { isQuiet = false } = {}) {
  if (isSigned && !profile.userId) return false;
  const visitorId = isSigned ? String(profile.userId) : null;
  let session = currentChatSession();
  if (session?.visitorId !== visitorId) {
    session = { visitorId };
    replaceChatSession(session);
  }
  session.started ??= start(session, profile, isQuiet);
  return (await session.started) === true && currentChatSession() === session;
}

/** Where a conversation has been held, its answers reach the badge without a visit to the chat. */
export function useChatResumed() {
  const userId = useAppSelector(({ user }) => user.userProfile.userId);
  const repeats = useTimesToRepeat(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the occasions
  useEffect(() => {
    const { persist, user } = store.getState();
    if (persist.isWebimChatStarted && persist.isLoadWebimMessagesRequired) {
      enableWebim(user.userProfile, true, { isQuiet: repeats > 0 });
    }
  }, [userId, repeats]);
}
