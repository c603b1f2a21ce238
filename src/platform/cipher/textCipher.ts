import { randomBytes } from '../random';
import { fromBase64, toBase64 } from '../shared/base64';
import { START_SIZE } from './modes';
import { KEY_SIZE, seal, unseal } from './sealing';

/** Encrypts texts with the Kuznechik cipher. Keys and encrypted texts are texts too. */
export const textCipher = {
  generateKey: () => toBase64(randomBytes(KEY_SIZE)),

  encrypt: (text: string, key: string) =>
    toBase64(seal(new TextEncoder().encode(text), fromBase64(key), randomBytes(START_SIZE))),

  /** Fails for another key, for a text that was changed in any place, and for any other text. */
  decrypt(encrypted: string, key: string) {
    const sealed = fromBase64(encrypted);
    // Several spellings stand for the same bytes; only our own one is unchanged.
    if (toBase64(sealed) !== encrypted) throw new Error('This is no encrypted text');
    return new TextDecoder().decode(unseal(sealed, fromBase64(key)));
  },
};
