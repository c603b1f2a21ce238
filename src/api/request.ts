import { TIMEOUT } from '@/app/config/environment';
import { push } from '@/app/navigation/navigationService';
import { getConfig } from '@/app/store/activeConfig';
import { showErrorMessageAction, toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { log } from '@/platform/log';
import { answer, asItCame, flag, number } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { untilProxyListens } from './dealerProxy';
import { abortAtEndOfPatience } from './endOfPatience';
import { getText } from './protectedStore';
import { readAnswer } from './readAnswer';
import { isOfCurrentSession } from './rememberSession';
import {
  answerOf,
  appendGlobalHeadersToRequestHeaders,
  appendParamsToUrl,
  appendTokenToRequestHeaders,
  bearerHeader,
  checkAndSaveVsmController,
  ERROR_OCCURED,
  generateRequestOptions,
  type Headers,
  LONGEST_WAIT,
  SOMETHING_WENT_WRONG,
  TIMEOUT_ERROR,
  tell,
  withinTimeOf,
} from './requestParts';
import { clearUserData } from './sessionClearing';
import { type Call, repeatAfterRefresh } from './tokenRefresh';
import { isSingleSignOn } from './wfmSession';

/** The titles with which the seller back end ends a session from its side. */
const FORCED_SIGN_OUT = ['Вход с другого устройства', 'Ваша учётная запись заблокирована'];

const show = (words: string) => store.dispatch(showErrorMessageAction(words));

/** The gateway's calls take their time, unless the global loader holds the user, who cannot leave it. */
function timeLimitOf(useTimeout: boolean, isDealer: boolean) {
  if (useTimeout) return TIMEOUT;
  return isDealer && store.getState().app.isLoading ? LONGEST_WAIT : undefined;
}

interface CallFlags {
  withToken: boolean;
  withStatus: boolean;
}

type CallParameters = [
  path: string,
  method?: string,
  body?: unknown,
  stringifyBody?: boolean,
  headers?: Headers,
  showErrorMessage?: boolean,
  useTimeout?: boolean,
  isDealer?: boolean,
];

/**
 * One call from sending to its result. It fails with the parsed answer, with the text
 * `TIMEOUT_ERROR` on status 504, and with nothing when there was no answer.
 */
async function call(
  { withToken, withStatus }: CallFlags,
  ...[
    barePath,
    method = 'GET',
    body,
    stringifyBody = true,
    callHeaders,
    showErrorMessage = true,
    useTimeout = true,
    isDealer = false,
  ]: CallParameters
): Promise<unknown> {
  const isOfSingleSignOn = isSingleSignOn();
  const timeLimit = timeLimitOf(useTimeout, isDealer);
  const isGet = method === 'GET';
  const path = isGet && body ? appendParamsToUrl(barePath, body) : barePath;
  const [loggedPath] = path.split('?');

  const sessionToken = await getText('token');
  const headers = await appendGlobalHeadersToRequestHeaders(callHeaders);
  if (withToken) Object.assign(headers, bearerHeader(sessionToken));
  if (isDealer) await untilProxyListens();

  log.info(`Call request with url [${loggedPath}]`);
  const controller = new AbortController();
  checkAndSaveVsmController(path, controller);

  const sent: Call = {
    url: getConfig(isDealer).host + path,
    loggedPath: loggedPath ?? '',
    options: {
      ...generateRequestOptions(method, isGet ? undefined : body, stringifyBody, headers),
      signal: controller.signal,
    },
    sessionToken,
    controller,
    showErrorMessage,
    timeLimit,
    isDealer,
    isSingleSignOn: isOfSingleSignOn,
    withStatus,
  };
  const isPatient = !timeLimit && !isDealer;
  const stopWatching = isPatient ? abortAtEndOfPatience(controller) : undefined;
  return send(sent).finally(stopWatching);
}

/** Sends a call, and does what the status of its answer asks for. */
async function send(sent: Call): Promise<unknown> {
  const { loggedPath, controller, showErrorMessage, sessionToken, isDealer, withStatus } = sent;
  const { status, data, isPage } = await withinTimeOf(sent, () =>
    readAnswer(sent.url, sent.options),
  ).catch(async (error) => {
    log.warn(`No answer for [${loggedPath}]`, error);
    if (showErrorMessage && !controller.signal.aborted) await tell(sent, ERROR_OCCURED);
    throw undefined;
  });
  const result = withStatus ? { data, status, isPage } : data;

  if (status >= 200 && status <= 299) return result;
  if (status === 504) {
    await tell(sent, TIMEOUT_ERROR);
    throw withStatus ? { data: TIMEOUT_ERROR, status } : TIMEOUT_ERROR;
  }
  if (status === 426) {
    push('UpdateRequired');
    store.dispatch(toggleAppLoadingAction(false));
    throw result;
  }
  if (data === null) {
    if (showErrorMessage) await tell(sent, ERROR_OCCURED);
    throw undefined;
  }
  const { resultTitle, resultInfo, message } = answerOf(data);
  if (status === 401 && !isDealer && FORCED_SIGN_OUT.includes(resultTitle ?? '')) {
    if (await isOfCurrentSession(sessionToken)) {
      await clearUserData();
      if (resultInfo?.trim()) show(resultInfo);
    }
    throw result;
  }
  // Without a session there is nothing to renew, and the refusal is one like any other.
  if (status === 401 && sessionToken) return repeatAfterRefresh(sent, sessionToken, result);
  log.warn(`Status ${status} for [${loggedPath}]`, message, resultInfo);
  if (showErrorMessage) {
    await tell(sent, [message, resultInfo].find((words) => words?.trim()) ?? SOMETHING_WENT_WRONG);
  }
  throw result;
}

/** A JSON call with the bearer token. */
export const fetchWithAuth = (...parameters: CallParameters) =>
  call({ withToken: true, withStatus: false }, ...parameters);

/** The result of a call that tells its status; also its failure, which has none without an answer. */
export const withItsStatus = answer({ data: asItCame, status: number, isPage: flag });

/** As `fetchWithAuth`; the result, and a failure too, carry the HTTP status. */
export const fetchWithAuthStatus = (...parameters: CallParameters) =>
  call({ withToken: true, withStatus: true }, ...parameters).then(withItsStatus);

/** A JSON call to a public endpoint. */
export const fetchNoAuth = (...parameters: CallParameters) =>
  call({ withToken: false, withStatus: false }, ...parameters);

/** Uploads to a full address. The answer comes back whatever its status, except a time-out. */
export async function fetchFile(
  url: string,
  method: string,
  headers: Headers,
  body: BodyInit,
  addToken: boolean,
): Promise<unknown> {
  const sentHeaders = addToken ? await appendTokenToRequestHeaders(headers) : headers;
  const { status, data, isJson } = await withTimeLimit(LONGEST_WAIT, (signal) =>
    readAnswer(url, { method, headers: sentHeaders, body, signal }),
  ).catch(() => {
    show(ERROR_OCCURED);
    throw undefined;
  });
  if (status === 504) {
    show(TIMEOUT_ERROR);
    throw TIMEOUT_ERROR;
  }
  if (!isJson) {
    show(ERROR_OCCURED);
    throw undefined;
  }
  return data;
}
