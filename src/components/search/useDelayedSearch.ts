import { useEffect, useEffectEvent, useState } from 'react';

/** Shorter texts are typed on the way to a search: nothing waits for them, and none is counted. */
export const isRealSearch = (text: string) => text.length >= 3;

interface DelayedSearchOptions {
  /** For how many milliseconds a text must stand still. */
  delay: number;
  /** An emptied field ends the search without a pause. */
  emptiesAtOnce?: boolean;
  /** A text of three characters or more has come into force. */
  onSearch?: (text: string) => void;
}

/** The text of a search field, and the same once the typing has paused. */
export function useDelayedSearch({ delay, emptiesAtOnce = false, onSearch }: DelayedSearchOptions) {
  const [state, setState] = useState({
    typed: '',
    delayed: '',
    /** A real search has been typed since the last pause: loading rows stand in place of the list. */
    isWaiting: false,
    /** The first pause, which begins with the screen, has ended. */
    hasPaused: false,
  });
  const { typed } = state;

  const pause = useEffectEvent(() => {
    setState((last) => ({ ...last, delayed: typed, isWaiting: false, hasPaused: true }));
    if (isRealSearch(typed)) onSearch?.(typed);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new text begins a new pause
  useEffect(() => {
    const timer = setTimeout(() => pause(), delay);
    return () => clearTimeout(timer);
  }, [typed, delay]);

  const clear = () => setState((last) => ({ ...last, typed: '', delayed: '', isWaiting: false }));
  const setTyped = (text: string) => {
    if (text === '' && emptiesAtOnce) return clear();
    setState((last) =>
      last.typed === text
        ? last
        : { ...last, typed: text, isWaiting: last.isWaiting || isRealSearch(text) },
    );
  };

  return { ...state, setTyped, clear };
}
