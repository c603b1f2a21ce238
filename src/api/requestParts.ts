import { TIMEOUT } from '@/app/config/environment';
import { getConfig } from '@/app/store/activeConfig';
import { saveControllerAction, showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { device } from '@/platform/device';
import { answer, asItCame, list, type Read, type Shape, text } from '@/platform/shapes';
import { withTimeLimit } from '@/platform/shared/timeLimit';
import { getText } from './protectedStore';
import { isOfCurrentSession } from './rememberSession';

export const SOMETHING_WENT_WRONG = 'Что-то пошло не так. Попробуй повторить запрос позднее';
export const TIMEOUT_ERROR = 'Превышено время ожидания ответа. Попробуй еще раз';
export const ERROR_OCCURED = 'Произошла ошибка при отправке запроса';
export const NOT_ENOUGH_PERMISSIONS = 'Недостаточно прав для выполнения операции';
export const internalMessage = 'Что-то пошло не так';
export const internalError = 500;
export const resultTypes = { ERROR: 'ERROR' } as const;

/** Source names of the file store in file paths. */
export const SOURCES = {
  DOLVENIK_PHOTO_PROFILE: 'DOLVENIK_PHOTO_PROFILE',
  CMS: 'cms',
  TASK: 'task',
  REPORT: 'report',
} as const;

/** The envelope in which the seller back end answers, around a body of this shape. */
export const envelope = <Body>(resultBody: Shape<Body>) =>
  answer({
    resultType: text,
    result: text,
    resultTitle: text,
    resultInfo: text,
    resultDescription: text,
    resultBody,
    message: text,
    warnings: list(text),
  });

/** The answer to a call that brings nothing but word of how it went. */
export const done = envelope(asItCame);

export type SellerApiAnswer = Read<typeof done>;

/** What a failed call to the seller back end brought: its answer, or nothing to read. */
export const answerOf = done;

/** What a refusal says of itself, else that something went wrong. */
export const refusalText = (failure: unknown) =>
  answerOf(failure).resultInfo || SOMETHING_WENT_WRONG;

/** A refusal may come with the status of a success; here it takes the road of those that fail. */
export function failIfRefused<Answer>(answered: Answer) {
  if (answerOf(answered).resultType === resultTypes.ERROR) throw answered;
  return answered;
}

export type Headers = Record<string, string>;

/** The global headers with the given ones over them. */
export const appendGlobalHeadersToRequestHeaders = async (headers?: Headers): Promise<Headers> => ({
  'Content-Type': 'application/json',
  Version: getConfig().appVersion,
  deviceId: await device.id(),
  ...headers,
});

/** The header that shows a session's token; without a token there is none. */
export const bearerHeader = (token?: string | null): Headers =>
  token ? { Authorization: `Bearer ${token}` } : {};

/** The stored token's header with the given ones over it. */
export const appendTokenToRequestHeaders = async (headers?: Headers): Promise<Headers> => ({
  ...bearerHeader(await getText('token')),
  ...headers,
});

export interface RequestOptions {
  method: string;
  headers?: Headers;
  body?: BodyInit;
}

export function generateRequestOptions(
  method = 'GET',
  body?: unknown,
  stringifyBody = true,
  headers?: Headers,
): RequestOptions {
  const hasBody = body !== undefined && body !== null;
  const sentBody = stringifyBody ? JSON.stringify(body) : (body as BodyInit);
  return { method, headers, ...(hasBody && { body: sentBody }) };
}

/** A text or number goes into the path, a record into the query; a list gives one pair an element. */
export function appendParamsToUrl(path: string, params: unknown): string {
  if (typeof params !== 'object' || params === null) {
    return `${path}/${encodeURIComponent(String(params))}`;
  }
  const pairs = Object.entries(params).flatMap(([name, value]) =>
    [value]
      .flat()
      .filter((single) => single !== undefined)
      .map((single) => `${encodeURIComponent(name)}=${encodeURIComponent(String(single))}`),
  );
  return pairs.length > 0 ? `${path}?${pairs.join('&')}` : path;
}

/**
 * Twice the time of a call: for an upload, for a refresh, whose slow answer still saves the
 * session, and for what would be waited for without end if nobody were held up.
 */
export const LONGEST_WAIT = 2 * TIMEOUT;

/** What telling of a call's failure needs to know of it. */
interface Told {
  /** The stored token when the call began; none when nobody was signed in. */
  sessionToken: string | undefined;
}

/** Shows what became of a call. One of an ended session is silent: why that ended is being said. */
export async function tell({ sessionToken }: Told, words: string) {
  if (sessionToken && !(await isOfCurrentSession(sessionToken))) return;
  store.dispatch(showErrorMessageAction(words));
}

export interface TimedCall extends Told {
  controller: AbortController;
  showErrorMessage: boolean;
  /** Milliseconds after which it is given up; none for a call that is waited for. */
  timeLimit: number | undefined;
}

/** Runs a request within the time of its call. Its end is told where nothing else is being said. */
export function withinTimeOf<Answer>(call: TimedCall, send: () => Promise<Answer>) {
  const { timeLimit, controller, showErrorMessage } = call;
  if (!timeLimit) return send();
  const hadMessage = Boolean(store.getState().app.errorMessage);
  return withTimeLimit(timeLimit, send, controller, () => {
    if (!hadMessage && showErrorMessage) tell(call, TIMEOUT_ERROR);
  });
}

/** The partner tariffs take minutes, so the global loader offers to cancel them. */
export function checkAndSaveVsmController(path: string, controller: AbortController) {
  if (path === '/vsm/secured/vsm/tariffs') store.dispatch(saveControllerAction(controller));
}
