/** What is being loaded now, so that whoever wants the same waits for it. */
const running = new Map<string, Promise<unknown>>();

/** Starts what the name stands for, unless it runs already. */
export function once(name: string, load: () => Promise<void>) {
  const loading = running.get(name) ?? load().finally(() => running.delete(name));
  running.set(name, loading);
  return loading;
}
