/** A client is known by long numbers: of a phone, a document, a SIM card. */
const LONG_NUMBER = /\d(?:[ ()-]*\d){6,}/g;

function textOf(detail: unknown) {
  const words = String(detail);
  // A parser's complaint quotes what it read.
  if (words.startsWith('SyntaxError')) return 'SyntaxError';
  if (words === '[object Object]') return JSON.stringify(detail);
  const stack = __DEV__ && detail instanceof Error ? detail.stack : undefined;
  return stack?.includes(words) ? stack : words;
}

const masked = (parts: unknown[]) => parts.map((part) => textOf(part).replace(LONG_NUMBER, '***'));

/**
 * The device log. Whoever writes here names no secret: no token, password, code or body,
 * and of an address only the path without its query.
 */
export const log = {
  info: (text: string, ...details: unknown[]) => console.info(...masked([text, ...details])),
  warn: (text: string, ...details: unknown[]) => console.warn(...masked([text, ...details])),
};
