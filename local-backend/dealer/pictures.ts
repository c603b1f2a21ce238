/*
 * Makes PNG files for the gateway from a coloured ground and white SVG shapes. drawnFile only
 * describes the file, while the news banners and the portraits supply size, colour and shapes.
 */
import { Resvg } from '@resvg/resvg-js';
import { PHOTO_COLORS } from '../people/dealerColleagues';
import type { GatewayFile } from './files';

/** A picture of a few shapes on a coloured ground. */
export const drawnFile = (
  source: string,
  fileUuid: string,
  { width, height, color }: { width: number; height: number; color: string },
  shapes: string,
): GatewayFile => ({
  fileUuid,
  source,
  filename: fileUuid,
  fileExtension: 'png',
  fileMimeType: 'image/png',
  // Drawing waits until the content is asked for. System fonts are not loaded, since the shapes
  // used contain no text.
  content: () =>
    new Resvg(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
        <rect width="100%" height="100%" fill="${color}"/><g fill="#fff">${shapes}</g>
      </svg>`,
      { font: { loadSystemFonts: false } },
    )
      .render()
      .asPng(),
});

/**
 * The index in the name ties each portrait to its colour's place in PHOTO_COLORS, so reordering
 * the colours changes existing portraits.
 */
export const portraits = PHOTO_COLORS.map((color, index) =>
  drawnFile(
    'profile_photo',
    `portrait-${index}`,
    { width: 128, height: 128, color },
    '<circle cx="64" cy="50" r="24"/><circle cx="64" cy="132" r="50"/>',
  ),
);
