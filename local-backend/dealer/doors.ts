import { Refusal } from '../core/call';
import { bearerToken, expectAppHeaders, expectHeader } from '../core/headers';
import type { World } from '../core/world';
import { dealerSessions } from '../people/dealers';

/** Anybody who calls with the app. */
export function app(headers: Headers) {
  expectHeader(headers, 'SystemName', /^Dolvenik$/);
  return expectAppHeaders(headers);
}

/** A member of a dealer's staff who is signed in. */
export function signedIn(headers: Headers, world: World) {
  const device = app(headers);
  const found = dealerSessions.find(world, bearerToken(headers));
  if (!found || found.isExpired || found.session.end) {
    throw new Refusal(401, { status: 401, message: 'Требуется авторизация' });
  }
  return { ...device, session: found.session, dealer: found.session.owner };
}
