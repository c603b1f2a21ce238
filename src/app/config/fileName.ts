import { type Shape, text } from '@/platform/shapes';

/** They turn the direction of a text: with one of them "akt\u{202e}fdp.apk" reads as a PDF. */
const DIRECTION_MARKS = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** What somebody else called a file, as it may be shown. */
export const fileName: Shape<string> = (outside) => text(outside)?.replace(DIRECTION_MARKS, '');
