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
import { join } from 'node:path';
import { readBuildSettings } from '../config/settings';
import { buildInto } from './program';

const ROOT = join(__dirname, '..');
const BUILDS = join(ROOT, 'dist');
export const BROWSER_VERSION = join(BUILDS, 'browser');
const MARK = 'sources.txt';

/** Paths that no build reads. All else counts as a source, so that nothing new is overlooked. */
const NO_SOURCE =
  /^(\..*|android|bench|dist|e2e|ios|local-backend|node_modules|scripts|test-results)$|\.(md|log)$|\.test\.tsx?$/;

function sourcesIn(folder = '.'): string[] {
  return readdirSync(join(ROOT, folder), { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (NO_SOURCE.test(path)) return [];
    return entry.isDirectory() ? sourcesIn(path) : [path];
  });
}

/** Changes with everything that the browser version is made of, its settings included. */
function fingerprintOfSources() {
  const fingerprint = createHash('sha256').update(JSON.stringify(readBuildSettings()));
  for (const file of sourcesIn()) fingerprint.update(file).update(readFileSync(join(ROOT, file)));
  return fingerprint.digest('hex');
}

/** Builds the browser version unless the last build was made of the same; hands back its folder. */
export async function browserVersion() {
  const fingerprint = fingerprintOfSources();
  const mark = join(BROWSER_VERSION, MARK);
  if (existsSync(mark) && readFileSync(mark, 'utf8') === fingerprint) return BROWSER_VERSION;

  console.log('Building the browser version ...');
  // Built beside the old one, so that nobody is ever served half a build.
  mkdirSync(BUILDS, { recursive: true });
  const fresh = mkdtempSync(`${BROWSER_VERSION}-`);
  try {
    await buildInto(fresh, ['--platform', 'web']);
    writeFileSync(join(fresh, MARK), fingerprint);
    rmSync(BROWSER_VERSION, { recursive: true, force: true });
    renameSync(fresh, BROWSER_VERSION);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
  return BROWSER_VERSION;
}
