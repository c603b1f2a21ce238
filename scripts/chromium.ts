import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type LaunchOptions } from '@playwright/test';
import { runProgram } from './program';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'chrome', 'microsoft-edge'];
const USUAL_PLACES = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
];

function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  return [...onPath, ...USUAL_PLACES, chromium.executablePath()].find((file) => existsSync(file));
}

/** How every check and measurement starts the browser: it calls nobody but the page's own server. */
export const chromiumOptions = (): LaunchOptions => ({
  executablePath: findChromium(),
  args: [
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-quic',
    '--no-first-run',
  ],
});

/** Brings Chromium from the system's packages when there is none and that is allowed. */
export async function provideChromium() {
  if (findChromium()) return;
  let attempt = '';
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    await runProgram('apt-get', ['update']);
    const install = ['install', '--yes', '--no-install-recommends', 'chromium'];
    const environment = { DEBIAN_FRONTEND: 'noninteractive' };
    attempt = (await runProgram('apt-get', install, { environment })).output;
  }
  if (findChromium()) return;
  const remedy = 'install Chromium or Chrome, or name its program in CHROMIUM_PATH';
  // Without a stack the test tool shows this line and not our code.
  throw Object.assign(new Error(`No Chromium found: ${remedy}.\n${attempt}`), { stack: '' });
}
