/*
 * Checks the step function of the countdown against a table of shown number, seconds since the
 * request and expected next number, with no timer and no rendered hook.
 */
import { countDown } from './countdown';

const REQUEST = 1_000_000;

// With 40 shown and 21 seconds gone 38 remain; the gap of two gives 39 instead.
test.each([
  { name: 'begins at 59', shown: 60, after: 0, next: 59 },
  { name: 'loses one each second', shown: 59, after: 1, next: 58 },
  { name: 'waits for a timer that is early', shown: 58, after: 1, next: 58 },
  { name: 'leaves out no number after a late tick', shown: 40, after: 21, next: 39 },
  { name: 'is right after the phone slept', shown: 40, after: 50, next: 9 },
  { name: 'is over after a long sleep', shown: 40, after: 3600, next: -3541 },
  { name: 'is over a minute after the request', shown: 0, after: 60, next: -1 },
  { name: 'goes on when the clock is set back', shown: 40, after: -7200, next: 39 },
  { name: 'begins at 59 by a clock that was set back', shown: 60, after: -7200, next: 59 },
])('the countdown $name', ({ shown, after, next }) => {
  expect(countDown(shown, REQUEST, REQUEST + after)).toBe(next);
});
