/*
 * Runs the browser's half of the single sign-on: it shows the sign-in form and, once the phone
 * number and password match, sends the browser back to the app with a fresh code. What the app
 * asked for waits under that code until the token call redeems it and proves that it comes from
 * the same asker. GET and POST take the same query, so the second request is checked from scratch
 * and nothing has to be kept between the two.
 */
import { randomUUID } from 'node:crypto';
import { call } from '../core/call';
import { anybody } from '../core/headers';
import { html, htmlPage } from '../core/htmlPage';
import { oneOf, optional, record, text, textLike } from '../core/shapes';
import { memory, now, type World } from '../core/world';
import { type Seller, sellerByPhone } from '../people/sellers';
import { CLIENT, expectOwnAddress, redirect } from './client';

const CODE_LIFETIME = 60_000;

/** What a seller has agreed to, until the app fetches the tokens for it. */
interface Consent {
  seller: Seller;
  deviceId: string;
  redirectUri: string;
  /**
   * Base64url of the SHA-256 of a verifier that the app keeps to itself; signIn hashes the
   * verifier it is sent and compares.
   */
  challenge: string;
  scope: string;
  time: number;
}

const consents = memory(() => new Map<string, Consent>());

/** The consent behind a code, which is good once and for a minute. */
export function redeem(world: World, code: string) {
  const consent = consents(world).get(code);
  // Deleted before its age is looked at, so the first use spends a code even when it is too old or
  // the caller's verifier then fails.
  consents(world).delete(code);
  return consent && now(world) - consent.time < CODE_LIFETIME ? consent : undefined;
}

const request = record(
  {
    response_type: oneOf('code'),
    client_id: oneOf(CLIENT),
    redirect_uri: text,
    scope: textLike(/\bopenid\b/, 'scopes with "openid"'),
    code_challenge: text,
    code_challenge_method: oneOf('S256'),
    acr_values: textLike(/^deviceId:./, '"deviceId:" and the id'),
    state: optional(text),
    login_hint: optional(text),
  },
  { others: true },
);

/** The form goes back to the page's own address, which holds the app's request. */
const signInPage = (phoneNumber = '', fault = '') =>
  htmlPage(
    'Единая авторизация',
    html`<form method="post">
      <label>Номер телефона
        <input name="phoneNumber" inputmode="tel" value="${phoneNumber}" required ${phoneNumber ? '' : 'autofocus'} />
      </label>
      <label>Пароль <input name="password" type="password" required ${phoneNumber ? 'autofocus' : ''} /></label>
      <p role="alert">${fault}</p>
      <button>Войти</button>
    </form>`,
  );

export const authorisation = [
  call('GET /connect/authorize', anybody, { query: request }, ({ query, origin }) => {
    expectOwnAddress(query.redirect_uri, origin);
    return signInPage(query.login_hint);
  }),

  call(
    'POST /connect/authorize',
    anybody,
    { query: request, form: record({ phoneNumber: text, password: text }) },
    ({ query, body, world, origin }) => {
      expectOwnAddress(query.redirect_uri, origin);
      // Keeps the last ten digits: "+7 958 000-00-09" becomes 79580000009 and then 9580000009, the
      // form in which sellers are looked up.
      const phoneNumber = body.phoneNumber.replace(/\D/g, '').slice(-10);
      const seller = sellerByPhone(world, phoneNumber);
      // An unknown number, a seller without single sign-on and a wrong password get one and the
      // same answer, so the form does not tell them apart.
      if (!seller?.usesSingleSignOn || seller.password !== body.password) {
        return signInPage(phoneNumber, 'Неверный номер или пароль');
      }
      const code = randomUUID();
      consents(world).set(code, {
        seller,
        deviceId: query.acr_values.slice('deviceId:'.length),
        redirectUri: query.redirect_uri,
        challenge: query.code_challenge,
        scope: query.scope,
        time: now(world),
      });
      return redirect(query.redirect_uri, { code, state: query.state });
    },
  ),
];
