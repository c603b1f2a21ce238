import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const WIDTH = 640;
const HEIGHT = 480;
const NARROW = 2;

/** Of "Interleaved 2 of 5": which of a digit's five elements are wide. */
const DIGITS = '00110 10001 01001 11000 00101 10100 01100 00011 10010 01010'.split(' ');

/** The widths of bars and spaces in turn: of two digits the first is the bars, the second the spaces. */
function elementsOf(digits: string) {
  const pairs = (digits.match(/../g) ?? []).flatMap(([bars, spaces]) =>
    [0, 1, 2, 3, 4].flatMap((place) =>
      [bars, spaces].map((digit) => DIGITS[Number(digit)]?.[place]),
    ),
  );
  return [...'0000', ...pairs, ...'100'].map((isWide) => (isWide === '1' ? 3 : 1) * NARROW);
}

/** Arguments with which Chromium's camera shows the barcode of a card. */
export function cameraShowing(icc: string) {
  const code = elementsOf(icc).flatMap((width, place) => Array(width).fill(place % 2 ? 235 : 16));
  const row = Buffer.alloc(WIDTH, 235);
  row.set(code, Math.floor((WIDTH - code.length) / 2));
  const film = Buffer.concat([
    Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F5:1 Ip A1:1 C420jpeg\nFRAME\n`),
    Buffer.alloc(WIDTH * HEIGHT, row),
    Buffer.alloc((WIDTH * HEIGHT) / 2, 128),
  ]);

  const folder = join(__dirname, '..', 'dist');
  const file = join(folder, `barcode-${icc}.y4m`);
  mkdirSync(folder, { recursive: true });
  // Another worker's browser may be showing it.
  writeFileSync(`${file}.${process.pid}`, film);
  renameSync(`${file}.${process.pid}`, file);
  return [
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    `--use-file-for-fake-video-capture=${file}`,
  ];
}
