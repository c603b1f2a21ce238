/** A list of handlers, each of which is told of every event. */
export function listeners<Event>() {
  const handlers = new Set<(event: Event) => void>();
  return {
    add(handler: (event: Event) => void) {
      handlers.add(handler);
      return () => {
        handlers.delete(handler);
      };
    },
    tell(event: Event) {
      for (const handler of [...handlers]) handler(event);
    },
  };
}
