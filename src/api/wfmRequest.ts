import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { answer, number, text } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { getCurrenWfmConfig } from './identityServer';
import { getText } from './protectedStore';
import { readAnswer } from './readAnswer';
import {
  bearerHeader,
  ERROR_OCCURED,
  type Headers,
  LONGEST_WAIT,
  SOMETHING_WENT_WRONG,
  TIMEOUT_ERROR,
} from './requestParts';
import { wfmUserLogout } from './sessionClearing';
import { refreshWfmTokens, rememberWfmSession } from './wfmSession';

interface Options {
  method: 'GET' | 'POST' | 'PUT';
  body?: string;
  /** In milliseconds. Every call has an end, for the loader over it cannot be left. */
  timeout?: number;
}

const send = (url: string, { timeout = LONGEST_WAIT, ...options }: Options, headers: Headers) =>
  withTimeLimit(timeout, (signal) =>
    readAnswer(url, { ...options, headers, signal }).catch((error) => {
      log.warn('The workforce-management system gave no answer', error);
      // The message is shown, and the system's own is English and may name hosts and classes.
      throw new Error(signal.aborted ? TIMEOUT_ERROR : ERROR_OCCURED);
    }),
  );

type Answered = Awaited<ReturnType<typeof send>>;

const isSuccess = ({ status, isJson }: Answered) => status >= 200 && status <= 300 && isJson;

const failureOf = ({ status, data }: Answered) => ({ status, body: data });

/** What a failure says of itself; the body of a refusal is neither shown nor logged. */
const failureWords = answer({ message: text, status: number });

/** The new access token. When it is refused the sign-in ends, and the tab asks for a new one. */
async function renewedToken(lasts: () => boolean) {
  const tokens = await refreshWfmTokens();
  if (!tokens && lasts()) await wfmUserLogout();
  return tokens?.accessToken;
}

/**
 * A call to the workforce-management system or its identity server, which share nothing with the
 * seller back end: no headers, no statuses that end the seller's session. Android test builds pin
 * these servers in their network rules (`config/plugins/pinning.ts`).
 */
export async function fetchWithSSL(
  path: string,
  options: Options,
  useAuthHost = false,
  showError = true,
): Promise<unknown> {
  const lasts = rememberWfmSession();
  const { host, authHost } = await getCurrenWfmConfig();
  const url = (useAuthHost ? authHost : host) + path;
  const [loggedUrl] = url.split('?');
  const headersWith = (token?: string) => ({
    Accept: 'application/json',
    'Content-Type': useAuthHost ? 'application/x-www-form-urlencoded' : 'application/json',
    ...bearerHeader(token),
  });

  function fail(failure: unknown): never {
    const { message, status } = failureWords(failure);
    log.warn(`ERROR in fetchWithSSL [${loggedUrl}]`, status ?? message);
    if (showError && lasts()) {
      store.dispatch(showErrorMessageAction(message || SOMETHING_WENT_WRONG));
    }
    throw failure;
  }

  const token = useAuthHost ? undefined : await getText('wfmAccessToken');
  const first = await send(url, options, headersWith(token)).catch(fail);
  if (isSuccess(first)) return first.data;
  // A sign-in has no session to renew.
  if (first.status !== 401 || useAuthHost) fail(failureOf(first));

  if (!lasts()) throw failureOf(first);
  const newToken = await renewedToken(lasts).catch((error) => {
    log.warn('The tokens were neither renewed nor refused', error);
    return fail(new Error(ERROR_OCCURED));
  });
  if (!newToken || !lasts()) throw failureOf(first);
  const second = await send(url, options, headersWith(newToken));
  const outcome = isSuccess(second) ? 'SUCCESS' : 'FAILURE';
  log.info(`[REPEATED CALL - ${outcome}] Call request with url [${loggedUrl}]`);
  if (!isSuccess(second)) throw failureOf(second);
  return second.data;
}
