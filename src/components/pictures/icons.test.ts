/*
 * Compares the icon table with the files on disk, so that a missing density, a wrong size or a
 * mismatched name fails here. Paths begin at src, so the tests must run from the project's root.
 */
import { readFileSync } from 'node:fs';
import { icons } from './icons';

/**
 * These two are components and have no picture file, so they are left out of the loop.
 */
const { CheckMarkSvg, SimStatusIcon, ...pictures } = icons;

/** The picture's file without its ending, as the bundler would find it. */
const fileOf = (source: unknown) =>
  /src\/assets\/.*(?=\.png)/.exec((source as { testUri: string }).testUri)?.[0] ?? '';
/**
 * A PNG starts with an 8-byte signature and the 8-byte head of its first chunk; width and height
 * follow as two big-endian numbers of 4 bytes each.
 */
const pixelSize = (file: string) => readFileSync(file).subarray(16, 24);

test('every picture lies under its own name, in each density and as a vector for browsers', () => {
  for (const [name, source] of Object.entries(pictures)) {
    const file = fileOf(source);
    expect(file.split('/').at(-1)).toBe(name === 'Copy' ? 'copy' : name);

    const size = pixelSize(`${file}.png`);
    const [width, height] = [size.readUInt32BE(0), size.readUInt32BE(4)];
    for (const density of [2, 3]) {
      const dense = pixelSize(`${file}@${density}x.png`);
      expect([dense.readUInt32BE(0), dense.readUInt32BE(4)]).toEqual([
        width * density,
        height * density,
      ]);
    }
    // The vector must state the size of the plain PNG, not of a denser one, with width directly
    // before height.
    expect(readFileSync(`${file}.svg`, 'utf8')).toContain(`width="${width}" height="${height}"`);
  }
});
