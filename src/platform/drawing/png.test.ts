/*
 * Checks the way from strokes to a PNG file: a drawing must survive packing and unpacking with
 * Node's zlib, and a picture must be just as large as its ink.
 */
import { inflateSync } from 'node:zlib';
import { pngOf } from './png';
import { rasterise } from './rasterise';
import type { Stroke } from './stroke';

const SHEET = { width: 300, height: 200 };

/** Reads a picture in eight bits of grey as any other program would. */
function decode(png: Uint8Array) {
  const file = Buffer.from(png);
  const [width, height] = [file.readUInt32BE(16), file.readUInt32BE(20)];
  // The signature takes 8 bytes and the header chunk 25, so the length of the pixel data stands at
  // 33 and the data begins at 41. This relies on a single data chunk right after the header.
  const rows = inflateSync(file.subarray(41, 41 + file.readUInt32BE(33)));
  const pixels = Array.from({ length: height }, (_, y) => [
    ...rows.subarray(y * (width + 1) + 1, (y + 1) * (width + 1)),
  ]);
  return { width, height, pixels: Uint8Array.from(pixels.flat()) };
}

const at = (x: number, y: number) => ({ x, y });
const spiral: Stroke = Array.from({ length: 80 }, (_, turn) =>
  at(150 + turn * Math.cos(turn / 5), 100 + turn * Math.sin(turn / 5)),
);

test('the picture decodes to what was drawn', () => {
  const { pixels, ...size } = rasterise([spiral, [at(20, 20)]], SHEET, 2.5, 2);
  const decoded = decode(pngOf({ pixels, ...size }));
  expect(decoded).toMatchObject(size);
  expect(Buffer.from(pixels).equals(decoded.pixels)).toBe(true);
});

// The radius is 2.5 pixels. The dot's centre lies at 200.5, so its ink runs from 198 to 203, which
// makes 5. The last line starts at row 378 and is cut at 400, which leaves 22.
test.each([
  ['a dot', [at(100.25, 100.25)], 5, 5],
  ['a line', [at(100.25, 100.25), at(140.25, 100.25)], 85, 5],
  ['a line that leaves the sheet', [at(280.25, 190.25), at(280.25, 260)], 5, 22],
])('the picture of %s has no margins', (_, stroke, width, height) => {
  const picture = rasterise([stroke], SHEET, 2.5, 2);
  expect(picture).toMatchObject({ width, height });
  const middle = Math.floor(height / 2) * width + Math.floor(width / 2);
  expect(picture.pixels[middle]).toBe(0);
});
