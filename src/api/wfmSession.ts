import { store } from '@/app/store/store';
import { type IdentityTokens, identityClient } from '@/platform/identityClient';
import { getCurrenWfmConfig } from './identityServer';
import { getText, setValue } from './protectedStore';

/**
 * Whether the seller's own session is one of the identity server. The flag alone doesn't tell: the
 * sign-in for work shifts sets it too, perhaps with a colleague's account.
 */
export function isSingleSignOn() {
  const { isWfmAuthenticated, phoneNumber } = store.getState().persist;
  return isWfmAuthenticated && !phoneNumber;
}

let session: { refreshing?: Promise<IdentityTokens | null> } = {};

/** Gives the question whether the workforce-management session of this moment still lasts. */
export function rememberWfmSession() {
  const own = session;
  return () => own === session;
}

/** Nothing that is on its way counts any more. */
export function dropWfmAnswers() {
  session = {};
}

async function refresh() {
  const lasts = rememberWfmSession();
  const refreshToken = (await getText('wfmRefreshToken')) ?? '';
  const config = await getCurrenWfmConfig();
  const tokens = await identityClient.refresh(config, refreshToken);
  if (!lasts()) throw new Error('The session has ended meanwhile');
  if (!tokens) return null;
  await Promise.all([
    setValue('wfmAccessToken', tokens.accessToken),
    tokens.idToken && setValue('wfmIdToken', tokens.idToken),
    setValue('wfmRefreshToken', tokens.refreshToken),
  ]);
  return tokens;
}

/**
 * Renews and stores the identity server's tokens. Gives nothing when the server refuses, and fails
 * when nobody knows: then the session goes on as it was. A refresh token is good once, so whoever asks while
 * a refresh is under way takes its outcome.
 */
export function refreshWfmTokens() {
  const own = session;
  own.refreshing ??= refresh().finally(() => {
    own.refreshing = undefined;
  });
  return own.refreshing;
}
