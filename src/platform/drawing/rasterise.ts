import { lineOf, type Point, type Stroke } from './stroke';

/** A picture in shades of grey, row by row, from 0 for black to 255 for white. */
export interface GreyPicture {
  width: number;
  height: number;
  pixels: Uint8Array;
}

const WHITE = 255;
/** In pixels; shorter pieces would not make a curve any rounder. */
const PIECE_LENGTH = 4;
/** What covers less of a row of pixels cannot be seen. */
const FAINT = 0.01;

/** Darkens the pixels around a straight piece of a line, those at its edge only in part. */
function drawPiece({ width, height, pixels }: GreyPicture, from: Point, to: Point, radius: number) {
  const reach = radius + 0.5;
  const left = Math.max(0, Math.floor(Math.min(from.x, to.x) - reach));
  const right = Math.min(width, Math.ceil(Math.max(from.x, to.x) + reach));
  const top = Math.max(0, Math.floor(Math.min(from.y, to.y) - reach));
  const bottom = Math.min(height, Math.ceil(Math.max(from.y, to.y) + reach));
  const alongX = to.x - from.x;
  const alongY = to.y - from.y;
  const squaredLength = alongX * alongX + alongY * alongY || 1;

  for (let y = top; y < bottom; y += 1) {
    for (let x = left; x < right; x += 1) {
      const aheadX = x + 0.5 - from.x;
      const aheadY = y + 0.5 - from.y;
      const nearest = (aheadX * alongX + aheadY * alongY) / squaredLength;
      const part = Math.min(Math.max(nearest, 0), 1);
      const awayX = aheadX - part * alongX;
      const awayY = aheadY - part * alongY;
      const squaredDistance = awayX * awayX + awayY * awayY;
      if (squaredDistance >= reach * reach) continue;
      const covered = Math.min(1, reach - Math.sqrt(squaredDistance));
      const shade = Math.round(WHITE * (1 - covered));
      const pixel = y * width + x;
      if (shade < (pixels[pixel] ?? 0)) pixels[pixel] = shade;
    }
  }
}

/**
 * Draws strokes in black, `scale` pixels a point, and takes the picture as large as what is drawn.
 * What runs over the edge of the sheet is cut off.
 */
export function rasterise(
  strokes: Stroke[],
  sheet: { width: number; height: number },
  lineWidth: number,
  scale: number,
): GreyPicture {
  const radius = (lineWidth / 2) * scale;
  const seen = radius - FAINT;
  const lines = strokes.map((stroke) =>
    lineOf(stroke, PIECE_LENGTH / scale).map(({ x, y }) => ({ x: x * scale, y: y * scale })),
  );
  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { x, y } of lines.flat()) {
    left = Math.min(left, Math.floor(x - seen));
    top = Math.min(top, Math.floor(y - seen));
    right = Math.max(right, Math.ceil(x + seen));
    bottom = Math.max(bottom, Math.ceil(y + seen));
  }

  left = Math.max(left, 0);
  top = Math.max(top, 0);
  const width = Math.min(right, Math.ceil(sheet.width * scale)) - left;
  const height = Math.min(bottom, Math.ceil(sheet.height * scale)) - top;
  const picture = { width, height, pixels: new Uint8Array(width * height).fill(WHITE) };
  for (const line of lines) {
    let last: Point | undefined;
    for (const { x, y } of line) {
      const next = { x: x - left, y: y - top };
      drawPiece(picture, last ?? next, next, radius);
      last = next;
    }
  }
  return picture;
}
