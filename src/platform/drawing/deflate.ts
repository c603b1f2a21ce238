const SHORTEST_REPEAT = 3;
const LONGEST_REPEAT = 257;
const END_OF_BLOCK = 256;

function bitStream(longest: number) {
  const bytes = new Uint8Array(longest);
  let [length, pending, count] = [0, 0, 0];

  const stream = {
    /** Adds a number, its lowest bit first. */
    add(value: number, bits: number) {
      pending |= value << count;
      for (count += bits; count >= 8; count -= 8) {
        bytes[length] = pending;
        length += 1;
        pending >>>= 8;
      }
    },
    /** Adds a code of a table; those begin with their highest bit. */
    addCode(code: number, bits: number) {
      for (let bit = bits - 1; bit >= 0; bit -= 1) stream.add((code >> bit) & 1, 1);
    },
    fillByte() {
      if (count > 0) stream.add(0, 8 - count);
    },
    written: () => bytes.subarray(0, length),
  };
  return stream;
}

type BitStream = ReturnType<typeof bitStream>;

/** The format's fixed table of codes for bytes, the end of a block, and lengths of repeats. */
function addSymbol(stream: BitStream, symbol: number) {
  if (symbol < 144) stream.addCode(0x30 + symbol, 8);
  else if (symbol < 256) stream.addCode(0x190 + symbol - 144, 9);
  else if (symbol < 280) stream.addCode(symbol - 256, 7);
  else stream.addCode(0xc0 + symbol - 280, 8);
}

/**
 * Lengths and distances go as the number of a range and a place in it. After every few ranges the
 * next ones are twice as wide.
 */
function rangeOf(value: number, rangesOfOneWidth: number) {
  let [range, start, bits] = [0, 0, 0];
  while (value >= start + (1 << bits)) {
    start += 1 << bits;
    range += 1;
    bits = Math.max(0, Math.floor(range / rangesOfOneWidth) - 1);
  }
  return { range, place: value - start, bits };
}

interface Source {
  distance: number;
  code: ReturnType<typeof rangeOf>;
}

function addRepeat(stream: BitStream, length: number, { code }: Source) {
  const { range, place, bits } = rangeOf(length - SHORTEST_REPEAT, 4);
  addSymbol(stream, END_OF_BLOCK + 1 + range);
  stream.add(place, bits);
  stream.addCode(code.range, 5);
  stream.add(code.place, code.bits);
}

function repeatAt(bytes: Uint8Array, start: number, sources: Source[]) {
  const longest = Math.min(LONGEST_REPEAT, bytes.length - start);
  let best: { length: number; source?: Source } = { length: 0 };
  for (const source of sources) {
    const { distance } = source;
    if (distance > start) continue;
    let length = 0;
    while (length < longest && bytes[start + length] === bytes[start + length - distance]) {
      length += 1;
    }
    if (length > best.length) best = { length, source };
    if (length === longest) break;
  }
  return best;
}

function addChecksum(stream: BitStream, bytes: Uint8Array) {
  const limit = 65521;
  let [low, high] = [1, 0];
  for (const byte of bytes) {
    low += byte;
    if (low >= limit) low -= limit;
    high += low;
    if (high >= limit) high -= limit;
  }
  for (const part of [high >> 8, high & 255, low >> 8, low & 255]) stream.add(part, 8);
}

/**
 * Compresses into the zlib format. Repeats are sought at the given distances alone: whoever knows
 * what the bytes mean knows where they repeat.
 */
export function deflate(bytes: Uint8Array, distances: number[]): Uint8Array {
  const sources = distances.map((distance) => ({ distance, code: rangeOf(distance - 1, 2) }));
  // No byte takes more than nine bits.
  const stream = bitStream(Math.ceil((bytes.length * 9) / 8) + 16);
  stream.add(0x78, 8);
  stream.add(0x01, 8);
  // One block, the last one, with the fixed table.
  stream.add(0b011, 3);
  for (let place = 0; place < bytes.length; ) {
    const { length, source } = repeatAt(bytes, place, sources);
    if (source && length >= SHORTEST_REPEAT) {
      addRepeat(stream, length, source);
      place += length;
    } else {
      addSymbol(stream, bytes[place] ?? 0);
      place += 1;
    }
  }
  addSymbol(stream, END_OF_BLOCK);
  stream.fillByte();
  addChecksum(stream, bytes);
  return stream.written();
}
