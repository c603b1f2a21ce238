import type { IdentityClient } from './identityClient';
import { endSessionAddress, refresh } from './identityRequests';

export const identityClient: IdentityClient = {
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
