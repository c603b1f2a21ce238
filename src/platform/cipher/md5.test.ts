/*
 * Compares md5 with Node's own digest for texts of 0 to 129 characters.
 */
import { createHash } from 'node:crypto';
import { md5 } from './md5';

test('texts of every length around the ends of a block have their MD5 digest', () => {
  // Eleven repeats make 132 characters, enough for the longest slice.
  const texts = Array.from({ length: 130 }, (_, length) =>
    'Пароль 9!aZ~'.repeat(11).slice(0, length),
  );
  const expected = texts.map((text) => createHash('md5').update(text).digest('hex'));
  expect(texts.map(md5)).toEqual(expected);
});
