/*
 * Trades a code, a refresh token or a password for a set of tokens, and ends sessions at sign-out.
 * Whichever way the caller comes, its client is checked first, then a session is begun or found,
 * and grantTokens issues the tokens and remembers the grant under the new refresh token. Renewal
 * and sign-out meet in that memory: sign-out marks the session as ended, and the next renewal sees
 * the mark and refuses.
 */
import { createHash, randomUUID } from 'node:crypto';
import { call, Refusal } from '../core/call';
import { anybody } from '../core/headers';
import { buildSettings } from '../core/settings';
import { oneOf, optional, record, text } from '../core/shapes';
import { signToken } from '../core/tokens';
import { inSeconds, memory, now, type World } from '../core/world';
import { fullName, type Seller, sellerByLogin, sellerSessions } from '../people/sellers';
import type { Session } from '../people/sessions';
import { redeem } from './authorisation';
import { CLIENT, expectOwnAddress, redirect, refused } from './client';

interface Grant {
  /**
   * The same object passes from grant to grant at each renewal, so setting its end once is enough
   * to stop the next one.
   */
  session: Session<Seller>;
  scope: string;
  /**
   * Kept to find the session at sign-out, where the app sends its id token and not the refresh
   * token.
   */
  idToken: string;
}

/** By refresh token; each is good for one renewal. */
const grants = memory(() => new Map<string, Grant>());

function grantTokens(world: World, session: Session<Seller>, scope: string) {
  // The exp of a JWT counts in seconds, so the clock is converted first; tokenLifetime is in
  // seconds already and also serves as expires_in.
  const idToken = signToken(world, {
    aud: CLIENT,
    sub: String(session.owner.userId),
    name: fullName(session.owner),
    exp: inSeconds(now(world)) + world.tokenLifetime,
  });
  const refreshToken = randomUUID();
  grants(world).set(refreshToken, { session, scope, idToken });
  return {
    access_token: sellerSessions.tokenFor(world, session),
    id_token: idToken,
    refresh_token: refreshToken,
    token_type: 'Bearer',
    expires_in: world.tokenLifetime,
    scope,
  };
}

/** The password grant names each scope in a field of its own. */
const SCOPE_FIELDS = [0, 1, 2, 3, 4].map((place) => `scope[${place}]`);

/**
 * Only grant_type is required here, because each kind of grant needs other fields; the function
 * that serves it checks its own.
 */
const request = record(
  {
    grant_type: oneOf('authorization_code', 'refresh_token', 'password'),
    username: optional(text),
    password: optional(text),
    acr_values: optional(text),
    ...Object.fromEntries(SCOPE_FIELDS.map((name) => [name, optional(text)])),
    code: optional(text),
    redirect_uri: optional(text),
    code_verifier: optional(text),
    refresh_token: optional(text),
    client_id: optional(text),
    client_secret: optional(text),
  },
  { others: true },
);

type TokenRequest = ReturnType<typeof request>;

/** A client names itself in the "Authorization" header or in the form. */
function checkClient(world: World, form: TokenRequest, authorization: string | null) {
  const [, basic] = /^Basic (.+)$/.exec(authorization ?? '') ?? [];
  // Both ways end in one "id:secret" text, so a single comparison serves them. A form without the
  // two fields gives "undefined:undefined", which is refused.
  const given = basic
    ? Buffer.from(basic, 'base64').toString()
    : `${form.client_id}:${form.client_secret}`;
  if (given !== `${CLIENT}:${buildSettings(world).identityClientSecret}`) {
    throw new Refusal(401, { error: 'invalid_client' });
  }
}

function signIn(world: World, { code = '', redirect_uri, code_verifier = '' }: TokenRequest) {
  const consent = redeem(world, code);
  const challenge = createHash('sha256').update(code_verifier).digest('base64url');
  // An unknown, spent or expired code leaves the consent undefined, which can't equal the hash, so
  // past this check the consent is there. The redirect address must be the very text given at the
  // sign-in.
  if (consent?.challenge !== challenge || consent.redirectUri !== redirect_uri) {
    throw refused('invalid_grant', 'the code is not good, or not for this caller');
  }
  const session = sellerSessions.begin(world, consent.seller, consent.deviceId);
  return grantTokens(world, session, consent.scope);
}

/** The sign-in for work shifts. */
function signInByPassword(world: World, form: TokenRequest) {
  const [, deviceId] = /^deviceId:(.+)$/.exec(form.acr_values ?? '') ?? [];
  if (!deviceId) throw refused('invalid_request', 'acr_values names no device');
  // Gathers the scope fields that were sent: "openid" in scope[0] and "wfm" in scope[1] give a
  // list of two, joined below to "openid wfm". Absent fields drop out.
  const scopes = Object.entries(form).flatMap(([name, scope]) =>
    SCOPE_FIELDS.includes(name) ? (scope ?? []) : [],
  );
  if (!scopes.includes('wfm')) throw refused('invalid_scope', 'the scope "wfm" is missing');
  const seller = sellerByLogin(world, form.username ?? '');
  if (seller?.standing !== 'registered' || seller.password !== form.password) {
    throw refused('invalid_grant', 'the login or the password is wrong');
  }
  const session = sellerSessions.begin(world, seller, deviceId, { isBeside: true });
  return grantTokens(world, session, scopes.join(' '));
}

function renew(world: World, { refresh_token = '' }: TokenRequest) {
  const grant = grants(world).get(refresh_token);
  // Removed whether or not the renewal succeeds, so a second try with the same token finds no
  // grant.
  grants(world).delete(refresh_token);
  if (!grant || grant.session.end) throw refused('invalid_grant', 'the session has ended');
  return grantTokens(world, grant.session, grant.scope);
}

export const tokens = [
  call(
    'POST /connect/token',
    (headers) => headers.get('Authorization'),
    { form: request },
    ({ body, caller, world }) => {
      // Comes before any grant is looked up, so a caller that fails here spends neither a code nor
      // a refresh token.
      checkClient(world, body, caller);
      if (body.grant_type === 'password') return signInByPassword(world, body);
      return body.grant_type === 'refresh_token' ? renew(world, body) : signIn(world, body);
    },
  ),

  call(
    'GET /connect/endsession',
    anybody,
    {
      query: record(
        { id_token_hint: text, post_logout_redirect_uri: text, state: optional(text) },
        { others: true },
      ),
    },
    ({ query, world, origin }) => {
      expectOwnAddress(query.post_logout_redirect_uri, origin);
      // Only the id token issued with a refresh token still held here is found, because a renewal
      // drops the older pair. With no match nothing ends, and the redirect follows all the same.
      for (const { idToken, session } of grants(world).values()) {
        if (idToken === query.id_token_hint) session.end = 'signed out';
      }
      return redirect(query.post_logout_redirect_uri, { state: query.state });
    },
  ),
];
