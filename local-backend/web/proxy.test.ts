/*
 * Starts one small server as the bundler and another as a stranger, and checks that the back end
 * fetches pages from the bundler alone. The answers carry the name of the server, which shows
 * where a request ended up.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type RunningServer, startServer } from '../server';

const listening: Server[] = [];
let backEnd: RunningServer;

/** A server that answers with its name and the path it was asked for. */
async function serve(name: string) {
  const server = createServer(({ url }, answer) => answer.end(`${name} ${url}`));
  listening.push(server);
  // The system chooses the port, so it can be read only after the server has begun to listen.
  await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve));
  return `localhost:${(server.address() as AddressInfo).port}`;
}

afterEach(async () => {
  await backEnd.stop();
  for (const server of listening) {
    server.close();
    // `close` only stops new connections; those still open are cut here so that they don't keep
    // the server alive.
    server.closeAllConnections();
  }
});

test('pages come from the bundler, whatever other server a path names', async () => {
  const other = await serve('other');
  const webProxy = `http://${await serve('bundler')}`;
  backEnd = await startServer({ port: 0, webProxy, quiet: true });
  const ask = async (path: string) => (await fetch(backEnd.address + path)).text();
  expect(await ask('/index.bundle?platform=web')).toBe('bundler /index.bundle?platform=web');
  // Resolved as a relative address, `//localhost:5000/secret` would lead to port 5000 instead of
  // the bundler.
  expect(await ask(`//${other}/secret`)).toBe(`bundler //${other}/secret`);
});
