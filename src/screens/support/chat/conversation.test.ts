/*
 * Drives a conversation and the chat service together through the real store, while spies on
 * `supportChat` play the chat module, `playBackEnd` answers the requests and fake timers move the
 * clock. Most tests go through `openChat`, change what the spies answer or call the handlers
 * registered with `onEvent`, and then compare `shown()`, which gives text and status with the
 * newest first. The session outlives a single conversation, so `beforeEach` has to end it before a
 * test counts any starts.
 */
import { endChatSession } from '@/api/chatSession';
import { logout } from '@/api/signOut';
import { setIsWebimChatStartedAction, setUnreadWebimMessageAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { loadUserDataAction } from '@/app/store/userSlice';
import { supportChat } from '@/platform/supportChat';
import { playBackEnd } from '@/testing/backEnd';
import type { WebimMessage } from '../model/messages';
import { enableWebim, getMessagesFromWebim } from '../shared/chatService';
import { savedFileName } from './chatEntries';
import { createConversation } from './conversation';

const profile = { userId: 7, surname: 'Смирнова', firstName: 'Анна', phoneNumber: '9580000001' };
/**
 * The time of 1 makes these older than whatever a test sends at the current time, which decides
 * where `shownList` puts a failed entry. Fields in `more` win over the defaults.
 */
const said = (id: string, more?: object) => ({ id, type: 'OPERATOR', text: id, time: 1, ...more });

const resume = jest.spyOn(supportChat, 'resume');
const load = jest.spyOn(supportChat, 'getLastMessages');
const sendMessage = jest.spyOn(supportChat, 'sendMessage');
const destroy = jest.spyOn(supportChat, 'destroy');
const onEvent = jest.spyOn(supportChat, 'onEvent');
const unread = jest.spyOn(supportChat, 'getUnreadByVisitorMessageCount');

/**
 * One body serves both requests of a start: the signature is read from `hash`, the account from
 * `accountName`.
 */
const answerSigning = () => ({ body: { resultBody: { hash: 'h', accountName: 'desk' } } });

beforeEach(() => {
  jest.useFakeTimers();
  destroy.mockResolvedValue();
  // A session left by the test before would be reused together with its finished `started`
  // promise, and `resume` would not be called. The mocks are cleared after this, so that calls
  // made while ending do not count.
  endChatSession();
  jest.clearAllMocks();
  resume.mockResolvedValue();
  unread.mockResolvedValue(0);
  // Clearing the mocks forgets their calls but not their answers, so a list or a failure set by an
  // earlier test has to be replaced here.
  load.mockResolvedValue({ messages: [said('first')] });
  playBackEnd(answerSigning);
  store.dispatch(loadUserDataAction(profile));
  // Without this flag a signed conversation is not opened for reading, and `reload` would return
  // before it loads anything.
  store.dispatch(setIsWebimChatStartedAction(true));
});
afterEach(() => jest.useRealTimers());

/**
 * Follows before loading, as a screen would: from then on added messages lead to a reload.
 * `entries` is replaced with each drawing, so `shown` has to be called anew after each step.
 */
async function openChat() {
  let entries: WebimMessage[] = [];
  const conversation = createConversation(true, (shown) => {
    entries = shown;
  });
  const leave = conversation.follow();
  await conversation.reload();
  const shown = () => entries.map(({ text, status }) => [text, status].filter(Boolean).join(': '));
  return { conversation, leave, shown };
}

test('a visitor without outlet and e-mail is signed as such, once for all who ask', async () => {
  const sent = playBackEnd(answerSigning);
  // The second call finds the session of the first and waits for the same `started` promise, so
  // both get true from a single start.
  expect(await Promise.all([enableWebim(profile), enableWebim(profile)])).toEqual([true, true]);
  expect(sent.flatMap(({ body }) => body ?? [])).toEqual([
    { id: '7', display_name: 'Смирнова Анна ', phone: '79580000001', info: '' },
  ]);
});

test('a sign-out that fails ends the chat too, and a start that it overtakes is dropped', async () => {
  let letSign = () => {};
  const signing = new Promise<void>((resolve) => {
    letSign = resolve;
  });
  // Requests for the chat hang until `letSign` is called, while those of the sign-out are answered
  // at once with something unusable.
  playBackEnd(({ path }) => (path.includes('webim') ? signing.then(answerSigning) : 'no answer'));
  store.dispatch(setUnreadWebimMessageAction(3));
  const starting = enableWebim(profile);
  await logout();
  // The signature arrives only now, when the session of this start is no longer the current one,
  // so `start` gives up before it listens or resumes.
  letSign();

  expect(await starting).toBe(false);
  expect(resume).not.toHaveBeenCalled();
  expect(destroy).toHaveBeenCalled();
  expect(store.getState().persist.unreadWebimMessagesCount).toBe(0);
});

test('a chat that the service ends is signed and begun anew after a growing pause', async () => {
  const sent = playBackEnd(answerSigning);
  // Each start registers its handlers anew, so the last one under this name belongs to the running
  // session.
  const end = (reason: string) =>
    onEvent.mock.calls.findLast(([name]) => name === 'sessionEnded')?.[1]({ reason });
  const startsAfter = async (seconds: number) => {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return resume.mock.calls.length;
  };
  const { shown } = await openChat();
  end('UNKNOWN');
  load.mockResolvedValue({ messages: [said('first'), said('meanwhile')] });
  // The first pause is 10 s: nothing after 9, the second start after one more. That start is a
  // quiet one and tells of the newest message, which makes the open conversation reload and show
  // 'meanwhile'.
  expect([await startsAfter(9), await startsAfter(1)]).toEqual([1, 2]);
  expect(shown()).toEqual(['meanwhile', 'first']);

  end('PROVIDED_VISITOR_FIELDS_EXPIRED');
  resume.mockRejectedValueOnce(new Error('no handshake'));
  // The pause has doubled to 20 s, so the third start comes after 19 + 1. It fails in `resume`,
  // which doubles the pause again, and the fourth follows 40 s later.
  expect([await startsAfter(19), await startsAfter(1), await startsAfter(40)]).toEqual([2, 3, 4]);
  expect(sent.filter(({ path }) => path.endsWith('/webim/info'))).toHaveLength(4);

  end('VISITOR_BANNED');
  // A ban drops the session without setting a timer, so even an hour brings no further start.
  expect(await startsAfter(3600)).toBe(4);
  await enableWebim(profile);
  end('UNKNOWN');
  endChatSession();
  // The fifth start is the one asked for by `enableWebim`. The restart planned after 'UNKNOWN' is
  // called off with the session.
  expect(await startsAfter(3600)).toBe(5);
});

test('while no list can be loaded, what failed and what was sent both stay, and neither doubles', async () => {
  const { conversation, shown } = await openChat();
  load.mockRejectedValue(new Error('offline'));
  sendMessage.mockRejectedValueOnce(new Error('refused')).mockResolvedValueOnce();
  const failing = conversation.sendText('lost');
  // The entry is drawn before `sendText` first waits for anything, so it can be checked without
  // awaiting.
  expect(shown()).toEqual(['lost: Идет отправка', 'first']);
  await failing;
  await conversation.sendText('sent');
  expect(shown()).toEqual(['sent', 'lost: Не отправлено', 'first']);

  // The extra millisecond makes the loaded message later than the failed entry, which then goes in
  // before it: 'first' at 1, 'lost' at now, 'sent' at now + 1. With equal times 'lost' would be
  // put at the end and shown as the newest.
  load.mockResolvedValue({ messages: [said('first'), said('sent', { time: Date.now() + 1 })] });
  await conversation.reload();
  expect(shown()).toEqual(['sent', 'lost: Не отправлено', 'first']);
});

test('a new try of the same words takes the place of the failed one, and of no other', async () => {
  const { conversation, shown } = await openChat();
  sendMessage.mockRejectedValue(new Error('refused'));
  for (const words of ['again', 'other', 'again']) await conversation.sendText(words);
  expect(shown()).toEqual(['again: Не отправлено', 'other: Не отправлено', 'first']);
});

test('while a message is on its way, what the operator writes does not double it', async () => {
  const { conversation, shown } = await openChat();
  // `listen` registers 'messageAdded' after 'sessionEnded', so the last call holds its handler.
  const tell = (msg: object) => onEvent.mock.lastCall?.[1]({ msg });
  const copy = said('copy', { type: 'VISITOR', text: 'Да', status: 'SENDING' });
  let arrive = () => {};
  sendMessage.mockImplementation(async () => {
    // This gives the pending entry the id 'copy'. When the list later holds the same id,
    // `shownList` keeps the place of the loaded message but the content of the local one.
    tell({ id: 'copy', type: 'VISITOR', status: 'SENDING' });
    await new Promise<void>((resolve) => {
      arrive = resolve;
    });
  });
  const sending = conversation.sendText('Да');
  // Sending first waits for the network check; advancing by nothing lets the waiting promises run
  // until `sendMessage` has been called.
  await jest.advanceTimersByTimeAsync(0);
  load.mockResolvedValue({ messages: [said('first'), copy, said('answer')] });
  tell(said('answer'));
  await jest.advanceTimersByTimeAsync(0);
  expect(shown()).toEqual(['answer', 'Да: Идет отправка', 'first']);
  arrive();
  load.mockResolvedValue({
    messages: [said('first'), { ...copy, status: 'SENT' }, said('answer')],
  });
  await sending;
  expect(shown()).toEqual(['answer', 'Да: SENT', 'first']);
});

test('a message whose confirmation was lost does not count as unsent once the list holds it', async () => {
  const { conversation, shown } = await openChat();
  sendMessage.mockImplementation(async () => {
    // The id is told before the failure, so the failed entry is already called 'copy' and can be
    // recognised in a later list.
    onEvent.mock.lastCall?.[1]({ msg: { id: 'copy', type: 'VISITOR', status: 'SENDING' } });
    throw new Error('the answer was cut');
  });
  await conversation.sendText('Да');
  expect(shown()).toEqual(['Да: Не отправлено', 'first']);
  const copy = said('copy', { type: 'VISITOR', text: 'Да' });
  load.mockResolvedValue({ messages: [said('first'), { ...copy, status: 'SENDING' }] });
  await conversation.reload();
  // 'SENDING' does not prove arrival, so the failed entry still covers the loaded one. Only 'SENT'
  // removes it.
  expect(shown()).toEqual(['Да: Не отправлено', 'first']);
  load.mockResolvedValue({ messages: [said('first'), { ...copy, status: 'SENT' }] });
  await conversation.reload();
  expect(shown()).toEqual(['Да: SENT', 'first']);
});

test('an older answer does not win', async () => {
  const { conversation, shown } = await openChat();
  // The empty list comes after 500 ms, when the second reload has long begun and `isLatest` is
  // false for the first. If it were taken, nothing would be shown.
  load.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 500, { messages: [] })));
  conversation.reload();
  await jest.advanceTimersByTimeAsync(100);
  await conversation.reload();
  await jest.advanceTimersByTimeAsync(500);
  expect(shown()).toEqual(['first']);
});

test('a file without an address is waited for 20 times, and no longer than the screen lives', async () => {
  const { conversation, leave } = await openChat();
  load.mockClear().mockResolvedValue({ messages: [said('photo', { type: 'FILE_FROM_VISITOR' })] });
  await conversation.reload();
  await jest.advanceTimersByTimeAsync(100_000);
  // One load for the call itself and 20 repeats, 2 s apart, so all of them are over after 40 of
  // the 100 s.
  expect(load).toHaveBeenCalledTimes(21);

  await conversation.reload();
  leave();
  await jest.advanceTimersByTimeAsync(100_000);
  // Only the load of the new call is added, since leaving clears the timer of its first repeat.
  expect(load).toHaveBeenCalledTimes(22);
});

test('a time that no calendar has is no time', async () => {
  // 1e20 lies beyond the range of a Date, and the word and null name no moment, while 0 is a real
  // time and must not be lost as a falsy value. Months count from 0 in `Date.UTC`, so 4 is May.
  const times = [1e20, 'yesterday', null, 0, '2026-05-31T10:00:00Z'];
  load.mockResolvedValue({ messages: times.map((time) => said('one', { time })) });
  const messages = await getMessagesFromWebim(10);
  expect(messages.map(({ time }) => time)).toEqual([
    ...[undefined, undefined, undefined],
    ...[0, Date.UTC(2026, 4, 31, 10)],
  ]);
});

test.each([
  ['../../secrets\\a:b?.pdf', 'a_b_.pdf'],
  ['folder/..', '17'],
  [undefined, '17'],
])('a file called %s is saved as %s', (text, name) => {
  // Only what follows the last slash of either kind is kept, and forbidden characters become
  // underscores: 'a:b?.pdf' gives 'a_b_.pdf'. A remaining '..' is no usable name, so the id takes
  // its place, as it does when there is no text.
  expect(savedFileName({ id: '17', type: 'FILE', text })).toBe(name);
});
