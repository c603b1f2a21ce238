const BLOCK_SIZE = 64;

/** By how many places a step turns its word: four numbers for each of the four rounds. */
const TURNS = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21];

const turned = (word: number, places: number) => (word << places) | (word >>> (32 - places));

/** What a round makes of three words, and which word of the block it takes at a step. */
const rounds: ((b: number, c: number, d: number, step: number) => [mixed: number, at: number])[] = [
  (b, c, d, step) => [(b & c) | (~b & d), step],
  (b, c, d, step) => [(d & b) | (~d & c), 5 * step + 1],
  (b, c, d, step) => [b ^ c ^ d, 3 * step + 5],
  (b, c, d, step) => [c ^ (b | ~d), 7 * step],
];

/** The bytes, a one bit, and zeros up to the length in bits, which ends the last block. */
function padded(bytes: Uint8Array) {
  const size = Math.ceil((bytes.length + 9) / BLOCK_SIZE) * BLOCK_SIZE;
  const blocks = new DataView(new ArrayBuffer(size));
  for (const [place, byte] of bytes.entries()) blocks.setUint8(place, byte);
  blocks.setUint8(bytes.length, 0x80);
  blocks.setUint32(size - 8, bytes.length * 8, true);
  return blocks;
}

/**
 * The MD5 digest of a text (RFC 1321) in lower-case hexadecimal. It protects nothing: only for a
 * service that asks for it. Browsers don't offer it any more.
 */
export function md5(text: string) {
  const blocks = padded(new TextEncoder().encode(text));
  const state = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476);
  for (let block = 0; block < blocks.byteLength; block += BLOCK_SIZE) {
    let [a = 0, b = 0, c = 0, d = 0] = state;
    for (const [round, mix] of rounds.entries()) {
      for (let step = 0; step < 16; step += 1) {
        const [mixed, at] = mix(b, c, d, step);
        const word = blocks.getInt32(block + 4 * (at % 16), true);
        const constant = Math.floor(Math.abs(Math.sin(16 * round + step + 1)) * 2 ** 32);
        const sum = (a + mixed + word + constant) | 0;
        [a, d, c, b] = [d, c, b, (b + turned(sum, TURNS[4 * round + (step % 4)] ?? 0)) | 0];
      }
    }
    state.set([a, b, c, d].map((word, place) => word + (state[place] ?? 0)));
  }
  const digest = new DataView(new ArrayBuffer(16));
  for (const [place, word] of state.entries()) digest.setInt32(4 * place, word, true);
  return Array.from(new Uint8Array(digest.buffer), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
}
