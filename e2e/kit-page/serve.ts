/** Builds the kit page into `dist/kit` and serves it; with `--dev` it follows every change. */
import { once } from 'node:events';
import { cpSync } from 'node:fs';
import { join } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { buildPage } from '../../scripts/browserVersion';
import { runExpo } from '../../scripts/program';

const APP = join(__dirname, '..', '..');
const BUILT = join(APP, 'dist', 'kit');

/** Expo takes files that are served as they are, such as the fonts, from the project's own folder. */
const copyPublicFiles = () =>
  cpSync(join(APP, 'public'), join(__dirname, 'public'), { recursive: true });

export async function buildKitPage() {
  copyPublicFiles();
  await buildPage(BUILT, 'e2e/kit-page');
}

export function serveKitPage(port: number) {
  const page = new Hono().use(serveStatic({ root: BUILT }));
  return serve({ fetch: page.fetch, port });
}

function followChanges(port: number) {
  copyPublicFiles();
  process.env.BROWSER = 'none';
  const start = ['start', '--web', '--port', String(port)];
  return runExpo(start, { folder: __dirname, isShown: true });
}

async function run() {
  const port = Number(process.env.PORT ?? 8107);
  if (process.argv.includes('--dev')) return followChanges(port);
  await buildKitPage();
  await once(serveKitPage(port), 'listening');
  console.log(`http://localhost:${port}/`);
}

if (require.main === module) run();
