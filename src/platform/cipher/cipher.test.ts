/*
 * Checks the cipher from the inside out: one block, the counter mode and the authentication code
 * against fixed values first, then whole texts through textCipher, which joins all three. The
 * fixed examples share one set of round keys and one text; the later tests share a key that is
 * generated once for the run.
 */
import { encryptBlock, roundKeysOf } from './kuznechik';
import { authenticationCode, withGamma } from './modes';
import { textCipher } from './textCipher';

const bytes = (hex: string) => Uint8Array.from(Buffer.from(hex, 'hex'));
const hex = (result: Uint8Array) => Buffer.from(result).toString('hex');

describe('the published examples of the standards', () => {
  const roundKeys = roundKeysOf(
    bytes('8899aabbccddeeff0011223344556677fedcba98765432100123456789abcdef'),
  );
  const text = bytes(
    '1122334455667700ffeeddccbbaa9988' +
      '00112233445566778899aabbcceeff0a' +
      '112233445566778899aabbcceeff0a00' +
      '2233445566778899aabbcceeff0a0011',
  );

  test('a block', () => {
    // Int32Array wraps words above 0x7fffffff, here 0xffeeddcc to -1122868; the expected block is
    // wrapped alike, so the two compare equal.
    const block = Int32Array.of(0x11223344, 0x55667700, 0xffeeddcc, 0xbbaa9988);
    encryptBlock(block, roundKeys);
    expect(block).toEqual(Int32Array.of(0x7f679d90, 0xbebc2430, 0x5a468d42, 0xb9d4edcd));
  });

  test('the counter mode', () => {
    expect(hex(withGamma(roundKeys, bytes('1234567890abcef0'), text))).toBe(
      'f195d8bec10ed1dbd57b5fa240bda1b8' +
        '85eee733f6a13e5df33ce4b33c45dee4' +
        'a5eae88be6356ed3d5e877f13564a3a5' +
        'cb91fab1f20cbab6d1c6d15820bdba73',
    );
  });

  test('the authentication code', () => {
    // The code is a whole block, 32 digits, while the example gives its first 8 bytes, hence 16
    // digits.
    expect(hex(authenticationCode(roundKeys, text)).slice(0, 16)).toBe('336f4d296059fbe3');
  });
});

const key = textCipher.generateKey();

// The sizes 15, 16 and 17 lie on both sides of a block's end, where padding begins and a second
// block is added.
test.each([
  ['no text', ''],
  ['Cyrillic letters and pictures', '{"surname":"Щербакова","note":"📱👩‍💼"}'],
  ...[15, 16, 17, 100_000].map((size) => [`${size} characters`, 'x'.repeat(size)]),
])('%s: the text comes back, and no two encrypted forms are alike', (_, text) => {
  const encrypted = textCipher.encrypt(text, key);
  expect(textCipher.decrypt(encrypted, key)).toBe(text);
  expect(textCipher.encrypt(text, key)).not.toBe(encrypted);
});

test('a text that was changed in any place is refused', () => {
  const encrypted = textCipher.encrypt('Иванов Иван, 4510 123456', key);
  for (let place = 0; place < encrypted.length; place++) {
    // An "A" becomes "B" and everything else "A", so the character differs at every place, the
    // closing "=" signs included.
    const other = encrypted[place] === 'A' ? 'B' : 'A';
    const changed = encrypted.slice(0, place) + other + encrypted.slice(place + 1);
    expect(() => textCipher.decrypt(changed, key)).toThrow();
  }
});

test.each(['', 'AAAA', 'not base64 at all', '{"surname":"Иванов"}'])('%p is refused', (rubbish) => {
  // "AAAA" is valid base64, but its three bytes are fewer than the 24 that start value and code
  // take up.
  expect(() => textCipher.decrypt(rubbish, key)).toThrow();
});

test('another key is refused', () => {
  const encrypted = textCipher.encrypt('Иванов', key);
  expect(() => textCipher.decrypt(encrypted, textCipher.generateKey())).toThrow();
});
