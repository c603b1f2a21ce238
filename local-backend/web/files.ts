import { existsSync } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { getMimeType } from 'hono/utils/mime';

const compress = promisify(gzip);

/** Pictures and the like are compressed already. */
const COMPRESSIBLE = /^text\/|javascript|json|svg|wasm|font\/(ttf|otf)/;

/** A file whose name carries a fingerprint of its content never changes. */
const FINGERPRINTED = /[-.][\da-f]{16,}(@\dx)?\.\w+$/;

interface ReadFile {
  version: string;
  content: ArrayBuffer;
  compressed?: ArrayBuffer;
}

const bytesOf = (content: Buffer) => new Uint8Array(content).buffer;

/**
 * Serves the browser version of the app from its folder. An unknown path is one of the app's own
 * pages when a browser opens it as a page, and nothing otherwise.
 */
export function serveFolder(folder: string) {
  const root = resolve(folder);
  if (!existsSync(join(root, 'index.html'))) {
    throw new Error(`There is no browser version of the app in ${root}`);
  }
  const files = new Map<string, ReadFile>();

  /** Reads and compresses a file once, and again when it has changed. */
  async function read(file: string, version: string) {
    const known = files.get(file);
    if (known?.version === version) return known;
    const content = await readFile(file);
    const fresh: ReadFile = { version, content: bytesOf(content) };
    if (COMPRESSIBLE.test(getMimeType(file) ?? '')) {
      fresh.compressed = bytesOf(await compress(content));
    }
    files.set(file, fresh);
    return fresh;
  }

  async function find(path: string) {
    const file = join(root, decodeURIComponent(path));
    // The decoded path may lead out of the folder.
    const found = file.startsWith(root + sep) ? await stat(file) : undefined;
    return found?.isFile() ? { file, version: `W/"${found.mtimeMs}-${found.size}"` } : undefined;
  }
  const findIfAny = (path: string) => find(path).catch(() => undefined);

  return async ({ method, url, headers }: Request): Promise<Response | undefined> => {
    if (!['GET', 'HEAD'].includes(method)) return undefined;
    const { pathname } = new URL(url);
    const isPage =
      pathname === '/' ||
      (extname(pathname) === '' && headers.get('accept')?.includes('text/html'));
    const found = (await findIfAny(pathname)) ?? (isPage && (await findIfAny('/index.html')));
    if (!found) return undefined;

    const { file, version } = found;
    const answer = {
      'content-type': getMimeType(file) ?? 'application/octet-stream',
      'cache-control': FINGERPRINTED.test(file)
        ? 'public, max-age=31536000, immutable'
        : 'no-cache',
      etag: version,
      vary: 'accept-encoding',
    };
    if (headers.get('if-none-match') === version) {
      return new Response(null, { status: 304, headers: answer });
    }
    const { content, compressed } = await read(file, version);
    if (!compressed || !headers.get('accept-encoding')?.includes('gzip')) {
      return new Response(content, { headers: answer });
    }
    return new Response(compressed, { headers: { ...answer, 'content-encoding': 'gzip' } });
  };
}
