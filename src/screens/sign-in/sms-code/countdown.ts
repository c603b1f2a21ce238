import { useEffect, useState } from 'react';
import { nowInSeconds } from '@/app/config/time';

/** How many seconds after a code another one may be asked for. */
const WAIT = 60;

/**
 * What follows the shown number of seconds; below zero the wait is over. It is read off the clock, so
 * that it is right also after the phone slept.
 */
export function countDown(shown: number, requestTime: number, now: number) {
  const remaining = requestTime + WAIT - 1 - now;
  // The clock was set back, which must not make the wait longer.
  if (remaining > shown) return shown - 1;
  // After a tick that came late no number is left out.
  return shown - remaining === 2 ? remaining + 1 : remaining;
}

/** The seconds until a new code may be asked for, counted from the later of the two requests. */
export function useCountdown(sentTime: number, lastRequestTime = 0) {
  const requestTime = Math.max(sentTime, lastRequestTime);
  const [seconds, setSeconds] = useState(() => countDown(WAIT, requestTime, nowInSeconds()));
  const [countedRequest, setCountedRequest] = useState(lastRequestTime);
  const isOver = seconds < 0;

  if (lastRequestTime !== countedRequest) {
    setCountedRequest(lastRequestTime);
    setSeconds(WAIT - 1);
  }

  useEffect(() => {
    if (isOver) return;
    let timer: ReturnType<typeof setTimeout>;
    const waitForNextSecond = () => {
      timer = setTimeout(tick, 1000 - (Date.now() % 1000));
    };
    const tick = () => {
      setSeconds((shown) => countDown(shown, requestTime, nowInSeconds()));
      waitForNextSecond();
    };
    waitForNextSecond();
    return () => clearTimeout(timer);
  }, [isOver, requestTime]);

  return seconds;
}
