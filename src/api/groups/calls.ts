import { log } from '@/platform/log';
import type { Shape } from '@/platform/shapes';
import { fetchNoAuth, fetchWithAuth } from '../request';
import type { Headers } from '../requestParts';

interface Manner {
  /** The caller speaks of failures itself. */
  isQuiet?: boolean;
  /** The answer is waited for far beyond the usual time. */
  isPatient?: boolean;
  /** To the dealer-portal gateway, with the headers that it wants. */
  dealerHeaders?: () => Headers;
}

/** An answer that is of no use as a whole fails its call like one that never came. */
export function readAs<Answer>(shape: Shape<Answer>, outside: unknown, path: string) {
  const read = shape(outside);
  if (read !== undefined) return read;
  log.warn(`The answer for [${path.split('?')[0]}] is of no use`);
  throw undefined;
}

/**
 * Calls that all behave in one manner. Each states the shape of its answer first; a GET sends its
 * body as the query.
 */
export function callsThrough(
  request: typeof fetchWithAuth,
  { isQuiet = false, isPatient = false, dealerHeaders }: Manner = {},
) {
  const callBy =
    (method: string) =>
    <Answer>(shape: Shape<Answer>, path: string, body?: unknown) =>
      request(
        path,
        method,
        body,
        true,
        dealerHeaders?.(),
        !isQuiet,
        !isPatient,
        dealerHeaders !== undefined,
      ).then((outside) => readAs(shape, outside, path));
  return { get: callBy('GET'), post: callBy('POST'), put: callBy('PUT'), delete: callBy('DELETE') };
}

/** With the seller's token. */
export const secured = callsThrough(fetchWithAuth);
export const securedQuiet = callsThrough(fetchWithAuth, { isQuiet: true });
export const securedLong = callsThrough(fetchWithAuth, { isQuiet: true, isPatient: true });

/** Before anybody is signed in. */
export const open = callsThrough(fetchNoAuth);
export const openQuiet = callsThrough(fetchNoAuth, { isQuiet: true });

/**
 * An address with values in it. Each value is percent-encoded here, where it is put in, and nowhere
 * else: path`/users/${login}/isOidc`.
 */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent));
