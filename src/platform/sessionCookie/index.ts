/** The "set-cookie" header of an answer, which browsers keep from scripts. */
export declare function sessionCookieOf(answer: Response): string | null;
