/*
 * Trades a user name and password for an access and a refresh token, using the client settings
 * from getWfmAuthConfig and checking the answer against tokenAnswer.
 */
import { answer, nullable, text } from '@/platform/shapes';
import { getWfmAuthConfig } from '../identityServer';
import { fetchWithSSL } from '../wfmRequest';

const tokenAnswer = nullable(answer({ access_token: text, refresh_token: text }));

/** The sign-in for work shifts. */
export const wfmAuth = {
  /** The user name is an e-mail address or a phone number. */
  async login(username: string, password: string, showError: boolean) {
    // No hint is passed, so additionalParameters holds no login_hint; the user name travels in its
    // own field.
    const { clientId, clientSecret, additionalParameters, scopes } = await getWfmAuthConfig();
    // Scopes become indexed fields: the first two, profile and openid, are sent as scope[0] and
    // scope[1].
    const body = new URLSearchParams({
      client_id: clientId,
      client_secret: clientSecret,
      grant_type: 'password',
      username,
      password,
      ...additionalParameters,
      ...Object.fromEntries(scopes.map((scope, index) => [`scope[${index}]`, scope])),
    }).toString();
    return tokenAnswer(
      await fetchWithSSL('/connect/token', { method: 'POST', body }, true, showError),
    );
  },
};
