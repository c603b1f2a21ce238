/** Prints the best of a few runs: the first ones still build the tables and warm the compiler up. */
import { roundKeysOf } from '../src/platform/cipher/kuznechik';
import { START_SIZE, withGamma } from '../src/platform/cipher/modes';

const MEGABYTES = 2;
const RUNS = 5;

const bytes = new Uint8Array(MEGABYTES * 1e6);
const roundKeys = roundKeysOf(new Uint8Array(32));
const speeds = Array.from({ length: RUNS }, () => {
  const start = performance.now();
  withGamma(roundKeys, new Uint8Array(START_SIZE), bytes);
  return (MEGABYTES * 1000) / (performance.now() - start);
});
console.log(`${Math.max(...speeds)} MB/s`);
