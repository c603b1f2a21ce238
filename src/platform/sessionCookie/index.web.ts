/** The local back end repeats the header under a name that a browser hands out. */
export const sessionCookieOf = (answer: Response) => answer.headers.get('x-set-cookie');
