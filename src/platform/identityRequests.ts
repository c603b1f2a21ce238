/*
 * Exchanges a refresh token for new tokens and builds the address that ends a session at the
 * identity server. The refresh sends its own request, while the session's end is only put into
 * words here and sent by the caller. Nothing is kept between calls: the settings come in with each
 * one.
 */
import type { IdentityClient, IdentityServerSettings } from './identityClient';

interface TokenAnswer {
  access_token?: string;
  id_token?: string;
  refresh_token?: string;
  error?: string;
  error_description?: string;
}

/**
 * A body that is no JSON becomes null instead of a rejection, so the status can still be looked
 * at.
 */
const readJson = (answer: Response): Promise<TokenAnswer | null> => answer.json().catch(() => null);

/** The refresh grant: a plain form, sent alike by phones and browsers. */
export const refresh: IdentityClient['refresh'] = async (settings, refreshToken) => {
  // The additional parameters come first, so a fixed field of the same name overrides them. The
  // scopes travel as one text: ['openid', 'email'] becomes "openid email".
  const form = new URLSearchParams({
    ...settings.additionalParameters,
    grant_type: 'refresh_token',
    client_id: settings.clientId,
    client_secret: settings.clientSecret,
    refresh_token: refreshToken,
    scope: settings.scopes.join(' '),
  });
  const answer = await fetch(settings.serviceConfiguration.tokenEndpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Accept: 'application/json' },
    body: form.toString(),
  });
  const tokens = await readJson(answer);
  if (!answer.ok || !tokens || tokens.error) {
    const reason = [tokens?.error, tokens?.error_description].filter(Boolean).join(': ');
    throw new Error(
      `The identity server refused new tokens (status ${answer.status}) ${reason}`.trimEnd(),
    );
  }
  if (!tokens.access_token) return null;
  return {
    accessToken: tokens.access_token,
    idToken: tokens.id_token,
    // A server that sends no new refresh token leaves the old one in force.
    refreshToken: tokens.refresh_token ?? refreshToken,
  };
};

export function endSessionAddress(
  { serviceConfiguration }: IdentityServerSettings,
  idToken: string,
  postLogoutRedirectUrl: string,
) {
  // URLSearchParams escapes both values, so a redirect such as "app:/out" goes as "app%3A%2Fout".
  const query = new URLSearchParams({
    id_token_hint: idToken,
    post_logout_redirect_uri: postLogoutRedirectUrl,
  });
  return `${serviceConfiguration.endSessionEndpoint}?${query}`;
}
