import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { readBuildSettings } from '../config/settings';
import { buildInto } from './program';

const ROOT = join(__dirname, '..');
export const BROWSER_VERSION = join(ROOT, 'dist', 'browser');
const MARK = 'sources.txt';

/** Paths that no build reads. All else counts as a source, so that nothing new is overlooked. */
const NO_SOURCE =
  /(^|[\\/])\.[^\\/]+$|^(android|bench|dist|e2e|ios|local-backend|node_modules|scripts|test-results)$|\.(md|log)$|\.test\.tsx?$/;

function sourcesIn(folder: string): string[] {
  return readdirSync(join(ROOT, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (NO_SOURCE.test(path)) return [];
    return entry.isDirectory() ? sourcesIn(path) : [path];
  });
}

/** Changes with everything that a page is made of, the settings included. */
function fingerprintOf(folders: string[]) {
  const fingerprint = createHash('sha256').update(JSON.stringify(readBuildSettings()));
  for (const file of folders.flatMap(sourcesIn)) {
    fingerprint.update(file).update(readFileSync(join(ROOT, file)));
  }
  return fingerprint.digest('hex');
}

/**
 * Builds a page for the browser, unless its last build was made of the same. The page is the app
 * itself, or one that stands in a folder of its own and uses parts of the app.
 */
export async function buildPage(built: string, ownFolder = '.') {
  const fingerprint = fingerprintOf(ownFolder === '.' ? ['.'] : ['.', ownFolder]);
  const mark = join(built, MARK);
  if (existsSync(mark) && readFileSync(mark, 'utf8') === fingerprint) return;

  console.log(`Building ${relative(ROOT, built)} ...`);
  // Built beside the old one, so that nobody is ever served half a build.
  mkdirSync(dirname(built), { recursive: true });
  const fresh = mkdtempSync(`${built}-`);
  try {
    await buildInto(fresh, ['--platform', 'web', join(ROOT, ownFolder)]);
    writeFileSync(join(fresh, MARK), fingerprint);
    rmSync(built, { recursive: true, force: true });
    renameSync(fresh, built);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
}

/** The folder of the app's browser version, built from the present sources. */
export async function browserVersion() {
  await buildPage(BROWSER_VERSION);
  return BROWSER_VERSION;
}
