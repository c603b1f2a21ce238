import { Refusal } from '../core/call';
import { bearerToken, expectAppHeaders, expectHeader, expectNoHeader } from '../core/headers';
import type { World } from '../core/world';
import { dealerSessions } from '../people/dealers';

/** The gateway names the status in the body too, and the app goes by that. */
export const refusal = (status: number, message: string) =>
  new Refusal(status, { status, message });

const expectSystemName = (headers: Headers) => expectHeader(headers, 'SystemName', /^Dolvenik$/);

/** Anybody who calls with the app. */
function app(headers: Headers) {
  expectSystemName(headers);
  return expectAppHeaders(headers);
}

/** The app on a call that must not carry a token. */
export function notSignedIn(headers: Headers) {
  expectNoHeader(headers, 'Authorization');
  return app(headers);
}

/** As `signedIn`, for pictures and downloads: they come without the app's usual headers. */
export function signedInForFile(headers: Headers, world: World) {
  expectSystemName(headers);
  const found = dealerSessions.find(world, bearerToken(headers));
  if (!found || found.isExpired || found.session.end) throw refusal(401, 'Требуется авторизация');
  return { session: found.session, dealer: found.session.owner };
}

/** A member of a dealer's staff who is signed in. */
export const signedIn = (headers: Headers, world: World) => ({
  ...app(headers),
  ...signedInForFile(headers, world),
});
