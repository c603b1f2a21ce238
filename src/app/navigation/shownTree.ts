import { useLayoutEffect, useState } from 'react';

/**
 * The tree of screens to show; none for the moment in which one gives way to another. A stack that
 * is mounted in the place of another takes over its routes of the same name. So the old one goes
 * first, and the new one opens on its own first screen.
 */
export function useShownTree<Tree extends string>(tree: Tree): Tree | undefined {
  const [shown, setShown] = useState(tree);
  useLayoutEffect(() => setShown(tree), [tree]);
  return shown === tree ? tree : undefined;
}
