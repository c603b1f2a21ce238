import { deflateSync } from 'node:zlib';
import { chunk, FILE_START } from '../src/platform/drawing/png';

interface Image {
  width: number;
  height: number;
  /** Red, green, blue and opacity of each pixel, the colours multiplied by the opacity. */
  pixels: Uint8Array;
}

type Colour = [red: number, green: number, blue: number, opacity: number];

function colourAt(pixels: Uint8Array, start: number): Colour {
  const [red = 0, green = 0, blue = 0, opacity = 0] = pixels.subarray(start, start + 4);
  const plain = (value: number) => (opacity ? Math.round((value * 255) / opacity) : 0);
  return [plain(red), plain(green), plain(blue), opacity];
}

/** One number for all colours that lie closer together than `distance`. */
const keyOf = (colour: Colour, distance: number) =>
  colour.reduce((key, value) => key * 256 + Math.round(value / distance), 0);

/**
 * At most 256 colours: neighbours are taken together, and the most frequent one stands for all, so
 * flat areas keep their exact colour.
 */
function choosePalette(colours: Colour[]) {
  const counts = new Map<number, { colour: Colour; count: number }>();
  for (const colour of colours) {
    const key = keyOf(colour, 1);
    const known = counts.get(key);
    if (known) known.count += 1;
    else counts.set(key, { colour, count: 1 });
  }
  const byFrequency = [...counts.values()].sort((a, b) => b.count - a.count);

  for (let distance = 1; ; distance += 1) {
    const palette = new Map<number, Colour>();
    for (const { colour } of byFrequency) {
      const key = keyOf(colour, distance);
      if (!palette.has(key)) palette.set(key, colour);
    }
    if (palette.size > 256) continue;
    // A PNG lists the opacity of its first colours only, so those that have one come first.
    const entries = [...palette].sort(([, a], [, b]) => a[3] - b[3]);
    const places = new Map(entries.map(([key], place) => [key, place]));
    return {
      palette: entries.map(([, colour]) => colour),
      placeOf: (colour: Colour) => places.get(keyOf(colour, distance)) ?? 0,
    };
  }
}

/** A PNG with a palette: a good half smaller than one that spells out every pixel. */
export function encodePng({ width, height, pixels }: Image) {
  const colours = Array.from({ length: width * height }, (_, pixel) => colourAt(pixels, pixel * 4));
  const { palette, placeOf } = choosePalette(colours);

  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8);
  // Each row begins with a byte that says that it is stored as it is.
  const rows = Buffer.alloc((width + 1) * height);
  for (const [pixel, colour] of colours.entries()) {
    rows[pixel + Math.floor(pixel / width) + 1] = placeOf(colour);
  }
  const opacities = palette.map(([, , , opacity]) => opacity).filter((opacity) => opacity < 255);

  return Buffer.concat([
    Buffer.from(FILE_START),
    chunk('IHDR', header),
    chunk(
      'PLTE',
      palette.flatMap((colour) => colour.slice(0, 3)),
    ),
    ...(opacities.length ? [chunk('tRNS', opacities)] : []),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', []),
  ]);
}

/** The browser's icon file: one PNG behind a short list of contents. */
export function encodeIco(image: Image) {
  const png = encodePng(image);
  const contents = Buffer.alloc(22);
  contents.writeUInt16LE(1, 2);
  contents.writeUInt16LE(1, 4);
  contents.set([image.width, image.height], 6);
  contents.writeUInt32LE(png.length, 14);
  contents.writeUInt32LE(contents.length, 18);
  return Buffer.concat([contents, png]);
}
