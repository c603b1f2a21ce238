/*
 * Drives nativeChat against one in-memory module that expo hands over in place of the native one.
 * The module records its calls, serves messages in pages, and leaves unanswered whatever is named
 * in `silent`, so that a test can advance the fake clock to a time limit. nativeChat keeps its
 * session, its clearing and its count of sends between tests; that is why tests call `begin`
 * first, which ends whatever session the last one left.
 */
import { files } from '../files';
import { nativeChat } from './nativeChat';

type Message = { id: string; type?: string; status?: string; time?: number };

/** Answers as the vendor's SDKs do: one load at a time, and nothing more once the session has ended. */
const mockModule = {
  /** The newest last. What is at hand is given first, the rest follows page by page. */
  messages: [] as Message[],
  atHand: 4,
  given: 0,
  isLoading: false,
  calls: [] as unknown[][],
  handlers: new Map<string, (payload: unknown) => void>(),
  silent: [] as string[],
  // The call is recorded even if it is silent, so a test can tell a call without an answer from
  // one that was never made.
  answers(name: string, args: unknown[], value?: unknown): Promise<unknown> {
    this.calls.push([name, ...args]);
    return this.silent.includes(name) ? new Promise(() => {}) : Promise.resolve(value);
  },
  async load(name: string, count: number) {
    if (this.isLoading) throw new Error('Messages is loading now');
    this.isLoading = true;
    // With 25 messages and 4 at hand, the first load has end 25 and gives 21 to 24. A next load of
    // 6 has end 21 and gives 15 to 20, with 21 once more as the overlap.
    const end = this.messages.length - this.given;
    const page = this.messages.slice(Math.max(end - count, 0), end);
    this.given += page.length;
    // A silent load never gets past this, so `isLoading` stays true until a test resets it.
    await this.answers(name, [count]);
    this.isLoading = false;
    // A page overlaps the one before, and its order is not to be relied on.
    return [...page, ...this.messages.slice(end, end + 1)].reverse();
  },
  resume: (...start: unknown[]) => mockModule.answers('resume', start),
  end: () => mockModule.answers('end', []),
  forget: (userFields: unknown) => mockModule.answers('forget', [userFields]),
  getLastMessages(limit: number) {
    // Paging starts again from the newest, so loads that ran into each other would spoil each
    // other's count.
    this.given = 0;
    return this.load('getLastMessages', Math.min(limit, this.atHand));
  },
  getNextMessages: (limit: number) => mockModule.load('getNextMessages', limit),
  sendMessage: (words: string) => mockModule.answers('sendMessage', [words]),
  sendFile: (...file: unknown[]) => mockModule.answers('sendFile', file),
  getUnreadByVisitorMessageCount: () => mockModule.answers('unread', [], 3),
  addListener(event: string, handler: (payload: unknown) => void) {
    // nativeChat adds its own `sessionEnded` handler just once, when it first looks the module up,
    // so the handlers must outlive a single test.
    this.handlers.set(event, handler);
    return { remove: () => this.handlers.delete(event) };
  },
};

// Jest lifts this above the imports, where `mockModule` has no value yet. The inner function reads
// it only when the chat first asks for the module.
jest.mock('expo', () => ({ requireOptionalNativeModule: () => mockModule }));

const userFields = JSON.stringify({ fields: { id: '7', phone: '79000000000' }, hash: 'abc' });
const start = { accountName: 'https://chat.example', location: 'sellers', userFields };
const begin = () => nativeChat.resume(start, 'Dolvenik-1.0.0-dev');
const callsOf = (name: string) => mockModule.calls.filter(([called]) => called === name);
const messages = (count: number): Message[] =>
  Array.from({ length: count }, (_, index) => ({ id: `${index}`, time: index, status: 'SENT' }));
const idsOf = (loaded: unknown) => (loaded as { messages: Message[] }).messages.map(({ id }) => id);

beforeEach(() => {
  jest.useFakeTimers();
  // `messages` and `given` stay as they were: a test that loads sets its own list, and
  // `getLastMessages` resets the count.
  Object.assign(mockModule, { calls: [], silent: [], isLoading: false, atHand: 4 });
});

test('every load gives the newest in their order, also when several are asked for at once', async () => {
  mockModule.messages = messages(25);
  await begin();
  // The three loads must queue, or the module would throw. The one for 40 gets 4, then 21, then
  // only the overlap; as that brings nothing new, it stops at 25.
  const loads = await Promise.all([10, 20, 40].map((count) => nativeChat.getLastMessages(count)));
  const ids = messages(25).map(({ id }) => id);
  expect(loads.map(idsOf)).toEqual([ids.slice(-10), ids.slice(-20), ids]);
});

test('without a connection the messages at hand are enough, and the next load is not barred', async () => {
  mockModule.messages = messages(25);
  await begin();
  mockModule.silent = ['getNextMessages'];
  const load = nativeChat.getLastMessages(10);
  // As long as nativeChat waits for older messages. After that it settles for the 4 at hand.
  await jest.advanceTimersByTimeAsync(5000);
  expect(idsOf(await load)).toEqual(['21', '22', '23', '24']);
  // The module's unanswered load has to be released by hand; that nativeChat's own queue has moved
  // on is what the next line checks.
  Object.assign(mockModule, { silent: [], isLoading: false });
  expect(idsOf(await nativeChat.getLastMessages(10))).toHaveLength(10);
});

test('a session that the service ends refuses what was asked of it, and the next start sends again', async () => {
  await begin();
  mockModule.silent = ['sendMessage', 'getLastMessages'];
  const asked = [nativeChat.sendMessage('Hello'), nativeChat.getLastMessages(10)];
  // Gathered before the session ends, so that neither rejection is left without a handler.
  const outcomes = Promise.allSettled(asked);
  // Moves no time, but lets the pending promises run until both calls have reached the module.
  await jest.advanceTimersByTimeAsync(0);
  mockModule.handlers.get('sessionEnded')?.({ reason: 'UNKNOWN' });
  expect(await outcomes).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);

  mockModule.silent = [];
  // The ended session is still the current one, so its reason comes back and the module is not
  // called, as the list of calls below shows.
  await expect(nativeChat.sendMessage('Hello')).rejects.toThrow('UNKNOWN');
  await begin();
  await nativeChat.sendMessage('Hello again');
  expect(callsOf('sendMessage')).toEqual([
    ['sendMessage', 'Hello'],
    ['sendMessage', 'Hello again'],
  ]);
});

test('a start that is overtaken or gets no answer fails, and the second is given up', async () => {
  mockModule.silent = ['resume'];
  // Both expectations are attached before anything is awaited, as the second `begin` ends the
  // first session at once.
  const overtaken = expect(begin()).rejects.toThrow('Another chat session');
  const unanswered = expect(begin()).rejects.toThrow('silent');
  await overtaken;
  // An end sent for the overtaken start would hit the session that took its place.
  expect(callsOf('end')).toHaveLength(0);
  // The longest wait for a start. The second is still the current one when it fails, so the module
  // is told to end.
  await jest.advanceTimersByTimeAsync(30_000);
  await unanswered;
  expect(callsOf('end')).toHaveLength(1);
});

test('after the end nothing is left of the seller, nor of who wrote before the sign-in', async () => {
  await begin();
  mockModule.silent = ['sendMessage'];
  const sent = expect(nativeChat.sendMessage('Hello')).rejects.toThrow('ended');
  await jest.advanceTimersByTimeAsync(0);
  await nativeChat.destroy();
  await sent;
  // The stranger goes first, then the seller by the id that `begin` had stored. The phone and the
  // hash are not stored, so they are missing here.
  expect(callsOf('forget')).toEqual([
    ['forget', null],
    ['forget', '{"id":"7"}'],
  ]);
  await expect(nativeChat.getUnreadByVisitorMessageCount()).rejects.toThrow('No chat session');
});

test('a sign-out right after a restart clears the last seller, and the next start waits for it', async () => {
  await begin();
  // A fresh copy of nativeChat knows of no session, as after a restart, and can learn the seller's
  // id only from storage.
  jest.isolateModules(() => {
    const { nativeChat: restarted }: typeof import('./nativeChat') = require('./nativeChat');
    restarted.destroy();
    // Neither call is awaited: the start itself has to wait until the clearing is through.
    restarted.resume({ ...start, userFields: null }, 'Dolvenik-1.0.0-dev');
  });
  await jest.advanceTimersByTimeAsync(0);
  // The first call is left out, being the `resume` of `begin`.
  expect(mockModule.calls.slice(1).map(([name, first]) => [name, first])).toEqual([
    ['forget', null],
    ['forget', '{"id":"7"}'],
    ['resume', start.accountName],
  ]);
});

test('a message on its way is left to the app, one that was refused never shows as sent', async () => {
  mockModule.messages = [
    { id: 'question', type: 'contactInformationRequest', status: 'sent', time: 1 },
    { id: 'refused', type: 'VISITOR', status: 'FAILED', time: 2 },
    { id: 'sending', type: 'VISITOR', status: 'SENDING', time: 3 },
  ];
  await begin();
  // The unanswered send keeps the count of messages underway at 1, which hides the stored message
  // in SENDING.
  mockModule.silent = ['sendMessage'];
  const sent = nativeChat.sendMessage('Hello').catch(() => undefined);
  // An operator's question must not read as a service line, which has "info" in its type.
  const question = { id: 'question', type: 'contactRequest', status: 'sent', time: 1 };
  expect(await nativeChat.getLastMessages(10)).toEqual({ messages: [question] });
  // The longest wait for a send. Once it fails the count is back at 0 and the message in SENDING
  // shows, while the FAILED one stays hidden.
  await jest.advanceTimersByTimeAsync(120_000);
  await sent;
  expect(idsOf(await nativeChat.getLastMessages(10))).toEqual(['question', 'sending']);
});

test('a file goes under a name that the vendor takes, and its copy is removed once it is sent', async () => {
  // It must give a promise, as nativeChat attaches a `catch` to the result.
  const remove = jest.spyOn(files, 'remove').mockResolvedValue(undefined);
  await begin();
  const file = { uri: 'file:///cache/1.pdf', name: 'Договор №5, й.pdf', type: 'application/pdf' };
  await nativeChat.sendFile(file);
  // The № and the comma each become `_`, while spaces and Russian letters stay. Normalising comes
  // first, as a й written as two signs would otherwise gain a `_`.
  expect(callsOf('sendFile')).toEqual([['sendFile', file.uri, 'Договор _5_ й.pdf', file.type]]);
  expect(remove).toHaveBeenCalledWith(file.uri);

  remove.mockClear();
  jest.spyOn(mockModule, 'sendFile').mockRejectedValueOnce(new Error('FILE_SIZE_EXCEEDED'));
  await expect(nativeChat.sendFile(file)).rejects.toThrow('FILE_SIZE_EXCEEDED');
  // A refused file keeps its copy, as the removal comes only after a successful send.
  expect(remove).not.toHaveBeenCalled();
});
