import { Refusal } from '../core/call';
import { expectNoHeader } from '../core/headers';
import { textLike, WrongRequest } from '../core/shapes';
import type { World } from '../core/world';
import { sellerByPhone } from '../people/sellers';

/** Made up; the seller back end hands it to whoever is signed in. */
export const CLIENT_CONFIG = {
  auth: Buffer.from('dolvenik:local-back-end').toString('base64'),
  header: 'X-Dolvenik-Client',
};

/** The services know the app by its credential and its header, and nothing of sellers' tokens. */
export function withCredential(headers: Headers) {
  const { auth, header } = CLIENT_CONFIG;
  expectNoHeader(headers, 'Version', 'deviceId');
  if (headers.get('Authorization') !== `Basic ${auth}`) {
    throw new WrongRequest('Authorization: the credential of the app is expected', 401);
  }
  if (headers.get(header) !== header) {
    throw new WrongRequest(`${header}: this header must carry its own name`, 403);
  }
}

/** A warning is a success with something to tell. */
export const done = (Data: unknown, warning?: string) => ({
  IsSuccess: true,
  ResultType: warning ? 3 : 1,
  Data,
  MessageText: warning ?? null,
});

export const failure = (MessageText: string) => ({
  IsSuccess: false,
  ResultType: 2,
  Data: null,
  MessageText,
});

/** Ends a call that was understood, but cannot be done; the status says nothing of that. */
export const refused = (reason: string) => new Refusal(200, failure(reason));

export const trueOrFalse = textLike(/^(true|false)$/, 'true or false');
export const regionCode = textLike(/^RU-[A-Z]{2,3}$/, 'the ISO code of a region');
export const visitDay = textLike(/^\d\d\.\d\d\.\d{4}$/, 'a day as DD.MM.YYYY');

export function sellerNamed(world: World, userName: string) {
  const seller = sellerByPhone(world, userName);
  if (!seller) throw refused('Пользователь не найден');
  return seller;
}
