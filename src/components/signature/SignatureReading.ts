import { pngOf } from '@/platform/drawing/png';
import { rasterise } from '@/platform/drawing/rasterise';
import type { Stroke } from '@/platform/drawing/stroke';
import { toBase64 } from '@/platform/shared/base64';

/** The pen's width in points, on the screen and in the picture. */
export const LINE_WIDTH = 2.5;

export const READING_PREFIX = 'data:image/png;base64,';

interface Sheet {
  width: number;
  height: number;
}

/** A drawing as a PNG data URL. */
export const readingOf = (strokes: Stroke[], sheet: Sheet, pixelsAPoint: number) =>
  READING_PREFIX + toBase64(pngOf(rasterise(strokes, sheet, LINE_WIDTH, pixelsAPoint)));

/**
 * A signature is readable when its data URL has this many characters: a dot or a tick hasn't the
 * detail to fill them. On a wide window more are asked for, so the picture is made finer there.
 */
export const readingRules = (windowWidth: number) =>
  windowWidth > 550
    ? { readableLength: 12_000, pixelsAPoint: 4 }
    : { readableLength: 2000, pixelsAPoint: 2 };
