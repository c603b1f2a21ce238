/** One life of the back end, from its start or its last reset to the next. */
export interface World {
  /** Writes a line to the console. */
  say(line: string): void;
  namesEveryCall?: boolean;
  /** Seconds for which a token is good. */
  tokenLifetime: number;
  /** Forgets all that has happened: the next request finds a new world. */
  startOver(): void;
}

/**
 * State of a group of calls. It is made when it is first asked for, alike in every world, so it
 * is declared beside its calls and nothing else has to know of it:
 *
 *     const orders = memory(() => new Map<string, Order>());
 *     orders(world).get(id)
 */
export function memory<State extends object>(start: (world: World) => State) {
  const held = new WeakMap<World, State>();
  return (world: World): State => {
    const known = held.get(world);
    if (known) return known;
    const fresh = start(world);
    held.set(world, fresh);
    return fresh;
  };
}

const clock = memory(() => ({ ahead: 0 }));

/** The present in milliseconds. A test can move it on instead of waiting. */
export const now = (world: World) => Date.now() + clock(world).ahead;

export const inSeconds = (milliseconds: number) => Math.floor(milliseconds / 1000);

export function moveClock(world: World, seconds: number) {
  clock(world).ahead += seconds * 1000;
}
