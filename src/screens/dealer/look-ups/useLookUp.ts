import { createContext, use, useEffect, useEffectEvent, useState } from 'react';
import { log } from '@/platform/log';

interface Asked {
  answer: Promise<unknown>;
  arrived?: { value: unknown };
}

/**
 * Below a provider each thing is asked for once, and its answer kept: rows of a list come and go
 * with every scroll.
 */
export const KeptLookUps = createContext<Map<string, Asked> | undefined>(undefined);

interface Outcome<Value> {
  key: string;
  value?: Value;
  hasFailed: boolean;
}

function askOnce(kept: Map<string, Asked>, key: string, ask: () => Promise<unknown>) {
  const known = kept.get(key);
  if (known) return known.answer;
  const asked: Asked = { answer: ask() };
  kept.set(key, asked);
  asked.answer.then(
    (value) => Object.assign(asked, { arrived: { value } }),
    () => kept.delete(key),
  );
  return asked.answer;
}

/**
 * Asks for the thing that a key names, and again when the key is another; without a key, for
 * nothing. What it gives always belongs to the present key.
 */
export function useLookUp<Value>(
  key: string | undefined,
  ask: () => Promise<Value>,
  /** For the log. */
  failure?: string,
) {
  const kept = use(KeptLookUps);
  const [outcome, setOutcome] = useState<Outcome<Value>>();

  // A key names one call, so what is kept under it is that call's answer.
  const send = useEffectEvent((wanted: string) =>
    kept ? (askOnce(kept, wanted, ask) as Promise<Value>) : ask(),
  );
  const earlier = key === undefined ? undefined : kept?.get(key)?.arrived;

  useEffect(() => {
    if (key === undefined) return;
    let isWanted = true;
    send(key).then(
      (value) => isWanted && setOutcome({ key, value, hasFailed: false }),
      () => {
        if (failure) log.warn(failure);
        if (isWanted) setOutcome({ key, hasFailed: true });
      },
    );
    return () => {
      isWanted = false;
      setOutcome(undefined);
    };
  }, [key, failure]);

  const own = outcome?.key === key ? outcome : undefined;
  return {
    value: own ? own.value : (earlier?.value as Value | undefined),
    isLoading: key !== undefined && !own && !earlier,
    hasFailed: own?.hasFailed ?? false,
  };
}
