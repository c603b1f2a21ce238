/*
 * Serves a single call that suggests addresses for a typed text. The door judges the headers
 * first; only then is the body read, as exactly a text and a number, and the directory's matches
 * are cut to the count asked for.
 */
import { call } from '../core/call';
import { expectHeader, expectNoHeader } from '../core/headers';
import type { Service } from '../core/service';
import { buildSettings } from '../core/settings';
import { number, record, text, WrongRequest } from '../core/shapes';
import type { World } from '../core/world';
import { addressesFor } from './directory';

/** An outsider: it wants its own token, and must not learn anything of the seller. */
function withToken(headers: Headers, world: World) {
  expectNoHeader(headers, 'Version', 'deviceId');
  expectHeader(headers, 'Accept', /^application\/json$/);
  expectHeader(headers, 'Content-Type', /^application\/json/);
  // The scheme is "Token", so `bearerToken` would find nothing here. A missing header also ends in
  // this 403, whereas the header checks above give 400.
  if (headers.get('Authorization') !== `Token ${buildSettings(world).addressSuggestionsToken}`) {
    throw new WrongRequest('Authorization: it is not the token of this service', 403);
  }
}

export const addressSuggestions: Service = {
  addresses: ['/address-suggestions'],
  refusal: (_status, reason) => ({ family: 'CLIENT_ERROR', message: reason }),
  calls: [
    call(
      'POST /suggestions/api/4_1/rs/suggest/address',
      withToken,
      { body: record({ query: text, count: number }) },
      ({ body }) => ({ suggestions: addressesFor(body.query).slice(0, body.count) }),
    ),
  ],
};
