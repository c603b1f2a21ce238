import { TIMEOUT } from '@/app/config/environment';
import { getConfig } from '@/app/store/activeConfig';
import { log } from '@/platform/log';
import { sessionCookieOf } from '@/platform/sessionCookie';
import { either, flag, list, number, record, type Shape, text } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { appendParamsToUrl, ERROR_OCCURED, envelope } from '../requestParts';
import { open, path } from './calls';

const portalTokens = record({
  access_token: text,
  refresh_token: text,
  token_type: text,
  message: text,
  sessionId: text,
  error: number,
});

const portalAnswer = record({
  /** 0 means success. */
  error: number,
  error_codes: list(text),
  /** A text, or the codes of the rules that a new password breaks. */
  message: either(text, list(text)),
  result: text,
});

interface PortalRegistration {
  firstname: string;
  lastname: string;
  middlename: string;
  birth_date: string;
  create_date: string;
  /** The level of education, from 1 to 6. */
  education: number;
  email: string;
  phone: string;
  sex: string;
  pos_id: number | null;
}

const CLIENT = 'dol_venik';
const TOKENS = 'kumra_auth_token_v1';
const REGISTRATION = 'kumra_dolvenik_registration_v1';
const RECOVERY = 'kumra_recovery_password_server';

const portalAddress = (procedure: string, members?: Record<string, string>) =>
  appendParamsToUrl(`${getConfig().qivHost}/custom_web_template.html`, {
    object_code: procedure,
    ...members,
  });

/** A plain request that never fails: whatever goes wrong becomes the given record. */
async function ask<Answer extends object>(
  shape: Shape<Answer>,
  address: string,
  options: RequestInit,
  failure: NoInfer<Answer>,
  sessionOf?: (cookie: string | null) => Partial<NoInfer<Answer>>,
): Promise<Answer> {
  try {
    // A form takes no further press while it waits.
    return await withTimeLimit(TIMEOUT, async (signal) => {
      const response = await fetch(address, { ...options, signal });
      const read = shape(await response.json());
      return read ? { ...read, ...sessionOf?.(sessionCookieOf(response)) } : failure;
    });
  } catch (error) {
    log.warn('No answer for the portal', error);
    return failure;
  }
}

/** What a browser names a text body by itself. Without a name iOS would call it a form. */
const PLAIN_TEXT = { 'Content-Type': 'text/plain;charset=UTF-8' };

const post = (body: object, headers: Record<string, string> = PLAIN_TEXT): RequestInit => ({
  method: 'POST',
  headers,
  body: JSON.stringify(body),
});

/** A cookie's attributes begin at its first semicolon. */
const valueIn = (cookie: string | null) => cookie?.match(/=([^;]*)/)?.[1];

const notSent = { error: 1, message: ERROR_OCCURED };

/** The training portal: its account, and the tokens that open it. */
export const qiv = {
  qivLoginThroughBackend: (username: string, password: string, phoneNumber: string) =>
    ask(
      portalTokens,
      `${getConfig().host}/auth/public/qiv/login`,
      post(
        {
          phoneNumber,
          objectCode: TOKENS,
          clientId: CLIENT,
          grantType: 'password',
          username,
          password,
        },
        { 'Content-Type': 'application/json', Version: getConfig().appVersion },
      ),
      { access_token: '', refresh_token: '', token_type: '', message: '' },
      (cookie) => (cookie === null ? {} : { sessionId: JSON.stringify(valueIn(cookie)) }),
    ),

  /** The portal knows its refresh tokens in upper case only. */
  refreshToken: (token: string) =>
    ask(
      portalTokens,
      portalAddress(TOKENS, {
        client_id: CLIENT,
        grant_type: 'refresh_token',
        refresh_token: token.toUpperCase(),
      }),
      {},
      { error: 1, message: 'Error while refreshing token occurres' },
      (cookie) => ({ sessionId: valueIn(cookie) ?? '' }),
    ),

  qivRegister: (registration: PortalRegistration) =>
    ask(
      portalAnswer,
      portalAddress(REGISTRATION, { action: 'create_request' }),
      post(registration),
      notSent,
    ),

  qivPasswordRecovery: (identificator: string) =>
    ask(portalAnswer, portalAddress(RECOVERY), post({ action: 'send_pass', identificator }), {
      ...notSent,
      result: 'Не удалось отправить email',
    }),

  qivSetPassword: (change: { request_id: string; token: string; password: string }) =>
    ask(
      portalAnswer,
      portalAddress(REGISTRATION, { action: 'set_password' }),
      post(change),
      notSent,
    ),

  /** Whether the sellers of a sales channel must sign in to the portal. */
  checkSalesChannelForMonobrand: (salesChannelId: string | number) =>
    open.get(envelope(flag), path`/auth/public/qiv/login/required/${salesChannelId}`),
};
