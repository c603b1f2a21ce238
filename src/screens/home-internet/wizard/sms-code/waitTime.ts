import { useEffect, useState } from 'react';

const twoDigits = (part: number) => String(part).padStart(2, '0');

export function getWaitTimeText(isLimitReached: boolean, seconds = 0) {
  if (seconds <= 0) return '';
  const whole = Math.round(seconds);
  const time = `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`;
  return isLimitReached
    ? `Исчерпан лимит запросов, повторите через ${time}`
    : `Повторная отправка возможна через ${time}`;
}

/** The seconds left of a wait. They are read off the clock: timers stand still while a phone sleeps. */
export function useWaitTime() {
  const [wait, setWait] = useState({ left: 0, end: 0 });

  useEffect(() => {
    const { left, end } = wait;
    if (left <= 0) return;
    const timer = setTimeout(
      // A clock that was set back must not make the wait longer.
      () => setWait({ end, left: Math.min(left - 1, Math.ceil((end - Date.now()) / 1000)) }),
      Math.min(1000, end - (left - 1) * 1000 - Date.now()),
    );
    return () => clearTimeout(timer);
  }, [wait]);

  return {
    waitingTime: Math.max(wait.left, 0),
    startWait: (seconds: number) =>
      setWait({ left: Math.ceil(seconds), end: Date.now() + seconds * 1000 }),
  };
}
