/**
 * The phones' engine knows the language of 2022, to which the types are held, and these few later
 * members. What else Node and browsers offer (`toSorted`, `groupBy`, iterator helpers) it lacks.
 */
interface ReadonlyArray<T> {
  findLast(fits: (entry: T, index: number) => unknown): T | undefined;
  findLastIndex(fits: (entry: T, index: number) => unknown): number;
  toReversed(): T[];
  with(index: number, entry: T): T[];
}

interface Array<T>
  extends Pick<ReadonlyArray<T>, 'findLast' | 'findLastIndex' | 'toReversed' | 'with'> {}
