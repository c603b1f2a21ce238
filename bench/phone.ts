import { type Browser, chromium, type Page } from '@playwright/test';
import { chromiumOptions } from '../scripts/chromium';

const TIMES_SLOWER = 4;
/** As near as this to the wanted slowness is near enough, as a part of it. */
const TOLERANCE = 0.03;
const MOST_TRIES = 6;

/** As large as a phone's screen. */
export const PHONE = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true };

/** A tenth of a second of what scripts mostly do. Sent as text, since the page knows no types. */
const WORK = `(() => {
  const start = performance.now();
  const lines = Array.from({ length: 150000 }, (_, place) => ({ key: String((place * 7919) % 100003) }));
  lines.sort((one, other) => (one.key < other.key ? -1 : 1));
  return performance.now() - start;
})()`;

/** The quickest of several runs is the one that nothing else on the machine disturbed. */
async function timeOfWork(page: Page) {
  const times: number[] = [];
  for (let run = 0; run < 8; run += 1) times.push(await page.evaluate<number>(WORK));
  return Math.min(...times);
}

/**
 * The rate that the browser must be given for its scripts to run four times slower: what it makes of
 * a rate differs from machine to machine.
 */
async function findRate() {
  const browser = await chromium.launch(chromiumOptions());
  const page = await browser.newPage();
  const session = await page.context().newCDPSession(page);
  // The first runs are those in which the browser learns the script.
  await timeOfWork(page);
  const unslowed = await timeOfWork(page);

  const offBy = ({ slowness }: { slowness: number }) => Math.abs(slowness / TIMES_SLOWER - 1);
  let found = { rate: 1, slowness: 1 };
  let rate = TIMES_SLOWER;
  for (let tries = 0; tries < MOST_TRIES && offBy(found) > TOLERANCE; tries += 1) {
    await session.send('Emulation.setCPUThrottlingRate', { rate });
    const tried = { rate, slowness: (await timeOfWork(page)) / unslowed };
    if (offBy(tried) < offBy(found)) found = tried;
    rate *= TIMES_SLOWER / tried.slowness;
  }
  await browser.close();
  const { slowness } = found;
  console.log(
    `The phone's script runs ${slowness.toFixed(1)} times slower, at a rate of ${found.rate.toFixed(1)}`,
  );
  return found.rate;
}

let rateOfMachine: Promise<number> | undefined;

/** Gives the page a processor as slow as an old phone's. */
export async function slowDown(page: Page) {
  rateOfMachine ??= findRate();
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: await rateOfMachine });
  return session;
}

export async function openSlowPhone(browser: Browser) {
  const page = await browser.newPage(PHONE);
  return { page, session: await slowDown(page) };
}
