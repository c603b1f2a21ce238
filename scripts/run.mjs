/**
 * Every command of the project begins here, on a fresh checkout too: it installs the packages that
 * are missing, with nothing but Node's own modules, and then hands over to the named script.
 */
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

process.chdir(fileURLToPath(new URL('..', import.meta.url)));

const { engines } = JSON.parse(readFileSync('package.json', 'utf8'));
const own = process.versions.node;
const isFit = engines.node.split(' || ').some((range) => {
  const [, kind, oldest] = /^(\^|>=) ?(.+)$/.exec(range);
  // "^" keeps to the major version that it names.
  const isInReach = kind === '>=' || Number.parseInt(own, 10) === Number.parseInt(oldest, 10);
  return isInReach && own.localeCompare(oldest, 'en', { numeric: true }) >= 0;
});
if (!isFit) {
  console.error(`Node.js ${engines.node} is needed; this is ${own}.`);
  process.exit(1);
}

function packagesIn(lockFile) {
  try {
    return JSON.parse(readFileSync(lockFile, 'utf8')).packages;
  } catch {
    return {};
  }
}

const wanted = packagesIn('package-lock.json');
const installed = packagesIn('node_modules/.package-lock.json');
const isUpToDate =
  Object.keys(installed).every((path) => path in wanted) &&
  Object.entries(wanted).every(
    ([path, { version, optional }]) =>
      path === '' || (path in installed ? installed[path].version === version : optional),
  );
if (!isUpToDate) {
  console.log('Installing the packages (about a minute) ...');
  const { status } = spawnSync('npm ci --include=dev --loglevel=error', {
    shell: true,
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (status !== 0) process.exit(status ?? 1);
}

// Ended by a signal, a command would leave behind what it has started.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));

// The named script and its own arguments stand where they would without this one.
process.argv.splice(1, 1);
await import('tsx');
await import(pathToFileURL(resolve(process.argv[1])));
