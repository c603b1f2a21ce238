/** A short text that is the same for the same path at every run. */
function hashOf(path: string) {
  let hash = 0x811c9dc5;
  for (let index = 0; index < path.length; index += 1) {
    hash = Math.imul(hash ^ path.charCodeAt(index), 0x01000193) >>> 0;
  }
  return hash.toString(36).padStart(6, '0').slice(-6);
}

/**
 * The test identifier of a part: its parent's identifier, the names that lead down to it, and a
 * hash. A name that carries its hash already ("Svg$bcgz90") stands as given.
 */
export function testId(parent: string | undefined, names: string) {
  const path = `${parent ?? 'testIDErr'}.${names}`;
  return names.includes('$') ? path : `${path}$${hashOf(path)}`;
}
