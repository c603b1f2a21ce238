import { showPageInSheet } from '../shared/pageSheet';
import { endSessionAddress, refresh } from './identityRequests';
import type { IdentityClient } from './index';

/** A browser cannot follow the app's own scheme; this page is as good as empty. */
const RETURN_PAGE = '/signed-in.html';

export const identityClient: IdentityClient = {
  warmUp: () => () => undefined,
  async signIn(settings) {
    // Few sellers need it, so the first screen does not wait for it.
    const { signInThrough } = await import('./identitySignIn');
    const redirectUrl = globalThis.location.origin + RETURN_PAGE;
    return signInThrough(showPageInSheet, { ...settings, redirectUrl });
  },
  refresh,
  async endSession(settings, idToken, postLogoutRedirectUrl) {
    // The server leads back to the app's own scheme, which a browser cannot follow.
    const answer = await fetch(endSessionAddress(settings, idToken, postLogoutRedirectUrl), {
      redirect: 'manual',
    });
    if (!answer.ok && answer.type !== 'opaqueredirect') {
      throw new Error(`The identity server did not end the session, status ${answer.status}`);
    }
  },
};
