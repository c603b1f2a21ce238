import { log } from '../log';
import { isUnjudged } from '../network/unjudged';
import { withTimeLimit } from '../shared/timeLimit';
import type { IdentityClient, IdentityServerSettings, IdentityTokens } from './index';

interface TokenAnswer {
  access_token?: string;
  id_token?: string;
  refresh_token?: string;
  error?: string;
  error_description?: string;
}

/** Left to itself, a phone may wait for an answer without end. */
const LONGEST_WAIT = 60_000;

/** The server's own no. Every other failure is silence: no answer, or one of something in between. */
class Refusal extends Error {}

async function readWhole(answer: Response) {
  const tokens: TokenAnswer | null = await answer.json().catch(() => null);
  return { answer, tokens };
}

/**
 * Trades a grant for tokens: a plain form, sent alike by phones and browsers. A server that sends no
 * new refresh token leaves the old one in force.
 */
export async function requestTokens(
  { clientId, clientSecret, serviceConfiguration }: IdentityServerSettings,
  grant: Record<string, string>,
  oldRefreshToken = '',
): Promise<IdentityTokens> {
  const form = new URLSearchParams({
    ...grant,
    client_id: clientId,
    client_secret: clientSecret,
  });
  const { answer, tokens } = await withTimeLimit(LONGEST_WAIT, (signal) =>
    fetch(serviceConfiguration.tokenEndpoint, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded', Accept: 'application/json' },
      body: form.toString(),
      signal,
    }).then(readWhole),
  );
  const { ok, status } = answer;
  const isRefused = tokens && (tokens.error || !ok) && status < 500 && !isUnjudged(status);
  // Only the server itself says 401, be it without a word.
  if (isRefused || status === 401) {
    const reason = [tokens?.error, tokens?.error_description].filter(Boolean).join(': ');
    throw new Refusal(`The identity server refused new tokens: ${reason}`);
  }
  if (!ok || !tokens?.access_token) {
    throw new Error(`The identity server gave no tokens, status ${status}`);
  }
  return {
    accessToken: tokens.access_token,
    idToken: tokens.id_token,
    refreshToken: tokens.refresh_token ?? oldRefreshToken,
  };
}

export const refresh: IdentityClient['refresh'] = (settings, refreshToken) =>
  requestTokens(
    settings,
    {
      ...settings.additionalParameters,
      grant_type: 'refresh_token',
      refresh_token: refreshToken,
      scope: settings.scopes.join(' '),
    },
    refreshToken,
  ).catch((failure) => {
    if (!(failure instanceof Refusal)) throw failure;
    log.warn(failure.message);
    return null;
  });

export function endSessionAddress(
  { serviceConfiguration }: IdentityServerSettings,
  idToken: string,
  postLogoutRedirectUrl: string,
) {
  const query = new URLSearchParams({
    id_token_hint: idToken,
    post_logout_redirect_uri: postLogoutRedirectUrl,
  });
  return `${serviceConfiguration.endSessionEndpoint}?${query}`;
}
