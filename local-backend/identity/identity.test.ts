/*
 * Plays the app against a running back end, over HTTP: a sign-in yields a code in a redirect, and
 * the code yields tokens. The tests then repeat, alter or outlive these to see them refused. One
 * verifier serves the whole run: its hash goes out with the sign-in, and the verifier itself with
 * the token request.
 */
import { createHash, randomBytes } from 'node:crypto';
import settings from '../../settings.default.json';
import { phone, serverForTests } from '../testing/phone';

const address = serverForTests();

/**
 * 32 bytes give 43 characters of base64url, the shortest verifier that PKCE allows.
 */
const VERIFIER = randomBytes(32).toString('base64url');
const credentials = Buffer.from(`dolvenik_mobile:${settings.identityClientSecret}`);

/**
 * The changes are spread last, so a test can replace one parameter of a request that is otherwise
 * good.
 */
const authorise = (changes: Record<string, string> = {}) => {
  const query = new URLSearchParams({
    response_type: 'code',
    client_id: 'dolvenik_mobile',
    redirect_uri: 'dolvenik:/callback',
    scope: 'openid offline_access',
    state: 'mine',
    code_challenge: createHash('sha256').update(VERIFIER).digest('base64url'),
    code_challenge_method: 'S256',
    acr_values: 'deviceId:first',
    ...changes,
  });
  // The redirect is left unfollowed, because it is the answer under test and fetch can't open the
  // app's own scheme.
  return fetch(`${address()}/identity/prod/connect/authorize?${query}`, {
    method: 'POST',
    body: new URLSearchParams({ phoneNumber: '+7 958 000-00-09', password: 'Dolvenik-1' }),
    redirect: 'manual',
  });
};

async function token(form: Record<string, string>) {
  const response = await fetch(`${address()}/identity/prod/connect/token`, {
    method: 'POST',
    headers: { Authorization: `Basic ${credentials.toString('base64')}` },
    body: new URLSearchParams(form),
  });
  return { status: response.status, ...(await response.json()) };
}

test('a seller signs in with a code that only the asking app can use, and only once', async () => {
  const back = new URL((await authorise()).headers.get('location') ?? '');
  expect(back.href).toMatch(/^dolvenik:\/callback\?/);
  expect(back.searchParams.get('state')).toBe('mine');
  const code = back.searchParams.get('code') ?? '';
  const request = { grant_type: 'authorization_code', redirect_uri: 'dolvenik:/callback', code };

  const granted = await token({ ...request, code_verifier: VERIFIER });
  // The same device id as in the default acr_values, so the token is used on the device that
  // signed in.
  const device = phone('first');
  device.token = granted.access_token;
  expect((await device.call('GET', '/auth/secured/user')).answer.surname).toBe('Новикова');
  expect((await token({ ...request, code_verifier: VERIFIER })).error).toBe('invalid_grant');

  // This needs a code of its own: the first one is spent and would be refused whatever the
  // verifier.
  const stolen = new URL((await authorise()).headers.get('location') ?? '');
  const theft = { ...request, code: stolen.searchParams.get('code') ?? '' };
  expect((await token({ ...theft, code_verifier: 'guessed' })).error).toBe('invalid_grant');
});

test('a refresh token is good for one renewal, until the session ends', async () => {
  const back = new URL((await authorise()).headers.get('location') ?? '');
  const first = await token({
    grant_type: 'authorization_code',
    redirect_uri: 'dolvenik:/callback',
    code: back.searchParams.get('code') ?? '',
    code_verifier: VERIFIER,
  });
  const renew = (refresh_token: string) => token({ grant_type: 'refresh_token', refresh_token });
  const second = await renew(first.refresh_token);
  expect(second.access_token).toBeTruthy();
  expect((await renew(first.refresh_token)).error).toBe('invalid_grant');

  // The hint is the second id token, since the renewal removed the grant that held the first.
  const end = new URLSearchParams({
    id_token_hint: second.id_token,
    post_logout_redirect_uri: 'dolvenik:/signout-callback-oidc',
  });
  await fetch(`${address()}/identity/prod/connect/endsession?${end}`, { redirect: 'manual' });
  // This token was not renewed before, so a spent token can't be the reason for the refusal; the
  // ended session is.
  expect((await renew(second.refresh_token)).error).toBe('invalid_grant');
});

test('codes are never sent to a foreign address', async () => {
  const response = await authorise({ redirect_uri: 'https://elsewhere.example/callback' });
  expect([response.status, response.headers.get('location')]).toEqual([400, null]);
});
