/**
 * React Native's fetch does not keep this header from scripts; null when the answer has none.
 */
export const sessionCookieOf = (answer: Response) => answer.headers.get('set-cookie');
