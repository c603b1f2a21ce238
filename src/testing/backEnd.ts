/** A request as it went out, in the terms in which a test speaks of it. */
export interface SentRequest {
  method: string;
  /** What follows the host, with the query. */
  path: string;
  headers: Record<string, string>;
  body?: unknown;
}

interface GivenAnswer {
  status?: number;
  /** Sent as JSON; a text in `text` goes out as it is. */
  body?: unknown;
  text?: string;
  headers?: Record<string, string>;
}

type Answering = (request: SentRequest) => GivenAnswer | 'no answer' | Promise<GivenAnswer>;

const parsed = (body: unknown) => {
  try {
    return JSON.parse(String(body));
  } catch {
    return body;
  }
};

/** Takes the place of every server: answers as the test says and keeps what was sent. */
export function playBackEnd(answering: Answering) {
  const sent: SentRequest[] = [];
  globalThis.fetch = jest.fn(async (address: unknown, options: RequestInit = {}) => {
    const { pathname, search } = new URL(String(address));
    const request = {
      method: options.method ?? 'GET',
      path: pathname.replace(/^\/(seller|dealer|workforce|identity)\/\w+/, '') + search,
      headers: options.headers as Record<string, string>,
      ...(options.body !== undefined && { body: parsed(options.body) }),
    };
    sent.push(request);
    options.signal?.throwIfAborted();
    const aborted = new Promise<never>((_, reject) => {
      options.signal?.addEventListener('abort', () => reject(options.signal?.reason));
    });
    const answer = await Promise.race([answering(request), aborted]);
    if (answer === 'no answer') throw new TypeError('Network request failed');
    const { status = 200, body = {}, text = JSON.stringify(body), headers } = answer;
    return new Response(text, { status, headers });
  }) as typeof fetch;
  return sent;
}
