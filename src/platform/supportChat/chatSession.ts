/**
 * What is asked of one session. The vendor's SDKs fall silent about all of it when the session ends;
 * here it is refused then.
 */
export function newSession() {
  const waiting = new Set<(reason: Error) => void>();
  let lastLoad: Promise<unknown> = Promise.resolve();
  let end: Error | undefined;

  return {
    mustRun() {
      if (end) throw end;
    },
    end(reason: string) {
      end ??= new Error(reason);
      for (const refuse of waiting) refuse(end);
    },
    async answerOf<Value>(ask: () => Promise<Value>, longestWait: number) {
      if (end) throw end;
      let forget = () => {};
      try {
        return await new Promise<Value>((resolve, refuse) => {
          const timer = setTimeout(refuse, longestWait, new Error('The chat service is silent'));
          waiting.add(refuse);
          forget = () => {
            clearTimeout(timer);
            waiting.delete(refuse);
          };
          ask().then(resolve, refuse);
        });
      } finally {
        forget();
      }
    },
    /** The SDKs refuse a load while another one runs. */
    loadInTurn<Value>(load: () => Promise<Value>) {
      const own = lastLoad.then(load);
      lastLoad = own.catch(() => undefined);
      return own;
    },
  };
}

export type Session = ReturnType<typeof newSession>;
