/** Whether the answer comes from a gateway, in place of a server that is out of reach. */
export const isOutOfReach = (status: number) => [502, 503, 504].includes(status);

/**
 * Whether a status says that nobody has judged the request: the server is out of reach, or has no
 * time for it. That is never a refusal of its own, whatever the body says.
 */
export const isUnjudged = (status: number) =>
  isOutOfReach(status) || status === 408 || status === 429;
