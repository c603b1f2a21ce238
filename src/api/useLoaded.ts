import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { log } from '@/platform/log';
import { useConnectionReturn } from './device/connectionReturn';

/** Names what is loaded: a text, or an object that is another one when the wish is. */
type Key = string | number | object;

interface Kept {
  answer: Promise<unknown>;
  /** Once it has come. */
  value?: unknown;
}

/**
 * Below a provider each thing is asked for once, and its answer kept: rows of a list come and go
 * with every scroll.
 */
export const KeptAnswers = createContext<Map<Key, Kept> | undefined>(undefined);

function askOnce(kept: Map<Key, Kept>, key: Key, load: () => Promise<unknown>) {
  const known = kept.get(key);
  if (known) return known.answer;
  const asked: Kept = { answer: load() };
  kept.set(key, asked);
  asked.answer.then(
    (value) => Object.assign(asked, { value }),
    () => kept.delete(key),
  );
  return asked.answer;
}

interface Outcome<Name, Value> {
  /** The one that ended last; another object is another request, also for the same key. */
  request?: { key?: Name };
  /** The last value that came, which a failure leaves. */
  arrived?: { key: Name; value: Value };
  hasFailed: boolean;
  failure?: unknown;
}

/**
 * Loads what a screen shows: the thing that a key names, and again when the key is another, or when
 * the connection is back and it is still missing. Without a key it loads nothing. Only an answer for
 * the present key counts.
 */
export function useLoaded<Name extends Key, Value>(
  key: Name | undefined,
  load: (key: Name) => Promise<Value>,
  /** A line for the log, or what else there is to do. Nothing is told to who no longer waits. */
  onFailure?: string | (() => void),
) {
  const kept = use(KeptAnswers);
  const [request, setRequest] = useState({ key });
  if (request.key !== key) setRequest({ key });
  const [outcome, setOutcome] = useState<Outcome<Name, Value>>({ hasFailed: false });

  // A key names one call, so what is kept under it is that call's answer.
  const send = useEffectEvent((wanted: Name) =>
    kept ? (askOnce(kept, wanted, () => load(wanted)) as Promise<Value>) : load(wanted),
  );
  const tellFailure = useEffectEvent(() => {
    if (typeof onFailure === 'string') log.warn(onFailure);
    else onFailure?.();
  });

  /** The newest request, until its thing is there. */
  const awaited = useRef<typeof request>(undefined);
  useEffect(() => {
    const { key: wanted } = request;
    if (wanted === undefined) return;
    awaited.current = request;
    send(wanted).then(
      (value) => {
        // An earlier try is as good: where the connection comes and goes, each return begins another.
        const answered = awaited.current;
        if (answered?.key !== wanted) return;
        awaited.current = undefined;
        setOutcome({ request: answered, arrived: { key: wanted, value }, hasFailed: false });
      },
      (failure) => {
        if (awaited.current !== request) return;
        setOutcome(({ arrived }) => ({ request, arrived, hasFailed: true, failure }));
        tellFailure();
      },
    );
    return () => {
      awaited.current = undefined;
    };
  }, [request]);

  const { arrived } = outcome;
  const earlier = key === undefined ? undefined : (kept?.get(key)?.value as Value | undefined);
  const isOwn = outcome.request !== undefined && outcome.request.key === key;
  const isLoading = key !== undefined && outcome.request !== request && earlier === undefined;
  const hasFailed = isOwn && outcome.hasFailed;
  const askAgain = () => setRequest({ key });
  useConnectionReturn(() => {
    if (isLoading || hasFailed) askAgain();
  });

  return {
    /** Of the present key. */
    value: arrived !== undefined && arrived.key === key ? arrived.value : earlier,
    /** The last that came, of whatever key: what to show until there is another. */
    last: arrived?.value,
    isLoading,
    /** Stays true while it is asked for again. */
    hasFailed,
    /** Why it failed, as the call tells it. */
    failure: hasFailed ? outcome.failure : undefined,
    askAgain,
  };
}
