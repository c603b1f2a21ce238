import { useEffect, useRef, useState } from 'react';

/** Passes a change on at once, unless the last one is younger than the delay: then it waits for it. */
export function useDebouncedValue<Value>(value: Value, delay = 250) {
  const [passed, setPassed] = useState(value);
  const lastPass = useRef(Number.NEGATIVE_INFINITY);
  useEffect(() => {
    const pass = () => {
      lastPass.current = Date.now();
      setPassed(value);
    };
    if (Date.now() - lastPass.current >= delay) return pass();
    const timer = setTimeout(pass, delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return passed;
}
