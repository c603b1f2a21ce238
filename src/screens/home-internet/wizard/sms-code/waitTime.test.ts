/*
 * Checks that a running wait follows the clock forward but is not lengthened when the clock goes
 * back.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getWaitTimeText, useWaitTime } from './waitTime';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// After 30 seconds of sleep and one more, 75 becomes 44. An hour back would give 3674, so the
// plain step to 74 wins.
test.each([
  { clock: 'runs on', jump: 0, shown: '01:14' },
  { clock: 'ran on while the phone slept', jump: 30, shown: '00:44' },
  { clock: 'was set back', jump: -3600, shown: '01:14' },
])('a second into a wait, when the clock $clock', ({ jump, shown }) => {
  const { result } = renderHook(useWaitTime);
  act(() => result.current.startWait(75));
  jest.setSystemTime(Date.now() + jump * 1000);
  act(() => jest.advanceTimersByTime(1000));
  expect(getWaitTimeText(true, result.current.waitingTime)).toBe(
    `Исчерпан лимит запросов, повторите через ${shown}`,
  );
});
