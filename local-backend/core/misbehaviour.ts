import { memory, type World } from './world';

/** How a call goes wrong instead of, or besides, doing its work. */
export interface Misbehaviour {
  /**
   * The path as the app names it, without the address of its service, for instance
   * "/auth/secured/user"; `*` stands for anything, and alone for every call.
   */
  path: string;
  method?: string;
  /** How often it happens; without a number it lasts until `behave` or `reset`. */
  times?: number;
  /** Milliseconds to wait first. Without an `answer` the call then does its work. */
  delay?: number;
  /**
   * "none" leaves the caller waiting, "cut" drops the connection. A record is sent in place of the
   * true answer: `json` as JSON, `text` as it stands, neither as an empty body.
   */
  answer?: 'none' | 'cut' | { status: number; json?: unknown; text?: string };
}

interface Rule extends Misbehaviour {
  pattern: RegExp;
  left: number;
}

const rules = memory(() => [] as Rule[]);

/** The newest rule for a path wins. */
export function misbehave(world: World, misbehaviour: Misbehaviour) {
  const parts = misbehaviour.path.split('*').map((part) => part.replace(/[^\w/-]/g, '\\$&'));
  rules(world).unshift({
    ...misbehaviour,
    pattern: new RegExp(`${parts.join('.*')}$`),
    left: misbehaviour.times ?? Number.POSITIVE_INFINITY,
  });
}

export const behave = (world: World) => rules(world).splice(0);

/** The misbehaviour that is due for this call, counted as done. */
export function dueMisbehaviour(world: World, call: { method: string; path: string }) {
  const due = rules(world).find(
    ({ left, pattern, method = call.method }) =>
      left > 0 && method === call.method && pattern.test(call.path),
  );
  if (due) due.left -= 1;
  return due;
}
