import { jwtDecode } from 'jwt-decode';
import { getConfig } from '@/app/store/activeConfig';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import type { IdentityTokens } from '@/platform/identityClient';
import { log } from '@/platform/log';
import { isUnjudged } from '@/platform/network/unjudged';
import { type Read, record, text } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { readAnswer } from './readAnswer';
import { isOfCurrentSession, isStillStored, renew } from './rememberSession';
import {
  answerOf,
  appendGlobalHeadersToRequestHeaders,
  appendTokenToRequestHeaders,
  ERROR_OCCURED,
  LONGEST_WAIT,
  type RequestOptions,
  resultTypes,
  type TimedCall,
  tell,
  withinTimeOf,
} from './requestParts';
import { clearDealerUserData, clearUserData, dispatchLogout } from './sessionClearing';
import { refreshWfmTokens } from './wfmSession';

/** A call as it was sent, with all that a repeat needs. */
export interface Call extends TimedCall {
  url: string;
  loggedPath: string;
  options: RequestOptions & { signal: AbortSignal };
  isDealer: boolean;
  isSingleSignOn: boolean;
  withStatus: boolean;
}

/** Only a refusal ends a session. Silence leaves it, and the next 401 asks for a renewal again. */
type Outcome = 'renewed' | 'refused' | 'unanswered';

type Refresh = (token: string) => Promise<Outcome>;

/** Fails with nothing as soon as a call has been given up. */
const givenUp = ({ signal }: Call['options']) =>
  new Promise<never>((_, reject) => {
    if (signal.aborted) reject(undefined);
    signal.addEventListener('abort', () => reject(undefined));
  });

let running: Promise<Outcome> | undefined;

/** A token that was granted to a session which has ended meanwhile is of no use to anybody. */
const keep = async (from: string, to: string): Promise<Outcome> =>
  (await renew(from, to)) ? 'renewed' : 'refused';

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
    const request = {
      method: 'POST',
      headers: await appendGlobalHeadersToRequestHeaders(kind.headers),
      body: JSON.stringify(kind.body(token)),
    };
    const answer = await withTimeLimit(LONGEST_WAIT, (signal) =>
      readAnswer(kind.address, { ...request, signal }),
    ).catch((error) => {
      log.warn('The token refresh got no answer', error);
      return undefined;
    });
    if (!answer || isUnjudged(answer.status)) return 'unanswered';
    const { status, data, isJson } = answer;
    // Only the server itself says 401, be it without a word.
    if (!isJson && status !== 401) return 'unanswered';
    const granting = kind.grantingOf(data);
    if (granting?.result === 'SUCCESS' && granting.token) return keep(token, granting.token);
    const isRefusal =
      (status >= 400 && status < 500) ||
      answerOf(data).resultType === resultTypes.ERROR ||
      (granting?.result ?? 'SUCCESS') !== 'SUCCESS';
    if (!isRefusal) return 'unanswered';
    if (await isStillStored(token)) {
      await kind.endSession();
      if (granting) {
        const reason = granting.resultDescription || 'Возникла ошибка авторизации';
        store.dispatch(showErrorMessageAction(reason));
      }
    }
    return 'refused';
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
  let tokens: IdentityTokens | null;
  try {
    tokens = await refreshWfmTokens();
  } catch (error) {
    log.warn('The identity server neither renewed the session nor refused to', error);
    return 'unanswered';
  }
  // After a lost sign-in for work shifts the stored tokens may be those of a colleague.
  if (tokens && ownerOf(tokens.accessToken) === ownerOf(token)) {
    return keep(token, tokens.accessToken);
  }
  // Once for all waiting calls: a second time would forget the seller's previous number.
  if (await isStillStored(token)) dispatchLogout();
  return 'refused';
};

/** The first call that needs a refresh decides its kind; the others wait for the same one. */
function refresh(call: Call, token: string) {
  const ofSeller = () => (call.isSingleSignOn ? identityRefresh : sellerRefresh());
  return withinTimeOf(call, () => (call.isDealer ? dealerRefresh() : ofSeller())(token));
}

async function repeat(call: Call) {
  const { url, loggedPath, options, withStatus } = call;
  const headers = {
    ...options.headers,
    ...(await appendGlobalHeadersToRequestHeaders()),
    ...(await appendTokenToRequestHeaders()),
  };
  const { status, data, isPage } = await withinTimeOf(call, () =>
    readAnswer(url, { ...options, headers }),
  ).catch(() => {
    throw undefined;
  });
  const isSuccess = status >= 200 && status <= 299;
  log.info(
    `[REPEATED CALL - ${isSuccess ? 'SUCCESS' : 'FAILURE'}] Call request with url [${loggedPath}]`,
  );
  const result = withStatus ? { data, status, isPage } : data;
  if (!isSuccess) throw result;
  return result;
}

/**
 * Settles a call that was answered 401: renews the token, one refresh at a time, and sends the call
 * once more. Without a renewal it fails: with its first answer after a refusal, as a call without an
 * answer after silence. An answer to a session that has ended changes nothing.
 */
export async function repeatAfterRefresh(
  call: Call,
  sessionToken: string,
  refusal: unknown,
): Promise<unknown> {
  log.info(`[AUTH ERROR] Call request with url [${call.loggedPath}]`);
  if (!(await isOfCurrentSession(sessionToken))) throw refusal;
  if (await isStillStored(sessionToken)) {
    log.info(`[TRY TOKEN REFRESH] Call request with url [${call.loggedPath}]`);
    running ??= refresh(call, sessionToken).finally(() => {
      running = undefined;
    });
    const outcome = await Promise.race([running, givenUp(call.options)]);
    if (outcome === 'unanswered') {
      if (call.showErrorMessage) await tell(call, ERROR_OCCURED);
      throw undefined;
    }
    if (outcome === 'refused') throw refusal;
  }
  return repeat(call);
}
