import { type ComponentType, useEffect, useState } from 'react';

/**
 * A component whose script is loaded when it is first shown; afterwards it is there at once.
 * React's own `lazy` would hold back what has just been loaded for up to a third of a second.
 */
export function loadable<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let Loaded: ComponentType<Props> | undefined;
  // biome-ignore lint/correctness/noComponentHookFactories: called once a component, when a file loads
  return function Loadable(props: Props) {
    const [, setState] = useState<'loading' | 'loaded'>(Loaded ? 'loaded' : 'loading');
    useEffect(() => {
      if (Loaded) return;
      load().then(
        (component) => {
          Loaded = component;
          setState('loaded');
        },
        (error) =>
          // Thrown while drawing, so that the screen for unexpected failures offers a new try.
          setState(() => {
            throw error;
          }),
      );
    }, []);
    return Loaded ? <Loaded {...props} /> : null;
  };
}
