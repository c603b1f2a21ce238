/*
 * Signs in and out through the system's browser and leaves the token requests to the shared code.
 * A caller may warm the browser up first, and calls the function it got back to release it.
 */
import { coolDownAsync, openAuthSessionAsync, warmUpAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import { log } from '../log';
import { endSessionAddress, refresh } from './identityRequests';
import { signInThrough } from './identitySignIn';
import type { IdentityClient } from './index';

const withoutWarmBrowser = (error: unknown) => log.info('No browser was warmed up', error);

export const identityClient: IdentityClient = {
  warmUp() {
    // The other system shows its browser at once.
    if (Platform.OS !== 'android') return () => undefined;
    // Not awaited: warming up only saves time, so a failure is logged and sign-in goes on without
    // it.
    warmUpAsync().catch(withoutWarmBrowser);
    return () => {
      coolDownAsync().catch(withoutWarmBrowser);
    };
  },
  signIn: (settings) =>
    signInThrough(async (address, returnAddress) => {
      const result = await openAuthSessionAsync(address, returnAddress);
      // A closed page becomes null, which signInThrough passes on as no sign-in; endSession throws
      // in the same case.
      return result.type === 'success' ? result.url : null;
    }, settings),
  refresh,
  async endSession(settings, idToken, postLogoutRedirectUrl) {
    const address = endSessionAddress(settings, idToken, postLogoutRedirectUrl);
    // In the system's browser, because that holds the server's session cookie.
    const { type } = await openAuthSessionAsync(address, postLogoutRedirectUrl);
    if (type !== 'success') throw new Error(`The identity server's page ended with "${type}"`);
  },
};
