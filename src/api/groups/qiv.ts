import { getConfig } from '@/app/store/activeConfig';
import { log } from '@/platform/log';
import { sessionCookieOf } from '@/platform/sessionCookie';
import { appendParamsToUrl, ERROR_OCCURED, type SellerApiAnswer } from '../requestParts';
import { open, path } from './calls';

interface PortalTokens {
  access_token?: string;
  refresh_token?: string;
  token_type?: string;
  message?: string;
  sessionId?: string;
  error?: number;
}

interface PortalAnswer {
  /** 0 means success. */
  error?: number;
  error_codes?: unknown;
  /** A text, or the codes of the rules that a new password breaks. */
  message?: string | string[];
  result?: string;
}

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
  address: string,
  options: RequestInit,
  failure: Answer,
  sessionOf?: (cookie: string | null) => Partial<Answer>,
): Promise<Answer> {
  try {
    const response = await fetch(address, options);
    return { ...(await response.json()), ...sessionOf?.(sessionCookieOf(response)) };
  } catch (error) {
    // The parser's complaint would quote the answer, which may hold tokens.
    log.warn('No answer for the portal', error instanceof SyntaxError ? error.name : error);
    return failure;
  }
}

const post = (body: object, headers?: Record<string, string>): RequestInit => ({
  method: 'POST',
  headers,
  body: JSON.stringify(body),
});

const notSent: PortalAnswer = { error: 1, message: ERROR_OCCURED };

/** The training portal: its account, and the tokens that open it. */
export const qiv = {
  qivLoginThroughBackend: (username: string, password: string, phoneNumber: string) =>
    ask<PortalTokens>(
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
      (cookie) => (cookie === null ? {} : { sessionId: JSON.stringify(cookie.split('=')[1]) }),
    ),

  /** The portal knows its refresh tokens in upper case only. */
  refreshToken: (token: string) =>
    ask<PortalTokens>(
      portalAddress(TOKENS, {
        client_id: CLIENT,
        grant_type: 'refresh_token',
        refresh_token: token.toUpperCase(),
      }),
      {},
      { error: 1, message: 'Error while refreshing token occurres' },
      (cookie) => ({ sessionId: cookie?.match(/=([^;]*)/)?.[1] ?? '' }),
    ),

  qivRegister: (registration: PortalRegistration) =>
    ask(portalAddress(REGISTRATION, { action: 'create_request' }), post(registration), notSent),

  qivPasswordRecovery: (identificator: string) =>
    ask(portalAddress(RECOVERY), post({ action: 'send_pass', identificator }), {
      ...notSent,
      result: 'Не удалось отправить email',
    }),

  qivSetPassword: (change: { request_id: string; token: string; password: string }) =>
    ask(portalAddress(REGISTRATION, { action: 'set_password' }), post(change), notSent),

  /** Whether the sellers of a sales channel must sign in to the portal. */
  checkSalesChannelForMonobrand: (salesChannelId: string | number) =>
    open.get<SellerApiAnswer<boolean>>(path`/auth/public/qiv/login/required/${salesChannelId}`),
};
