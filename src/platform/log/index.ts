/**
 * The device log. Whoever writes here names no secret: no token, password, code or body,
 * and of an address only the path without its query.
 */
export const log = {
  info: (text: string, ...details: unknown[]) => console.info(text, ...details),
  warn: (text: string, ...details: unknown[]) => console.warn(text, ...details),
};
