import { bearerToken, expectAppHeaders, expectNoHeader } from '../core/headers';
import type { World } from '../core/world';
import { sellerSessions } from '../people/sellers';
import { refused } from './answers';

function sessionIn(headers: Headers, world: World) {
  const found = sellerSessions.find(world, bearerToken(headers));
  if (found?.session.end === 'signed in elsewhere') {
    const resultInfo =
      'В твою учетную запись вошли с другого устройства. Войди снова, чтобы работать здесь.';
    throw refused({ resultTitle: 'Вход с другого устройства', resultInfo }, 401);
  }
  if (!found || found.isExpired || found.session.end) {
    const resultInfo = found ? 'Срок действия сессии истек' : 'Нужно войти в учетную запись';
    throw refused({ resultTitle: 'Требуется авторизация', resultInfo }, 401);
  }
  return { session: found.session, seller: found.session.owner };
}

/** Anybody who calls with the app. */
export const app = expectAppHeaders;

/** A seller who is signed in. */
export const signedIn = (headers: Headers, world: World) => ({
  ...expectAppHeaders(headers),
  ...sessionIn(headers, world),
});

/** Files travel with the seller's token and none of the app's other headers. */
export function signedInForFile(headers: Headers, world: World) {
  expectNoHeader(headers, 'Version', 'deviceId');
  return sessionIn(headers, world);
}

/** Calls that the app sends without any header of its own. */
export const plain = (headers: Headers) =>
  expectNoHeader(headers, 'Version', 'deviceId', 'Authorization');
