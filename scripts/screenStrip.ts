/** `npm run strip` walks the browser version and lays a few of its screens side by side, for the README. */

import { join } from 'node:path';
import { type Browser, chromium, type Page } from '@playwright/test';
import { padFrame, walkToSignature } from '../e2e/clientSteps';
import { pageTime } from '../e2e/clock';
import { CENTRAL_FUNCTION, signInAsDealer } from '../e2e/dealer';
import { beginSale, NEW_NUMBER_CARD } from '../e2e/sale';
import { press, tab } from '../e2e/screen';
import { signIn } from '../e2e/signIn';
import { startServer } from '../local-backend/server';
import { browserVersion } from './browserVersion';
import { chromiumOptions, provideChromium } from './chromium';

const STRIP = join(__dirname, '..', 'design', 'screens.png');
const SCREEN = { width: 390, height: 800 };
/**
 * Pixels between two screens, and also around the whole strip.
 */
const GAP = 24;
/** Until all has loaded and come to rest. */
const REST = 2000;

/**
 * Lets the page's clock run on before the picture is taken, and hides the version hint in the
 * picture only. The base64 text fits straight into a data URL.
 */
async function seen(page: Page) {
  await pageTime(page, REST);
  const style = '[data-testid="App.VersionHint"] { display: none }';
  return (await page.screenshot({ style })).toString('base64');
}

/** "Иванова" with a flourish, in pixels along and below its line; the pad rounds the corners. */
const HANDWRITING = `
  14,-44 18,-62 34,-74 46,-72 40,-44 33,-14 36,6 54,-8 68,-44 76,-82 73,-44 65,-10 69,6 84,-10
  102,-38 111,-64 101,-68 94,-42 89,-10 95,5 109,-4 109,-21 96,-23 104,-14 120,-20 139,-29
  124,-24 116,-8 121,5 133,-8 140,-33 134,-8 139,5 150,-10 157,-35 154,-12 150,9 153,-15 162,-13
  169,-18 173,-35 167,-10 171,5 182,-8 196,-30 186,-22 181,-4 192,4 203,-12 199,-29 189,-22
  204,-16 220,-38 230,-64 220,-68 213,-42 208,-10 214,5 228,-4 228,-21 215,-23 223,-14 239,-20
  258,-29 243,-24 235,-8 240,5 252,-8 259,-33 253,-8 259,6 278,-10 296,-40 288,-54 279,-30 282,10
  250,28 170,28 90,36 48,52 96,50 190,42 284,42`;
/**
 * Shifts a point to the right by a quarter of its height above the line: 44 pixels up gives 11 to
 * the right.
 */
const SLANT = 0.25;
/**
 * Lifts the line as it goes along: a point 100 pixels in lies 14 higher.
 */
const RISE = 0.14;

async function signByHand(page: Page) {
  const { x: left, y: top, height } = await padFrame(page);
  for (const [index, point] of HANDWRITING.trim().split(/\s+/).entries()) {
    const [x = 0, y = 0] = point.split(',').map(Number);
    await page.mouse.move(left + 14 + x - y * SLANT, top + height * 0.58 + y - x * RISE);
    // The button goes down only once the pointer is at the first point, and stays down until the
    // last, so the name is one unbroken stroke.
    if (index === 0) await page.mouse.down();
  }
  await page.mouse.up();
}

/**
 * Each newPage call opens a browser context of its own, so the dealer does not inherit the
 * seller's sign-in. The news are visited before the sale begins, but the returned order is that of
 * the strip, not of the walk.
 */
async function walk(browser: Browser, baseURL: string) {
  const newPhone = () =>
    browser.newPage({ baseURL, viewport: SCREEN, isMobile: true, hasTouch: true, locale: 'ru-RU' });
  const seller = await newPhone();
  await signIn(seller);
  const home = await seen(seller);
  await tab(seller, 'Новости').click();
  const news = await seen(seller);
  await tab(seller, 'Главное').click();
  await beginSale(seller, NEW_NUMBER_CARD);
  const order = await seen(seller);
  await press(seller, 'Оформить');
  await walkToSignature(seller);
  await signByHand(seller);
  const signature = await seen(seller);

  const dealer = await newPhone();
  await signInAsDealer(dealer, CENTRAL_FUNCTION);
  await press(dealer, 'MB KPI');
  return [home, order, signature, news, await seen(dealer)];
}

async function drawStrip() {
  await provideChromium();
  // Port 0 names no fixed port, so the walk takes the address from the started server.
  const server = await startServer({ port: 0, webFolder: await browserVersion(), quiet: true });
  const browser = await chromium.launch(chromiumOptions());
  const screens = await walk(browser, server.address);

  // Five screens make 5 * (390 + 24) + 24 = 2094 pixels; the last gap is the right margin.
  const width = screens.length * (SCREEN.width + GAP) + GAP;
  const strip = await browser.newPage({ viewport: { width, height: SCREEN.height + 2 * GAP } });
  await strip.setContent(`
    <body style="display: flex; gap: ${GAP}px; margin: ${GAP}px; background: #e9eaef">
      ${screens.map((png) => `<img style="border-radius: 20px" src="data:image/png;base64,${png}">`).join('')}
    </body>`);
  await strip.screenshot({ path: STRIP });
  await Promise.all([browser.close(), server.stop()]);
}

// The exit also ends a server or browser that a failed walk has left open.
drawStrip().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
