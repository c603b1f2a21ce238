import { type Shape, textLike, WrongRequest } from './shapes';

/** The ten digits after "+7", as a text. */
export const tenDigits = textLike(/^9\d{9}$/, 'a text of 10 digits that begins with 9');

/** The number with its country code, as a text. */
export const elevenDigits = textLike(/^79\d{9}$/, 'a text of 11 digits that begins with 79');

/** The ten digits as a JSON number; read as a text. */
export const tenDigitsAsNumber: Shape<string> = (value, place) => {
  if (typeof value === 'number' && /^9\d{9}$/.test(String(value))) return String(value);
  throw new WrongRequest(`${place}: a number of 10 digits that begins with 9 is expected`);
};

/** The operator's own numbers. */
export const isKumraNumber = (phoneNumber: string) => /^7?958\d{7}$/.test(phoneNumber);
