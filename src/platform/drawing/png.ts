import { zlibSync } from 'fflate';
import type { GreyPicture } from './rasterise';

export const FILE_START = [0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a];

function checksum(bytes: Uint8Array) {
  let sum = -1;
  for (const byte of bytes) {
    sum ^= byte;
    for (let bit = 0; bit < 8; bit += 1) sum = sum & 1 ? (sum >>> 1) ^ 0xedb88320 : sum >>> 1;
  }
  return ~sum;
}

/** A part of the file: how long it is, of which kind, its content, and a checksum. */
export function chunk(kind: string, content: ArrayLike<number>) {
  const bytes = new Uint8Array(content.length + 12);
  const numbers = new DataView(bytes.buffer);
  const end = content.length + 8;
  numbers.setUint32(0, content.length);
  bytes.set(
    [...kind].map((letter) => letter.charCodeAt(0)),
    4,
  );
  bytes.set(content, 8);
  numbers.setInt32(end, checksum(bytes.subarray(4, end)));
  return bytes;
}

function header(width: number, height: number) {
  const content = new Uint8Array(13);
  const numbers = new DataView(content.buffer);
  numbers.setUint32(0, width);
  numbers.setUint32(4, height);
  // Eight bits a pixel; the rest stays 0: shades of grey, nothing interlaced.
  numbers.setUint8(8, 8);
  return content;
}

export function pngOf({ width, height, pixels }: GreyPicture): Uint8Array {
  // Each row begins with a byte that says that it is stored as it is.
  const rows = new Uint8Array((width + 1) * height);
  for (let y = 0; y < height; y += 1) {
    rows.set(pixels.subarray(y * width, (y + 1) * width), y * (width + 1) + 1);
  }
  const chunks = [
    chunk('IHDR', header(width, height)),
    chunk('IDAT', zlibSync(rows, { level: 3 })),
    chunk('IEND', []),
  ];
  return Uint8Array.from([FILE_START, ...chunks].flatMap((part) => [...part]));
}
