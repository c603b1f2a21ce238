import type { Page } from '@playwright/test';

/** Waits by the page's own clock: every shorter timer that the app had set has run by then. */
export const pageTime = (page: Page, milliseconds: number) =>
  page.evaluate((time) => new Promise((resolve) => setTimeout(resolve, time)), milliseconds);

/** More than any machine needs to hand the page one order. */
const LEAP = 20_000;

/**
 * Two taps with exactly this pause between them, however busy the machine is. The page's clock must
 * have been installed before it was opened; all that was moving has come to rest first.
 */
export async function doubleTap(page: Page, { x, y }: { x: number; y: number }, pause: number) {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + LEAP);
  await page.clock.runFor(1000);
  await page.touchscreen.tap(x, y);
  await page.clock.runFor(pause);
  await page.touchscreen.tap(x, y);
  await page.clock.runFor(1000);
  await page.clock.resume();
}
