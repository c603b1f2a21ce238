import { getText } from './protectedStore';
import { isOfCurrentSession } from './tokenRefresh';

/**
 * Gives the question whether the session of this moment still lasts. An answer that comes after a
 * sign-out must not become the next seller's outlet or profile.
 */
export async function rememberSession() {
  const sessionToken = await getText('token');
  return () => isOfCurrentSession({ sessionToken });
}
