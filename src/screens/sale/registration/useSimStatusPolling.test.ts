/*
 * Plays whole courses of polling against a scripted back end and a faked clock. Each case lists
 * the answers in order and the seconds at which the requests must go out. The poller runs without
 * React, and its published values are compared with the same list of answers.
 */
import { remoteConfigService } from '@/platform/remoteConfigService';
import { playBackEnd } from '@/testing/backEnd';
import { SimSellStatus } from '../model/simVocabulary';
import { createStatusPoller } from './useSimStatusPolling';

const { Register, AwaitPayment, PaymentSuccess } = SimSellStatus;
/**
 * Stands for a failed request on both sides: the back end turns it into a 500, and an undefined
 * answer is published as it.
 */
const FAILS = 0;

beforeEach(() => {
  // The clock and Date are faked together, while these three stay real so that promise work can
  // settle between the timers.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

test.each([
  {
    name: 'goes on while a payment is awaited, and ends with it',
    answers: [Register, AwaitPayment, PaymentSuccess],
    seconds: [1, 6, 11],
  },
  {
    name: 'counts from the end of a slow request',
    answers: [Register, PaymentSuccess],
    delay: 7500,
    seconds: [1, 14],
  },
  {
    name: 'waits twice as long after each failure, until an answer comes',
    answers: [FAILS, FAILS, Register, PaymentSuccess],
    seconds: [1, 11, 31, 36],
  },
  {
    name: 'does not sit out its pause when the connection is back',
    answers: [FAILS, FAILS, PaymentSuccess],
    backAt: 14_500,
    seconds: [1, 11, 15],
  },
  {
    name: 'keeps the remote pace, and gives up at the remote limit',
    remote: { checkSimCardStatusFrequencyOfRunning: '2 s', checkSimCardStatusErrorLimit: '2' },
    answers: [Register, FAILS, FAILS],
    seconds: [1, 3, 7],
  },
])('the poller $name', async ({ answers, seconds, delay = 0, backAt, remote = {} }) => {
  const values: Record<string, string | undefined> = remote;
  jest.spyOn(remoteConfigService, 'text').mockImplementation((key) => values[key] ?? '');
  const start = Date.now();
  const asked: number[] = [];
  playBackEnd(async () => {
    // Read before the push, so the count of earlier requests is the index of this one.
    const statusId = answers[asked.length];
    asked.push((Date.now() - start) / 1000);
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    return statusId ? { body: { simCards: [{ simCardId: 1, statusId }] } } : { status: 500 };
  });
  const published: number[] = [];
  const poller = createStatusPoller((answer) =>
    published.push(answer?.simCards[0]?.statusId ?? FAILS),
  );

  poller.startPolling([1]);
  // A second start must replace the first ticker; a ticker left behind would show in the timer
  // count below.
  poller.startPolling([1]);
  if (backAt) setTimeout(poller.endPause, backAt);
  // Runs far past the last expected second, so that a surplus request would lengthen the list.
  await jest.advanceTimersByTimeAsync(120_000);
  expect(asked).toEqual(seconds);
  expect(published).toEqual(answers);
  poller.stopPolling();
  expect(jest.getTimerCount()).toBe(0);
});
