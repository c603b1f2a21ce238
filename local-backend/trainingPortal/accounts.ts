import { randomBytes, randomUUID } from 'node:crypto';
import { memory, type World } from '../core/world';
import { PASSWORD } from '../people/password';

interface PortalAccount {
  login: string;
  /** The newest first. */
  passwords: string[];
  /** The 10 digits after "+7". */
  phoneNumber: string;
  isLearner: boolean;
}

const startingAccounts = (): PortalAccount[] => [
  { login: 'smirnova', passwords: [PASSWORD], phoneNumber: '9580000001', isLearner: false },
  { login: 'stazher', passwords: [PASSWORD], phoneNumber: '9580000011', isLearner: true },
];

export const portalAccounts = memory(startingAccounts);

/** Who holds which refresh token. */
const refreshTokens = memory(() => new Map<string, PortalAccount>());

export const accountOfRefreshToken = (world: World, token: string) =>
  refreshTokens(world).get(token);

/** New tokens for an account, whose older ones end. */
export function issuePortalTokens(world: World, account: PortalAccount) {
  for (const [token, holder] of refreshTokens(world)) {
    if (holder === account) refreshTokens(world).delete(token);
  }
  const refreshToken = randomUUID();
  refreshTokens(world).set(refreshToken, account);
  return {
    access_token: randomBytes(24).toString('hex'),
    refresh_token: refreshToken,
    token_type: 'Bearer',
    message: '',
  };
}

/** Browsers keep the "set-cookie" header from scripts, so it comes under a second name too. */
export function answerWithSession(answer: unknown, attributes = '') {
  const cookie = `SessionID=${randomBytes(8).toString('hex')}${attributes}`;
  return Response.json(answer, { headers: { 'set-cookie': cookie, 'x-set-cookie': cookie } });
}
