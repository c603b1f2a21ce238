import { encode } from 'uqr';
import { pngOf } from '../../src/platform/drawing/png';

/** Pixels; enough for sharp edges on a phone's screen. */
const MODULE = 16;

/** A QR code as a PNG in base64. The border is counted in modules. */
export function qrCodePng(content: string, border: number) {
  const { size, data } = encode(content, { ecc: 'M', border });
  const side = size * MODULE;
  const pixels = new Uint8Array(side * side).map((_, place) => {
    const row = data[Math.floor(place / side / MODULE)];
    return row?.[Math.floor((place % side) / MODULE)] ? 0 : 255;
  });
  return Buffer.from(pngOf({ width: side, height: side, pixels })).toString('base64');
}
