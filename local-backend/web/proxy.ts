import type { Server } from 'node:http';
import { connect } from 'node:net';
import { proxy } from 'hono/proxy';

/** Hands page requests on to the bundler, so that the app reloads while it is being written. */
export const passPages = (bundler: string) => async (request: Request) => {
  // Put in piece by piece: as an address, a path with two slashes before it names another server.
  const page = new URL(bundler);
  const { pathname, search } = new URL(request.url);
  Object.assign(page, { pathname, search });
  // The bundler refuses scripts to pages of other addresses; this page is its own.
  const headers = { ...Object.fromEntries(request.headers), host: undefined, origin: undefined };
  return proxy(page, { raw: request, headers }).catch(
    () => new Response(`The bundler at ${bundler} does not answer`, { status: 502 }),
  );
};

/** The bundler tells the page of every change through web sockets. */
export function passWebSockets(server: Server, bundler: string) {
  const { hostname, port } = new URL(bundler);
  server.on('upgrade', ({ method, url, rawHeaders }, socket, head) => {
    const there = connect(Number(port), hostname, () => {
      const lines = rawHeaders.flatMap((name, index) =>
        index % 2 === 0 ? [`${name}: ${rawHeaders[index + 1]}`] : [],
      );
      there.write(`${[`${method} ${url} HTTP/1.1`, ...lines].join('\r\n')}\r\n\r\n`);
      there.write(head);
      there.pipe(socket).pipe(there);
    });
    there.on('error', () => socket.destroy());
    socket.on('error', () => there.destroy());
  });
}
