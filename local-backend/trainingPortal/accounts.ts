import { randomBytes, randomUUID } from 'node:crypto';
import type { ToTry } from '../core/toTry';
import { memory, type World } from '../core/world';
import { PASSWORD } from '../people/password';

interface PortalAccount {
  login: string;
  /** The newest first. */
  passwords: string[];
  /** The 10 digits after "+7". */
  phoneNumber: string;
  isLearner: boolean;
  /** Where it is not the login. */
  email?: string;
  /** What the two cookies of a page request must hold. */
  session?: { id: string; accessToken: string };
}

const startingAccounts = (): PortalAccount[] => [
  {
    login: 'smirnova',
    passwords: [PASSWORD],
    phoneNumber: '9580000001',
    isLearner: false,
    email: 'a.smirnova@salon.example',
  },
  { login: 'stazher', passwords: [PASSWORD], phoneNumber: '9580000011', isLearner: true },
];

export const portalAccounts = memory(startingAccounts);

/** Who holds which refresh token. */
const refreshTokens = memory(() => new Map<string, PortalAccount>());

export const accountOfRefreshToken = (world: World, token: string) =>
  refreshTokens(world).get(token);

export const accountOfCookies = (world: World, sessionId?: string, accessToken?: string) =>
  portalAccounts(world).find(
    ({ session }) => session && session.id === sessionId && session.accessToken === accessToken,
  );

/** Answers with new tokens and a new session for an account, whose older ones end. */
export function answerWithSession(world: World, account: PortalAccount) {
  for (const [token, holder] of refreshTokens(world)) {
    if (holder === account) refreshTokens(world).delete(token);
  }
  const refresh_token = randomUUID();
  refreshTokens(world).set(refresh_token, account);
  const access_token = randomBytes(24).toString('hex');
  account.session = { id: randomBytes(8).toString('hex'), accessToken: access_token };
  const cookie = `SessionID=${account.session.id}; Path=/; HttpOnly`;
  return Response.json(
    { access_token, refresh_token, token_type: 'Bearer', message: '' },
    // Browsers keep the "set-cookie" header from scripts, so it comes under a second name too.
    { headers: { 'set-cookie': cookie, 'x-set-cookie': cookie } },
  );
}

export const portalToTry: ToTry = {
  title: 'Training portal',
  how: `The tab "Развитие"; the password is ${PASSWORD}. Letters appear on the console; to follow the link of one, type dolvenikPhone.appLinks.open('<link>') at the browser's console.`,
  things: [
    ['smirnova', 'an account with two courses'],
    ['stazher', 'a trainee, who is refused'],
    ['a.smirnova@salon.example', 'gets a letter when the password is forgotten'],
  ],
};
