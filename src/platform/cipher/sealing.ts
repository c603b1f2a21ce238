import { BLOCK_SIZE, roundKeysOf } from './kuznechik';
import { authenticationCode, START_SIZE, withGamma } from './modes';

export const KEY_SIZE = 32;

/** Two keys that tell nothing of each other, drawn from the one; that one does nothing else. */
function keysFrom(key: Uint8Array) {
  const drawn = withGamma(
    roundKeysOf(key),
    new Uint8Array(START_SIZE),
    new Uint8Array(2 * KEY_SIZE),
  );
  return {
    forCipher: roundKeysOf(drawn.subarray(0, KEY_SIZE)),
    forCode: roundKeysOf(drawn.subarray(KEY_SIZE)),
  };
}

/** Encrypts bytes so that any change of the result is noticed: start value, cipher text, code. */
export function seal(bytes: Uint8Array, key: Uint8Array, start: Uint8Array): Uint8Array {
  const { forCipher, forCode } = keysFrom(key);
  const sealed = new Uint8Array(START_SIZE + bytes.length + BLOCK_SIZE);
  sealed.set(start);
  sealed.set(withGamma(forCipher, start, bytes), START_SIZE);
  const codeStart = START_SIZE + bytes.length;
  sealed.set(authenticationCode(forCode, sealed.subarray(0, codeStart)), codeStart);
  return sealed;
}

/** Gives the bytes back; fails when they were sealed with another key, or changed since. */
export function unseal(sealed: Uint8Array, key: Uint8Array): Uint8Array {
  const { forCipher, forCode } = keysFrom(key);
  const codeStart = sealed.length - BLOCK_SIZE;
  const code = authenticationCode(forCode, sealed.subarray(0, Math.max(codeStart, 0)));
  if (codeStart < START_SIZE || code.some((byte, place) => byte !== sealed[codeStart + place])) {
    throw new Error('The encrypted text was changed, or has another key');
  }
  return withGamma(
    forCipher,
    sealed.subarray(0, START_SIZE),
    sealed.subarray(START_SIZE, codeStart),
  );
}
