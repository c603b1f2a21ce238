import { jwtDecode } from 'jwt-decode';
import { getConfig } from '@/app/store/activeConfig';
import { showErrorMessageAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { type Read, record, text } from '@/platform/shapes';
import { getText, setValue } from './protectedStore';
import { readAnswer } from './readAnswer';
import {
  appendGlobalHeadersToRequestHeaders,
  appendTokenToRequestHeaders,
  inTime,
  type RequestOptions,
  setFetchTimeout,
} from './requestParts';
import { clearDealerUserData, clearUserData, dispatchLogout } from './sessionClearing';
import { refreshWfmTokens } from './wfmSession';

/** A call as it was sent, with all that a repeat needs. */
export interface Call {
  url: string;
  loggedPath: string;
  options: RequestOptions & { signal: AbortSignal };
  /** The stored token when the call began; none when nobody was signed in. */
  sessionToken: string | undefined;
  controller: AbortController;
  showErrorMessage: boolean;
  /** Milliseconds after which it is given up; none for a call that is waited for. */
  timeLimit: number | undefined;
  isDealer: boolean;
  isSingleSignOn: boolean;
  withStatus: boolean;
}

type Refresh = (token: string) => Promise<boolean>;

/** Fails with nothing as soon as a call has been given up. */
const givenUp = ({ signal }: Call['options']) =>
  new Promise<never>((_, reject) => {
    if (signal.aborted) reject(undefined);
    signal.addEventListener('abort', () => reject(undefined));
  });

let running: Promise<boolean> | undefined;
let lastRenewal: { from: string; to: string } | undefined;

const isStillStored = async (token: string) => (await getText('token')) === token;

/** Whether the session in which a call was sent is the one that is signed in now. */
export async function isOfCurrentSession({ sessionToken }: Pick<Call, 'sessionToken'>) {
  const stored = await getText('token');
  const isRenewed = lastRenewal?.from === sessionToken && lastRenewal?.to === stored;
  return stored === sessionToken || isRenewed;
}

/** Keeps the new token, unless somebody else has signed in while it was on its way. */
export async function renew(from: string, to: string) {
  if (!(await isStillStored(from))) return false;
  await setValue('token', to);
  lastRenewal = { from, to };
  return true;
}

const granting = record({ result: text, token: text, resultDescription: text });

type Granting = Read<typeof granting>;

/** The refresh of the seller back end, and that of the dealer gateway, which answers alike. */
const refreshAtBackEnd =
  (kind: {
    address: string;
    headers?: Record<string, string>;
    body: (token: string) => unknown;
    grantingOf: (answer: unknown) => Granting | undefined;
    endSession: () => Promise<void>;
  }): Refresh =>
  async (token) => {
    const endSession = async (text?: string) => {
      if (await isStillStored(token)) {
        await kind.endSession();
        if (text) store.dispatch(showErrorMessageAction(text));
        store.dispatch(toggleAppLoadingAction(false));
      }
      return false;
    };
    const request = readAnswer(kind.address, {
      method: 'POST',
      headers: await appendGlobalHeadersToRequestHeaders(kind.headers),
      body: JSON.stringify(kind.body(token)),
    });
    const answer = await inTime(request).catch((error) => {
      log.warn('The token refresh got no answer', error);
      return undefined;
    });
    if (!answer) return endSession();
    if (!answer.isJson) return false;
    const granting = kind.grantingOf(answer.data);
    if (!granting) return endSession();
    if (granting.result === 'SUCCESS' && granting.token) return renew(token, granting.token);
    return endSession(granting.resultDescription || 'Возникла ошибка авторизации');
  };

const sellerRefresh = () =>
  refreshAtBackEnd({
    address: `${getConfig().host}/auth/public/auth/token/refresh`,
    body: (accessToken) => ({ accessToken }),
    grantingOf: (answer) => record({ data: granting })(answer)?.data,
    endSession: clearUserData,
  });

const dealerRefresh = () =>
  refreshAtBackEnd({
    address: `${getConfig(true).host}/gw/public/auth/user/token/refresh`,
    headers: { SystemName: 'Dolvenik' },
    body: (token) => ({ token }),
    grantingOf: granting,
    endSession: clearDealerUserData,
  });

function ownerOf(token: string) {
  try {
    return jwtDecode(token).sub;
  } catch {
    return undefined;
  }
}

/** Sessions that came from the identity server are renewed there. */
const identityRefresh: Refresh = async (token) => {
  try {
    const tokens = await refreshWfmTokens();
    if (!tokens) return false;
    // After a lost sign-in for work shifts the stored tokens may be those of a colleague.
    if (ownerOf(tokens.accessToken) !== ownerOf(token)) throw new Error('Another account');
    return await renew(token, tokens.accessToken);
  } catch (error) {
    log.warn('The identity server refused to renew the session', error);
    // Once for all waiting calls: a second time would forget the seller's previous number.
    if (await isStillStored(token)) dispatchLogout();
    return false;
  }
};

/** The first call that needs a refresh decides its kind; the others wait for the same one. */
async function refresh(call: Call, token: string) {
  const timer = call.timeLimit
    ? setFetchTimeout(call.controller, call.showErrorMessage, call.timeLimit)
    : undefined;
  const ofSeller = () => (call.isSingleSignOn ? identityRefresh : sellerRefresh());
  try {
    return await (call.isDealer ? dealerRefresh() : ofSeller())(token);
  } finally {
    clearTimeout(timer);
  }
}

async function repeat(call: Call) {
  const { url, loggedPath, options, withStatus } = call;
  const headers = {
    ...options.headers,
    ...(await appendGlobalHeadersToRequestHeaders()),
    ...(await appendTokenToRequestHeaders()),
  };
  const timer = call.timeLimit
    ? setFetchTimeout(call.controller, call.showErrorMessage, call.timeLimit)
    : undefined;
  const { status, data } = await readAnswer(url, { ...options, headers })
    .finally(() => clearTimeout(timer))
    .catch(() => {
      throw undefined;
    });
  const isSuccess = status >= 200 && status <= 299;
  log.info(
    `[REPEATED CALL - ${isSuccess ? 'SUCCESS' : 'FAILURE'}] Call request with url [${loggedPath}]`,
  );
  const result = withStatus ? { data, status } : data;
  if (!isSuccess) throw result;
  return result;
}

/**
 * Settles a call that was answered 401: renews the token, one refresh at a time, and sends the call
 * once more; or fails it with its first answer. An answer to a session that has ended changes nothing.
 */
export async function repeatAfterRefresh(
  call: Call,
  sessionToken: string,
  refusal: unknown,
): Promise<unknown> {
  log.info(`[AUTH ERROR] Call request with url [${call.loggedPath}]`);
  if (!(await isOfCurrentSession(call))) throw refusal;
  if (await isStillStored(sessionToken)) {
    log.info(`[TRY TOKEN REFRESH] Call request with url [${call.loggedPath}]`);
    running ??= refresh(call, sessionToken).finally(() => {
      running = undefined;
    });
    if (!(await Promise.race([running, givenUp(call.options)]))) throw refusal;
  }
  return repeat(call);
}
