import { roundKeysOf } from '../src/platform/cipher/kuznechik';
import { START_SIZE, withGamma } from '../src/platform/cipher/modes';
import type { Figure } from './figure';

const MEGABYTES = 2;
const RUNS = 5;

/** The best of a few runs: the first ones still build the tables and warm the compiler up. */
export async function cipherSpeed(): Promise<Figure[]> {
  const bytes = new Uint8Array(MEGABYTES * 1e6);
  const roundKeys = roundKeysOf(new Uint8Array(32));
  const speeds = Array.from({ length: RUNS }, () => {
    const start = performance.now();
    withGamma(roundKeys, new Uint8Array(START_SIZE), bytes);
    return (MEGABYTES * 1000) / (performance.now() - start);
  });
  return [{ name: 'Cipher', value: Math.max(...speeds), unit: 'MB/s', atLeast: 20 }];
}
