// biome-ignore-all lint/style/noNonNullAssertion: every index lies within its table by construction

/** The Kuznechik block cipher, GOST R 34.12-2015 (RFC 7801). */

/** Sixteen bytes as four words, the most significant first. */
export type Block = Int32Array;

/** Ten round keys of four words. */
export type RoundKeys = Int32Array;

export const BLOCK_SIZE = 16;

const ROUNDS = 9;

// biome-ignore format: sixteen numbers a line
const SUBSTITUTION = [
  252, 238, 221, 17, 207, 110, 49, 22, 251, 196, 250, 218, 35, 197, 4, 77,
  233, 119, 240, 219, 147, 46, 153, 186, 23, 54, 241, 187, 20, 205, 95, 193,
  249, 24, 101, 90, 226, 92, 239, 33, 129, 28, 60, 66, 139, 1, 142, 79,
  5, 132, 2, 174, 227, 106, 143, 160, 6, 11, 237, 152, 127, 212, 211, 31,
  235, 52, 44, 81, 234, 200, 72, 171, 242, 42, 104, 162, 253, 58, 206, 204,
  181, 112, 14, 86, 8, 12, 118, 18, 191, 114, 19, 71, 156, 183, 93, 135,
  21, 161, 150, 41, 16, 123, 154, 199, 243, 145, 120, 111, 157, 158, 178, 177,
  50, 117, 25, 61, 255, 53, 138, 126, 109, 84, 198, 128, 195, 189, 13, 87,
  223, 245, 36, 169, 62, 168, 67, 201, 215, 121, 214, 246, 124, 34, 185, 3,
  224, 15, 236, 222, 122, 148, 176, 188, 220, 232, 40, 80, 78, 51, 10, 74,
  167, 151, 96, 115, 30, 0, 98, 68, 26, 184, 56, 130, 100, 159, 38, 65,
  173, 69, 70, 146, 39, 94, 85, 47, 140, 163, 165, 125, 105, 213, 149, 59,
  7, 88, 179, 64, 134, 172, 29, 247, 48, 55, 107, 228, 136, 217, 231, 137,
  225, 27, 131, 73, 76, 63, 248, 254, 141, 83, 170, 144, 202, 216, 133, 97,
  32, 113, 103, 164, 45, 43, 9, 91, 203, 155, 37, 208, 190, 229, 108, 82,
  89, 166, 116, 210, 230, 244, 180, 192, 209, 102, 175, 194, 57, 75, 99, 182,
];

const COEFFICIENTS = [148, 32, 133, 16, 194, 192, 1, 251, 1, 192, 194, 16, 133, 32, 148, 1];

/** Doubles a byte in the cipher's field of 256 elements. */
const doubled = (byte: number) => (byte << 1) ^ (byte & 0x80 ? 0x1c3 : 0);

function product(left: number, right: number) {
  let sum = 0;
  for (let power = left, rest = right; rest > 0; power = doubled(power), rest >>= 1) {
    if (rest & 1) sum ^= power;
  }
  return sum;
}

/** What the linear layer makes of a block that is zero but for a 1 at one place. */
function spread(place: number) {
  const register = Array.from({ length: BLOCK_SIZE }, (_, at): number => (at === place ? 1 : 0));
  for (let step = 0; step < BLOCK_SIZE; step++) {
    register.unshift(COEFFICIENTS.reduce((sum, by, at) => sum ^ product(by, register[at]!), 0));
    register.pop();
  }
  return register;
}

const wordsOf = (bytes: ArrayLike<number>) =>
  [0, 4, 8, 12].map(
    (at) => (bytes[at]! << 24) | (bytes[at + 1]! << 16) | (bytes[at + 2]! << 8) | bytes[at + 3]!,
  );

/**
 * Substitution and linear layer in one: for each place of the block and each byte there, what that
 * byte adds to the result; one table for each word of the result. They are constants that the first
 * use fills: an engine reads those twice as fast as tables in a variable.
 */
const t0 = new Int32Array(BLOCK_SIZE * 256);
const t1 = new Int32Array(BLOCK_SIZE * 256);
const t2 = new Int32Array(BLOCK_SIZE * 256);
const t3 = new Int32Array(BLOCK_SIZE * 256);
const tables = [t0, t1, t2, t3];
let areTablesFilled = false;

function fillTables() {
  areTablesFilled = true;
  for (let place = 0; place < BLOCK_SIZE; place++) {
    const bits: number[][] = [];
    for (let column = spread(place); bits.length < 8; column = column.map(doubled)) {
      bits.push(wordsOf(column));
    }
    SUBSTITUTION.forEach((substitute, byte) => {
      tables.forEach((table, word) => {
        let sum = 0;
        for (let bit = 0; bit < 8; bit++) if ((substitute >> bit) & 1) sum ^= bits[bit]![word]!;
        table[(place << 8) | byte] = sum;
      });
    });
  }
}

/** Takes a block through some rounds, each with its four words of the keys. */
function runRounds(block: Block, keys: Int32Array, rounds: number) {
  let a = block[0]!;
  let b = block[1]!;
  let c = block[2]!;
  let d = block[3]!;
  for (let key = 0; key < rounds * 4; key += 4) {
    a ^= keys[key]!;
    b ^= keys[key + 1]!;
    c ^= keys[key + 2]!;
    d ^= keys[key + 3]!;
    // Spelled out, since a loop over the sixteen places runs at half the speed.
    const i0 = a >>> 24;
    const i1 = 0x100 | ((a >>> 16) & 255);
    const i2 = 0x200 | ((a >>> 8) & 255);
    const i3 = 0x300 | (a & 255);
    const i4 = 0x400 | (b >>> 24);
    const i5 = 0x500 | ((b >>> 16) & 255);
    const i6 = 0x600 | ((b >>> 8) & 255);
    const i7 = 0x700 | (b & 255);
    const i8 = 0x800 | (c >>> 24);
    const i9 = 0x900 | ((c >>> 16) & 255);
    const iA = 0xa00 | ((c >>> 8) & 255);
    const iB = 0xb00 | (c & 255);
    const iC = 0xc00 | (d >>> 24);
    const iD = 0xd00 | ((d >>> 16) & 255);
    const iE = 0xe00 | ((d >>> 8) & 255);
    const iF = 0xf00 | (d & 255);
    // biome-ignore format: eight places a line
    a =
      t0[i0]! ^ t0[i1]! ^ t0[i2]! ^ t0[i3]! ^ t0[i4]! ^ t0[i5]! ^ t0[i6]! ^ t0[i7]! ^
      t0[i8]! ^ t0[i9]! ^ t0[iA]! ^ t0[iB]! ^ t0[iC]! ^ t0[iD]! ^ t0[iE]! ^ t0[iF]!;
    // biome-ignore format: eight places a line
    b =
      t1[i0]! ^ t1[i1]! ^ t1[i2]! ^ t1[i3]! ^ t1[i4]! ^ t1[i5]! ^ t1[i6]! ^ t1[i7]! ^
      t1[i8]! ^ t1[i9]! ^ t1[iA]! ^ t1[iB]! ^ t1[iC]! ^ t1[iD]! ^ t1[iE]! ^ t1[iF]!;
    // biome-ignore format: eight places a line
    c =
      t2[i0]! ^ t2[i1]! ^ t2[i2]! ^ t2[i3]! ^ t2[i4]! ^ t2[i5]! ^ t2[i6]! ^ t2[i7]! ^
      t2[i8]! ^ t2[i9]! ^ t2[iA]! ^ t2[iB]! ^ t2[iC]! ^ t2[iD]! ^ t2[iE]! ^ t2[iF]!;
    // biome-ignore format: eight places a line
    d =
      t3[i0]! ^ t3[i1]! ^ t3[i2]! ^ t3[i3]! ^ t3[i4]! ^ t3[i5]! ^ t3[i6]! ^ t3[i7]! ^
      t3[i8]! ^ t3[i9]! ^ t3[iA]! ^ t3[iB]! ^ t3[iC]! ^ t3[iD]! ^ t3[iE]! ^ t3[iF]!;
  }
  block[0] = a;
  block[1] = b;
  block[2] = c;
  block[3] = d;
}

/** The round keys of a key of 32 bytes. */
export function roundKeysOf(key: Uint8Array): RoundKeys {
  if (key.length !== 32) throw new Error('A Kuznechik key has 32 bytes');
  if (!areTablesFilled) fillTables();
  const roundKeys = new Int32Array((ROUNDS + 1) * 4);
  let left = Int32Array.from(wordsOf(key));
  let right = Int32Array.from(wordsOf(key.subarray(BLOCK_SIZE)));
  roundKeys.set(left);
  roundKeys.set(right, 4);
  for (let step = 1; step <= 32; step++) {
    // The linear layer alone of the step's number: what the tables hold for the byte that the
    // number is the substitute of.
    const entry = 0xf00 | SUBSTITUTION.indexOf(step);
    const constant = tables.map((table) => table[entry]!);
    const next = Int32Array.from(left);
    runRounds(next, Int32Array.from(constant), 1);
    const previous = left;
    left = next.map((word, at) => word ^ right[at]!);
    right = previous;
    if (step % 8 === 0) {
      roundKeys.set(left, step);
      roundKeys.set(right, step + 4);
    }
  }
  return roundKeys;
}

/** Encrypts a block in place. */
export function encryptBlock(block: Block, roundKeys: RoundKeys) {
  runRounds(block, roundKeys, ROUNDS);
  for (let word = 0; word < 4; word++) block[word]! ^= roundKeys[ROUNDS * 4 + word]!;
}
