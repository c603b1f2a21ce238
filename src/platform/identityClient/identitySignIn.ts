import { AuthRequest } from 'expo-auth-session';
import { requestTokens } from './identityRequests';
import type { IdentityServerSettings, IdentityTokens } from './index';

/** Shows a page until it leads to the return address; gives that, or nothing once it is closed. */
type ShowPage = (address: string, returnAddress: string) => Promise<string | null>;

/** The user signs in at the server's own page, and its answer is traded for tokens. */
export async function signInThrough(
  showPage: ShowPage,
  settings: IdentityServerSettings,
): Promise<IdentityTokens | null> {
  const { clientId, redirectUrl, scopes, additionalParameters, serviceConfiguration } = settings;
  const request = new AuthRequest({
    clientId,
    redirectUri: redirectUrl,
    scopes,
    extraParams: additionalParameters,
  });
  const address = await request.makeAuthUrlAsync(serviceConfiguration);
  const answer = await showPage(address, redirectUrl);
  if (answer === null) return null;

  // An answer to any other request than this one is an error here too.
  const result = request.parseReturnUrl(answer);
  if (result.type !== 'success') {
    const reason = result.type === 'error' ? result.error?.code : result.type;
    throw new Error(`The identity server did not let the user sign in: ${reason}`);
  }
  return requestTokens(settings, {
    grant_type: 'authorization_code',
    code: result.params.code ?? '',
    redirect_uri: redirectUrl,
    code_verifier: request.codeVerifier ?? '',
  });
}
