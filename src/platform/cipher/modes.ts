// biome-ignore-all lint/style/noNonNullAssertion: a block has four words
import { BLOCK_SIZE, type Block, encryptBlock, type RoundKeys } from './kuznechik';

/** The start value of the counter mode: the first half of the first counter. */
export const START_SIZE = BLOCK_SIZE / 2;

/** Bytes in whole blocks; what is missing in the last one is zero. */
function inBlocks(bytes: Uint8Array, blocks: number) {
  const padded = new Uint8Array(blocks * BLOCK_SIZE);
  padded.set(bytes);
  return padded;
}

const viewOf = (bytes: Uint8Array) => new DataView(bytes.buffer, bytes.byteOffset);

/**
 * The counter mode of GOST R 34.13-2015: encrypts, and the same call decrypts. With one key no
 * start value may serve twice.
 */
export function withGamma(roundKeys: RoundKeys, start: Uint8Array, bytes: Uint8Array): Uint8Array {
  const startView = viewOf(start);
  const result = inBlocks(bytes, Math.ceil(bytes.length / BLOCK_SIZE));
  const view = viewOf(result);
  const gamma: Block = new Int32Array(4);
  for (let from = 0; from < bytes.length; from += BLOCK_SIZE) {
    gamma[0] = startView.getInt32(0);
    gamma[1] = startView.getInt32(4);
    gamma[2] = 0;
    gamma[3] = from / BLOCK_SIZE;
    encryptBlock(gamma, roundKeys);
    for (let word = 0; word < 4; word++) {
      const place = from + word * 4;
      view.setInt32(place, view.getInt32(place) ^ gamma[word]!);
    }
  }
  return result.subarray(0, bytes.length);
}

/** Doubles a block in the field of 2^128 elements. */
function double(block: Block) {
  const overflow = block[0]! < 0 ? 0x87 : 0;
  for (let word = 0; word < 4; word++) {
    block[word] = (block[word]! << 1) | ((block[word + 1] ?? 0) >>> 31);
  }
  block[3]! ^= overflow;
}

/** The authentication code of GOST R 34.13-2015: one block that nobody can make without the key. */
export function authenticationCode(roundKeys: RoundKeys, bytes: Uint8Array): Uint8Array {
  const lastKey: Block = new Int32Array(4);
  encryptBlock(lastKey, roundKeys);
  double(lastKey);

  const padded = inBlocks(bytes, Math.max(1, Math.ceil(bytes.length / BLOCK_SIZE)));
  if (bytes.length < padded.length) {
    padded[bytes.length] = 0x80;
    double(lastKey);
  }

  const view = viewOf(padded);
  const sum: Block = new Int32Array(4);
  for (let from = 0; from < padded.length; from += BLOCK_SIZE) {
    const isLast = from + BLOCK_SIZE === padded.length;
    for (let word = 0; word < 4; word++) {
      sum[word]! ^= view.getInt32(from + word * 4) ^ (isLast ? lastKey[word]! : 0);
    }
    encryptBlock(sum, roundKeys);
  }
  const code = new DataView(new ArrayBuffer(BLOCK_SIZE));
  sum.forEach((word, at) => {
    code.setInt32(at * 4, word);
  });
  return new Uint8Array(code.buffer);
}
