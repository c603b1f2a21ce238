/*
 * Pins down the three ways a refresh can end: with tokens, with null when the server itself
 * refuses, or with a rejection when the answer decides nothing. Each test replaces the global
 * fetch with a fake that gives one fixed answer, then calls refresh with the shared settings. No
 * test puts the real fetch back, so each must set its own answer first.
 */
import { refresh } from './identityRequests';

const settings = {
  clientId: 'dolvenik_mobile',
  clientSecret: 'S&CRET',
  redirectUrl: 'dolvenik:/callback',
  scopes: ['openid', 'offline_access'],
  additionalParameters: { acr_values: 'deviceId:7+7' },
  serviceConfiguration: {
    authorizationEndpoint: 'https://identity/connect/authorize',
    tokenEndpoint: 'https://identity/connect/token',
    endSessionEndpoint: 'https://identity/connect/endsession',
  },
};

function serverAnswers(status: number, body: string) {
  const server = jest.fn(async (_address: string, _request: RequestInit) => ({
    ok: status < 300,
    status,
    // Parses only when called, so an empty or HTML body rejects here, and the code under test must
    // cope with that.
    json: async () => JSON.parse(body),
  }));
  globalThis.fetch = server as unknown as typeof fetch;
  return server;
}

test('the refresh grant is a form that survives every character', async () => {
  const server = serverAnswers(200, '{"access_token":"A","id_token":"I","refresh_token":"R2"}');
  await expect(refresh(settings, 'R/1=')).resolves.toEqual({
    accessToken: 'A',
    idToken: 'I',
    refreshToken: 'R2',
  });
  const [address, { method, body }] = server.mock.calls[0] ?? ['', {}];
  expect([method, address]).toEqual(['POST', 'https://identity/connect/token']);
  // Reading the form back proves the escaping: a bare & would cut the secret short, and the + in
  // 7+7 would return as a space.
  expect(Object.fromEntries(new URLSearchParams(String(body)))).toEqual({
    grant_type: 'refresh_token',
    client_id: 'dolvenik_mobile',
    client_secret: 'S&CRET',
    refresh_token: 'R/1=',
    scope: 'openid offline_access',
    acr_values: 'deviceId:7+7',
  });
});

test('a server that sends no new refresh token leaves the old one in force', async () => {
  serverAnswers(200, '{"access_token":"A"}');
  await expect(refresh(settings, 'R1')).resolves.toMatchObject({ refreshToken: 'R1' });
});

test.each([
  [400, '{"error":"invalid_grant","error_description":"expired"}'],
  [200, '{"error":"invalid_client"}'],
  [401, ''],
])('status %i with %s is a refusal', async (status, body) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  serverAnswers(status, body);
  await expect(refresh(settings, 'R1')).resolves.toBeNull();
  // The 401 has an empty body, so the reason is empty too and only the warning itself is checked.
  const reason = body && JSON.parse(body).error;
  expect(warn).toHaveBeenCalledWith(expect.stringContaining(reason));
});

// An error code alone is not enough: the 503 carries one, yet its status is 500 or above, so it
// rejects.
test.each([
  [200, '{}'],
  [200, '<html>Sign in to the hotel</html>'],
  [502, '<html>Bad gateway</html>'],
  [503, '{"error":"temporarily_unavailable"}'],
  [403, '<html>Blocked by the filter</html>'],
])('status %i with %s is neither a grant nor a refusal', async (status, body) => {
  serverAnswers(status, body);
  await expect(refresh(settings, 'R1')).rejects.toThrow(String(status));
});
