/*
 * Plays a whole sign-in without a browser or a server. A function stands for the person at the
 * page: it gets the query of the address that was built and gives back the return address, or null
 * for a closed page. The back end's double records what is sent, so the tests can compare the
 * first request with the trade that follows, or show that no trade took place.
 */
import { createHash } from 'node:crypto';
import { playBackEnd } from '@/testing/backEnd';
import { signInThrough } from './identitySignIn';

/** On phones this is native code. */
jest.mock('expo-crypto', () => {
  const crypto = jest.requireActual<typeof import('node:crypto')>('node:crypto');
  return {
    CryptoDigestAlgorithm: { SHA256: 'sha256' },
    CryptoEncoding: { BASE64: 'base64' },
    getRandomValues: (bytes: Uint8Array) => crypto.webcrypto.getRandomValues(bytes),
    // The encoding asked for is not looked at: the digest is plain base64, the one encoding that
    // the mock offers.
    digestStringAsync: async (algorithm: string, text: string) =>
      crypto.createHash(algorithm).update(text).digest('base64'),
  };
});

const settings = {
  clientId: 'dolvenik_mobile',
  clientSecret: 'S&CRET',
  redirectUrl: 'dolvenik:/callback',
  scopes: ['openid', 'wfm'],
  additionalParameters: { acr_values: 'deviceId:7', login_hint: '9580000009' },
  serviceConfiguration: {
    authorizationEndpoint: 'https://identity/connect/authorize',
    tokenEndpoint: 'https://identity/connect/token',
    endSessionEndpoint: 'https://identity/connect/endsession',
  },
};

/** The person at the server's page: sees the request, and leads back with an answer. */
const person = (answer: (request: URLSearchParams) => string | null) =>
  jest.fn(async (address: string, _returnAddress: string) => answer(new URL(address).searchParams));

test('the code is traded for tokens with the proof that this app asked for it', async () => {
  const sent = playBackEnd(() => ({
    body: { access_token: 'A', id_token: 'I', refresh_token: 'R' },
  }));
  // The state must be echoed, as it is new for each request and a wrong one is an error. The code
  // is escaped here, so C%2B1 has to arrive in the trade as C+1.
  const page = person((request) => `dolvenik:/callback?code=C%2B1&state=${request.get('state')}`);
  await expect(signInThrough(page, settings)).resolves.toEqual({
    accessToken: 'A',
    idToken: 'I',
    refreshToken: 'R',
  });

  const [address = '', returnAddress] = page.mock.calls[0] ?? [];
  expect(returnAddress).toBe('dolvenik:/callback');
  const asked = Object.fromEntries(new URL(address).searchParams);
  expect(asked).toEqual({
    response_type: 'code',
    client_id: 'dolvenik_mobile',
    redirect_uri: 'dolvenik:/callback',
    scope: 'openid wfm',
    acr_values: 'deviceId:7',
    login_hint: '9580000009',
    state: expect.stringMatching(/^\w{10,}$/),
    code_challenge_method: 'S256',
    code_challenge: expect.any(String),
  });
  const traded = Object.fromEntries(new URLSearchParams(String(sent[0]?.body)));
  expect(traded).toMatchObject({
    grant_type: 'authorization_code',
    code: 'C+1',
    redirect_uri: 'dolvenik:/callback',
    client_secret: 'S&CRET',
  });
  // The verifier goes out only with the trade, while its hash went ahead in the address. Hashing
  // it again, in base64url, must give the same challenge, which ties the two requests together.
  const proof = createHash('sha256').update(String(traded.code_verifier)).digest('base64url');
  expect(proof).toBe(asked.code_challenge);
});

// The first answer carries a code but a foreign state; the second has the right state but an error
// in place of a code.
test.each([
  ['of another request', () => 'dolvenik:/callback?code=C&state=other', 'state_mismatch'],
  [
    'that refuses',
    (request: URLSearchParams) =>
      `dolvenik:/callback?error=access_denied&state=${request.get('state')}`,
    'access_denied',
  ],
])('an answer %s signs nobody in', async (_, answer, reason) => {
  const sent = playBackEnd(() => ({ body: { access_token: 'A' } }));
  await expect(signInThrough(person(answer), settings)).rejects.toThrow(reason);
  // Both fail before the trade, so a code that came with the wrong state is never sent on.
  expect(sent).toEqual([]);
});

test('a page that the user closes is no failure', async () => {
  const sent = playBackEnd(() => ({}));
  await expect(
    signInThrough(
      person(() => null),
      settings,
    ),
  ).resolves.toBeNull();
  // Null ends the sign-in before an answer is parsed or a token asked for.
  expect(sent).toEqual([]);
});
