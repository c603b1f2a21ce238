/*
 * Starts a server over a temporary folder and checks which paths it answers, with what content and
 * under which caching headers. The folder gets a page and one script, while files that must not be
 * served are laid beside it. The last test rewrites the page, so it has to stay after the table,
 * which expects the first text.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type IncomingHttpHeaders, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { buffer } from 'node:stream/consumers';
import { gunzipSync } from 'node:zlib';
import { type RunningServer, startServer } from '../server';

const parent = mkdtempSync(join(tmpdir(), 'web-'));
const folder = join(parent, 'app');
const SCRIPT = '/static/index-0123456789abcdef0123.js';
let server: RunningServer;

beforeAll(async () => {
  mkdirSync(join(folder, 'static'), { recursive: true });
  // The name begins with that of the served folder, so comparing paths without the separator after
  // `app` would let this one through.
  mkdirSync(join(parent, 'app-secrets'));
  writeFileSync(join(parent, 'secret.txt'), 'secret');
  writeFileSync(join(parent, 'app-secrets', 'secret.txt'), 'secret');
  writeFileSync(join(folder, 'index.html'), '<page>');
  writeFileSync(join(folder, SCRIPT), 'script');
  // The page has to be written by now, since `serveFolder` throws for a folder without
  // `index.html`. Port 0 lets the system choose a free one.
  server = await startServer({ port: 0, webFolder: folder, quiet: true });
});
afterAll(async () => {
  await server.stop();
  rmSync(parent, { recursive: true });
});

/** Sends the path as it stands; `fetch` would tidy it up first. */
const get = (path: string, headers: Record<string, string> = {}) =>
  new Promise<{ status?: number; headers: IncomingHttpHeaders; body: Buffer }>((resolve, reject) =>
    request({ port: server.port, path, headers }, async (response) =>
      resolve({
        status: response.statusCode,
        headers: response.headers,
        body: await buffer(response),
      }),
    )
      .on('error', reject)
      .end(),
  );

// The `accept` header decides about `/news/12`, but a path with an extension is not taken for a
// page even when HTML is asked for. Parsing the address already resolves the plain `/../`; the
// encoded forms survive that and lead out of the folder only once decoded. `/%` can't be decoded
// at all, and must end as a 404 rather than as a failure of the server.
test.each([
  ['/', '*/*', 200, '<page>'],
  ['/news/12', 'text/html', 200, '<page>'],
  ['/news/12', '*/*', 404, 'Not found'],
  ['/missing.js', 'text/html', 404, 'Not found'],
  ['/static', '*/*', 404, 'Not found'],
  ['/../secret.txt', '*/*', 404, 'Not found'],
  ['/%2e%2e%2fsecret.txt', '*/*', 404, 'Not found'],
  ['/..%2fapp-secrets%2fsecret.txt', '*/*', 404, 'Not found'],
  ['/%00', '*/*', 404, 'Not found'],
  ['/%', '*/*', 404, 'Not found'],
])('%s for "%s" gives %i', async (path, accept, status, text) => {
  const answer = await get(path, { accept });
  expect([answer.status, answer.body.toString()]).toEqual([status, text]);
});

test('a file with a fingerprint is kept for good, the page is asked for each time', async () => {
  // Node's `request` leaves the body compressed, so the test unpacks it itself.
  const script = await get(SCRIPT, { 'accept-encoding': 'gzip' });
  expect(gunzipSync(script.body).toString()).toBe('script');
  expect(script.headers).toMatchObject({
    'cache-control': expect.stringContaining('immutable'),
    'content-type': expect.stringMatching(/^text\/javascript/),
  });

  const { headers } = await get('/');
  expect(headers['cache-control']).toBe('no-cache');
  const known = { 'if-none-match': headers.etag ?? '' };
  expect((await get('/', known)).status).toBe(304);
  // The version is made of the time of change and the size. The page grows from 6 to 10 bytes, so
  // the old tag stops matching even if both writes get the same time.
  writeFileSync(join(folder, 'index.html'), '<new page>');
  expect((await get('/', known)).body.toString()).toBe('<new page>');
});
