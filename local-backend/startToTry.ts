import { controlOf } from './control';
import { infoBlocksToTry } from './others/infoPages';
import { type ServerOptions, startServer } from './server';

/** A back end for people, who want to see what tests switch on only where they need it. */
export async function startToTry(options: ServerOptions) {
  const server = await startServer(options);
  const infoBlocks = JSON.stringify(infoBlocksToTry);
  await controlOf(server.address).setRemoteValue('infoBlock', infoBlocks);
  await controlOf(server.address).setRemoteValue('isBroadbandOffersEnabled', 'enabled');
  return server;
}
