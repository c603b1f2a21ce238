/*
 * Renews tokens by a plain request, but ends a session on a page in the system's browser.
 */
import { openAuthSessionAsync } from 'expo-web-browser';
import type { IdentityClient } from './identityClient';
import { endSessionAddress, refresh } from './identityRequests';

export const identityClient: IdentityClient = {
  refresh,
  async endSession(settings, idToken, postLogoutRedirectUrl) {
    const address = endSessionAddress(settings, idToken, postLogoutRedirectUrl);
    // In the system's browser, because that holds the server's session cookie.
    const { type } = await openAuthSessionAsync(address, postLogoutRedirectUrl);
    // A page closed before it leads back rejects too, so it cannot pass for an ended session.
    if (type !== 'success') throw new Error(`The identity server's page ended with "${type}"`);
  },
};
