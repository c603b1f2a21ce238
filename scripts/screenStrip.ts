/** `npm run strip` walks the browser version and lays a few of its screens side by side, for the README. */

import { join } from 'node:path';
import { type Browser, chromium, type Page } from '@playwright/test';
import { drawSignature, walkToSignature } from '../e2e/clientSteps';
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
const GAP = 24;
/** Until all has loaded and come to rest. */
const REST = 2000;

async function seen(page: Page) {
  await pageTime(page, REST);
  const style = '[data-testid="App.VersionHint"] { display: none }';
  return (await page.screenshot({ style })).toString('base64');
}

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
  await drawSignature(seller);
  const signature = await seen(seller);

  const dealer = await newPhone();
  await signInAsDealer(dealer, CENTRAL_FUNCTION);
  await press(dealer, 'MB KPI');
  return [home, order, signature, news, await seen(dealer)];
}

async function drawStrip() {
  await provideChromium();
  const server = await startServer({ port: 0, webFolder: await browserVersion(), quiet: true });
  const browser = await chromium.launch(chromiumOptions());
  const screens = await walk(browser, server.address);

  const width = screens.length * (SCREEN.width + GAP) + GAP;
  const strip = await browser.newPage({ viewport: { width, height: SCREEN.height + 2 * GAP } });
  await strip.setContent(`
    <body style="display: flex; gap: ${GAP}px; margin: ${GAP}px; background: #e9eaef">
      ${screens.map((png) => `<img style="border-radius: 20px" src="data:image/png;base64,${png}">`).join('')}
    </body>`);
  await strip.screenshot({ path: STRIP });
  await Promise.all([browser.close(), server.stop()]);
}

drawStrip().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
