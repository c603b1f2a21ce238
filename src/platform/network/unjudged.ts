/**
 * Whether a status says that nobody has judged the request: the server is out of reach, or has no
 * time for it. That is never a refusal of its own, whatever the body says.
 */
export const isUnjudged = (status: number) => [408, 429, 502, 503, 504].includes(status);
