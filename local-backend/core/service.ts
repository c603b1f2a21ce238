import { setTimeout as wait } from 'node:timers/promises';
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { type Context, Hono } from 'hono';
import { type Call, Refusal } from './call';
import { dueMisbehaviour, type Misbehaviour } from './misbehaviour';
import { WrongRequest } from './shapes';
import { lineOf, remember } from './traffic';
import type { World } from './world';

/** Calls that share an address and a way of refusing. */
export interface Service {
  /** Where it answers: the paths before the calls' own, in the router's notation. */
  addresses: string[];
  calls: Call[];
  /** Its calls are no traffic of the app: they leave no trace and never misbehave. */
  isHidden?: boolean;
  /** Words a refusal that any call may meet, in the form that the service's clients expect. */
  refusal(status: number, reason: string): unknown;
}

export interface Environment {
  Bindings: Partial<HttpBindings>;
}

/** Missing when a test hands its request over without any. */
export const connectionOf = ({ env }: Context<Environment>) => env?.incoming?.socket;

interface Outcome {
  /** Nothing when the caller is to get no answer. */
  response?: Response;
  /** For the console. */
  reason?: string;
}

async function misbehaved(
  context: Context<Environment>,
  answer: NonNullable<Misbehaviour['answer']>,
): Promise<Outcome> {
  const reason = 'it misbehaves, as it was told';
  if (typeof answer === 'object') {
    const { status, json, text } = answer;
    const isJson = json !== undefined;
    return {
      response: isJson ? Response.json(json, { status }) : new Response(text || null, { status }),
      reason,
    };
  }
  const connection = connectionOf(context);
  if (answer === 'cut') connection?.destroy();
  else {
    // The wait must not outlive the caller.
    await new Promise((resolve) => {
      connection?.once('close', resolve);
      context.req.raw.signal.addEventListener('abort', resolve);
    });
  }
  return { reason };
}

/** Lets a call do its work, or misbehave, and leaves its line on the console. */
async function watched(
  context: Context<Environment>,
  world: World,
  body: ArrayBuffer,
  work: () => Promise<Outcome>,
) {
  const started = performance.now();
  const received = remember(world, context.req.raw, body);
  const due = dueMisbehaviour(world, received);
  if (due?.delay) await wait(due.delay);
  const outcome = due?.answer ? await misbehaved(context, due.answer) : await work();
  received.status = outcome.response?.status;
  const line = lineOf(received, performance.now() - started);
  if (outcome.reason) world.say(`${line}\n  ${outcome.reason}`);
  else if (world.namesEveryCall) world.say(line);
  return outcome;
}

/** The routes of a service, one set for each of its addresses. */
export function routesOf(
  { addresses, calls, isHidden, refusal }: Service,
  currentWorld: () => World,
) {
  function failed(error: unknown): Outcome {
    if (error instanceof Refusal) {
      return { response: Response.json(error.answer, { status: error.status }) };
    }
    const isCallersFault = error instanceof WrongRequest;
    const status = isCallersFault ? error.status : 500;
    const answer = refusal(status, isCallersFault ? error.message : 'a fault of this back end');
    const reason = isCallersFault ? error.message : String((error as Error).stack);
    return { response: Response.json(answer, { status }), reason };
  }

  const serve = (answer: Call['answer']) => async (context: Context<Environment>) => {
    const world = currentWorld();
    const { url, headers } = context.req.raw;
    const body = await context.req.arrayBuffer();
    const arrival = { url: new URL(url), headers, pathValues: context.req.param(), body };
    const work = () => answer(arrival, world).then((response) => ({ response }), failed);
    const { response } = isHidden ? await work() : await watched(context, world, body, work);
    return response ?? RESPONSE_ALREADY_SENT;
  };

  const refuseAlways = (reason: string, status: number) =>
    serve(() => Promise.reject(new WrongRequest(reason, status)));

  const methodsOf = new Map<string, string[]>();
  for (const { method, path } of calls) {
    methodsOf.set(path, [...(methodsOf.get(path) ?? []), method]);
  }

  return addresses.map((address) => {
    const routes = new Hono<Environment>().basePath(address);
    for (const { method, path, answer } of calls) routes.on(method, path, serve(answer));
    for (const [path, methods] of methodsOf) {
      routes.all(path, refuseAlways(`method: ${methods.join(' or ')} is expected`, 405));
    }
    return routes.all('*', refuseAlways('path: there is no such call', 404));
  });
}
