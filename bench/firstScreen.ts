/*
 * Times how long the app takes to open on a slowed browser and gives the results as multiples of
 * an empty page's time, so that one limit can serve fast and slow machines. Two local servers
 * stand side by side, one for the app and one for the empty page, and each round opens both and
 * then starts the app once more on a phone that is already registered. The middle times are
 * divided by one another at the end. Other benchmarks borrow the middle value and the yardstick.
 */
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium } from '@playwright/test';
import { startServer } from '../local-backend/server';
import { browserVersion, buildPage } from '../scripts/browserVersion';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import { everydayStart, registeredPhone } from './everydayStart';
import type { Figure } from './figure';
import { openSlowPhone } from './phone';

const EMPTY_PAGE = join(__dirname, '..', 'dist', 'bench', 'empty-page');
const RUNS = 15;

/** Opens a page that the phone has never seen, until it offers a first button. */
async function open(browser: Browser, address: string) {
  const { page } = await openSlowPhone(browser);
  // Returns as soon as the answer begins to arrive, so the wait for the button starts while the
  // page is still loading.
  await page.goto(address, { waitUntil: 'commit' });
  // The page reads its own clock, which starts with the navigation, so the way back to this
  // process adds nothing to the time.
  const button = await page.waitForFunction(
    () => document.querySelector('[role="button"]') && performance.now(),
  );
  const time = Number(await button.jsonValue());
  const scripts = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .flatMap(({ name }) => (/\.js$/.test(name) ? name : [])),
  );
  await page.close();
  return { time, scripts };
}

/**
 * Sorts the given array in place. Of 15 times it takes the eighth, of an even number the upper of
 * the two in the middle; an empty list gives NaN, which passes no limit.
 */
export const middleOf = (times: number[]) =>
  times.sort((one, other) => one - other)[Math.floor(times.length / 2)] ?? Number.NaN;

async function serveEmptyPage() {
  await buildPage(EMPTY_PAGE, 'bench/empty-page');
  return startServer({ port: 0, webFolder: EMPTY_PAGE, quiet: true });
}

/** The yardstick of this machine at this moment. */
export async function timeOfEmptyPage(browser: Browser, runs: number) {
  const server = await serveEmptyPage();
  const times: number[] = [];
  // The middle also leaves out a first opening that is slow because the browser has only just
  // started.
  for (let run = 0; run < runs; run += 1) times.push((await open(browser, server.address)).time);
  await server.stop();
  return middleOf(times);
}

async function compressedSize(files: string[]) {
  const scripts = await Promise.all(files.map(async (file) => (await fetch(file)).arrayBuffer()));
  return scripts.reduce((sum, script) => sum + gzipSync(script).length, 0);
}

/** The very first and the everyday start beside that of an empty page, and the first script. */
export async function firstScreen(): Promise<Figure[]> {
  await provideChromium();
  const emptyPage = await serveEmptyPage();
  const app = await startServer({ port: 0, webFolder: await browserVersion(), quiet: true });

  const browser = await chromium.launch(chromiumOptions());
  // The very first page pays for the browser's own start.
  await open(browser, emptyPage.address);
  const emptyTimes: number[] = [];
  const appTimes: number[] = [];
  // Registered once, before the rounds, so that each morning finds the same profile.
  const phone = await registeredPhone(app.address);
  const mornings = [];
  let scripts: string[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    // In turns, so that a busy moment of the machine slows both.
    emptyTimes.push((await open(browser, emptyPage.address)).time);
    const seen = await open(browser, app.address);
    appTimes.push(seen.time);
    scripts = seen.scripts;
    mornings.push(await everydayStart(phone));
  }
  // Fetches the scripts from the app's server again, so it has to come before the servers stop.
  const scriptSize = await compressedSize(scripts);
  await Promise.all([browser.close(), phone.close(), emptyPage.stop(), app.stop()]);

  return [
    {
      name: 'First screen, in times of an empty page',
      value: middleOf(appTimes) / middleOf(emptyTimes),
      unit: 'times',
      atMost: 3,
    },
    {
      name: 'Script that it needs, compressed',
      value: scriptSize / 1000,
      unit: 'KB',
      atMost: 600,
    },
    {
      name: 'Everyday start to the code screen',
      value: middleOf(mornings.map(({ toCode }) => toCode)) / middleOf(emptyTimes),
      unit: 'times',
      atMost: 2.5,
    },
    {
      name: 'From the last digit to the tiles',
      value: middleOf(mornings.map(({ toTiles }) => toTiles)) / middleOf(emptyTimes),
      unit: 'times',
      atMost: 1,
    },
  ];
}
