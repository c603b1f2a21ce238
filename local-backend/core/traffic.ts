import { memory, type World } from './world';

/** A call as it arrived; tests read these to see what the app really sent. */
export interface ReceivedRequest {
  method: string;
  path: string;
  /** What stood after the "?", as it came. */
  query: string;
  headers: Record<string, string>;
  /** The parsed JSON, else the text; nothing for an empty body or one with a file. */
  body?: unknown;
  /** Nothing while the call has no answer. */
  status?: number;
}

const KEPT = 1000;

export const receivedRequests = memory(() => [] as ReceivedRequest[]);

function readable(body: ArrayBuffer, type: string | null): unknown {
  if (body.byteLength === 0 || type?.startsWith('multipart/')) return undefined;
  const text = new TextDecoder().decode(body);
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export function remember(world: World, { method, url, headers }: Request, body: ArrayBuffer) {
  const { pathname, search } = new URL(url);
  const request: ReceivedRequest = {
    method,
    path: pathname,
    query: search.slice(1),
    headers: {},
    body: readable(body, headers.get('content-type')),
  };
  headers.forEach((value, name) => {
    request.headers[name] = value;
  });
  const all = receivedRequests(world);
  all.push(request);
  if (all.length > KEPT) all.shift();
  return request;
}

/** Query values that tell one call from another. Any other may be a code, a token or a name. */
const TELLING = new Set([
  'object_code',
  'action',
  'status',
  'SimType',
  'SiteId',
  'DateFrom',
  'DateTo',
]);

/** A call's line on the console; nothing of it is a secret. */
export function lineOf({ method, path, query, status }: ReceivedRequest, milliseconds: number) {
  const values = [...new URLSearchParams(query)].map(([name, value]) =>
    TELLING.has(name) ? `${name}=${value}` : name,
  );
  const address = values.length > 0 ? `${path}?${values.join('&')}` : path;
  return `${method} ${address} ${status ?? 'no answer'} ${Math.round(milliseconds)} ms`;
}
