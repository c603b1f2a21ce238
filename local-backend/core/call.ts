import { parseBody } from 'hono/utils/body';
import { type Shape, WrongRequest } from './shapes';
import type { World } from './world';

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** The names after a colon in a path, each with the value that stood there. */
type PathValues<Path extends string> = Path extends `${string}/:${infer Rest}`
  ? Rest extends `${infer Name}/${infer After}`
    ? { [K in Name]: string } & PathValues<`/${After}`>
    : { [K in Rest]: string }
  : unknown;

/** Judges by its headers whether a request may come in, and says who it is that calls. */
export type Door<Caller> = (headers: Headers, world: World) => Caller;

/** A request as it came, its body not yet read for what it means. */
interface Arrival {
  url: URL;
  headers: Headers;
  pathValues: Record<string, string>;
  body: ArrayBuffer;
}

interface Heard<Path extends string, Caller, Body, Query> {
  path: PathValues<Path>;
  caller: Caller;
  body: Body;
  query: Query;
  world: World;
  /** The address under which the caller knows this back end. */
  origin: string;
}

export interface Call {
  method: Method;
  path: string;
  answer(arrival: Arrival, world: World): Promise<Response>;
}

/** Ends a call with a status and an answer of its service's own form. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly answer: unknown,
  ) {
    super(`refused with ${status}`);
  }
}

function readJson(body: ArrayBuffer): unknown {
  if (body.byteLength === 0) return undefined;
  try {
    return JSON.parse(new TextDecoder().decode(body));
  } catch {
    throw new WrongRequest('body: it is not JSON');
  }
}

async function readForm({ url, headers, body }: Arrival) {
  if (/^multipart\/form-data(?!.*boundary=)/.test(headers.get('content-type') ?? '')) {
    const advice = 'leave this header of a form to the platform';
    throw new WrongRequest(`Content-Type: it names no boundary; ${advice}`);
  }
  return parseBody(new Request(url, { method: 'POST', headers, body })).catch(() => {
    throw new WrongRequest('body: it is not a form');
  });
}

/** A name given once is a text, given several times a list. */
function readQuery(values: URLSearchParams) {
  return Object.fromEntries(
    [...new Set(values.keys())].map((name) => {
      const all = values.getAll(name);
      return [name, all.length > 1 ? all : all[0]];
    }),
  );
}

/**
 * One call of a service: its method and path, who may call, what must be sent, and the answer.
 * What is not described must not come: a call without `body` or `form` takes no body, one without
 * `query` no query.
 */
export function call<
  Path extends string,
  Caller,
  Body = undefined,
  Query = Record<string, undefined>,
>(
  route: `${Method} ${Path}`,
  door: Door<Caller>,
  sent: { body?: Shape<Body>; form?: Shape<Body>; query?: Shape<Query> },
  answer: (heard: Heard<Path, Caller, Body, Query>) => unknown,
): Call {
  const [method, path] = route.split(' ') as [Method, Path];
  return {
    method,
    path,
    async answer(arrival, world) {
      const caller = door(arrival.headers, world);
      const query = readQuery(arrival.url.searchParams);
      const [surplus] = sent.query ? [] : Object.keys(query);
      if (surplus) throw new WrongRequest(`query.${surplus}: this call takes no query`);
      if (!sent.body && !sent.form && arrival.body.byteLength > 0) {
        throw new WrongRequest('body: this call takes none');
      }
      const body = sent.form
        ? sent.form(await readForm(arrival), 'body')
        : sent.body?.(readJson(arrival.body), 'body');

      const answered = await answer({
        // The router has matched the path, and a part without a shape has the type's default.
        path: arrival.pathValues as PathValues<Path>,
        body: body as Body,
        query: sent.query?.(query, 'query') as Query,
        caller,
        world,
        origin: arrival.url.origin,
      });
      return answered instanceof Response ? answered : Response.json(answered ?? null);
    },
  };
}
