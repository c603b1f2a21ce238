import { createServer } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { getRequestListener } from '@hono/node-server';
import { type BackEndOptions, createBackEnd } from './backEnd';
import { serveFolder } from './web/files';
import { passPages, passWebSockets } from './web/proxy';

export interface ServerOptions extends BackEndOptions {
  /** 0 takes any free one. */
  port?: number;
  /** The folder of the browser version, served on the same address as the services. */
  webFolder?: string;
  /** In place of `webFolder`: the address of a running bundler, such as "http://localhost:8081". */
  webProxy?: string;
}

export interface RunningServer {
  address: string;
  port: number;
  stop(): Promise<void>;
}

/** Starts a back end of its own, which shares no state with any other. */
export async function startServer({
  port = 8080,
  webFolder,
  webProxy,
  ...options
}: ServerOptions = {}): Promise<RunningServer> {
  const backEnd = createBackEnd(options);
  const pages = webProxy ? passPages(webProxy) : webFolder && serveFolder(webFolder);
  if (pages) backEnd.use(async ({ req }, next) => (await pages(req.raw)) ?? next());

  const server = createServer(getRequestListener(backEnd.fetch, { overrideGlobalObjects: false }));
  if (webProxy) passWebSockets(server, webProxy);
  const connections = new Set<Socket>();
  server.on('connection', (connection) => {
    connections.add(connection);
    connection.once('close', () => connections.delete(connection));
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', (error: NodeJS.ErrnoException) =>
      reject(
        error.code === 'EADDRINUSE'
          ? new Error(`Port ${port} is taken; PORT names another`)
          : error,
      ),
    );
    server.listen(port, resolve);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    address: `http://localhost:${taken}`,
    port: taken,
    stop: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        for (const connection of connections) connection.destroy();
      }),
  };
}
