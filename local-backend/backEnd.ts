import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { addressSuggestions } from './addressSuggestions';
import { connectionOf, type Environment, routesOf, type Service } from './core/service';
import type { World } from './core/world';
import { dealerPortal } from './dealer';
import { helpDesk, helpDeskNews } from './helpDesk';
import { homeInternet } from './homeInternet';
import { identityServer } from './identity';
import { control } from './others/control';
import { infoPages } from './others/infoPages';
import { privacyPolicy } from './others/privacyPolicy';
import { publicWeb } from './others/publicWeb';
import { remoteConfig } from './others/remoteConfig';
import { stores } from './others/stores';
import { thingsToTry } from './others/thingsToTry';
import { sellerBackEnd } from './seller';
import { trainingPortal } from './trainingPortal';
import { workforce } from './workforce';

const SERVICES: Service[] = [
  // Before the seller back end, which answers for all else under its addresses.
  homeInternet,
  sellerBackEnd,
  dealerPortal,
  trainingPortal,
  helpDeskNews,
  helpDesk,
  workforce,
  identityServer,
  addressSuggestions,
  remoteConfig,
  infoPages,
  publicWeb,
  stores,
  privacyPolicy,
  thingsToTry,
];

export interface BackEndOptions {
  /** Keeps the console free. */
  quiet?: boolean;
  /** With false the console names only wrong calls, so that SMS codes and letters stay in sight. */
  namesEveryCall?: boolean;
  /** Seconds for which a token is good. */
  tokenLifetime?: number;
}

const isThisMachine = (address = '') => /^(::1|(::ffff:)?127\.\d+\.\d+\.\d+)$/.test(address);

/** Every service behind one address. Each call of this starts a back end of its own. */
export function createBackEnd({
  quiet = false,
  namesEveryCall = true,
  tokenLifetime = 3600,
}: BackEndOptions = {}) {
  const newWorld = (): World => ({
    say: quiet ? () => undefined : console.log,
    namesEveryCall,
    tokenLifetime,
    startOver: () => {
      world = newWorld();
    },
  });
  let world = newWorld();

  const backEnd = new Hono<Environment>();
  backEnd.use('/control/*', async (context, next) => {
    const connection = connectionOf(context);
    if (connection && !isThisMachine(connection.remoteAddress)) {
      return context.json({ message: 'Only this machine steers the back end' }, 403);
    }
    await next();
  });
  const serve = (service: Service) => {
    for (const routes of routesOf(service, () => world)) backEnd.route('/', routes);
  };
  serve(control);
  // Only the services may be called by pages of other addresses.
  backEnd.use(cors({ origin: '*', exposeHeaders: ['x-set-cookie'] }));
  SERVICES.forEach(serve);
  backEnd.notFound(({ req }) => {
    world.say(`${req.method} ${req.path} 404\n  nothing is served here`);
    return new Response('Not found', { status: 404 });
  });
  return backEnd;
}
