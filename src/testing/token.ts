/** A token with these claims; nothing checks its signature on the phone. */
export const tokenOf = (claims: unknown) =>
  `head.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.signature`;
