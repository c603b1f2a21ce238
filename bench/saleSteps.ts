/*
 * Walks through a whole sale on a slowed phone, three times over, and measures two things: how
 * soon a typed letter is drawn, and how long the move from one step to the next takes. Scripts put
 * into the page note taps and key times by the page's own clock, and the walk reads them from
 * there. Key times are judged in plain milliseconds, moves as multiples of an empty page's time.
 */
import { type BrowserContext, chromium, type Page } from '@playwright/test';
import { chooseAddress, enterEmail, field, fillPassport, signContract } from '../e2e/clientSteps';
import { beginSale } from '../e2e/sale';
import { press } from '../e2e/screen';
import { enterCode } from '../e2e/signIn';
import { startServer } from '../local-backend/server';
import { browserVersion } from '../scripts/browserVersion';
import { chromiumOptions, provideChromium } from '../scripts/chromium';
import { registeredPhone } from './everydayStart';
import type { Figure } from './figure';
import { middleOf, timeOfEmptyPage } from './firstScreen';
import { slowDown } from './phone';

const RUNS = 3;
/**
 * Its 19 letters make 57 key times over three walks.
 */
const KEYS = 'Константинопольская';

/** A message that is posted as a frame begins arrives once that frame is drawn. Sent as text. */
const WATCHES = `
  globalThis.keyTimes = [];
  addEventListener('pointerup', () => performance.mark('tap'), true);
  addEventListener('input', ({ timeStamp }) => requestAnimationFrame(() => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => keyTimes.push(performance.now() - timeStamp);
    port2.postMessage(0);
  }), true);
`;

/** From the last tap of a step to the first frame with the title of the next one. */
async function timeOfMove(page: Page, nextTitle: string, step: () => Promise<unknown>) {
  // The wait is set up before the step begins, so a title that comes quickly is not missed. With
  // the last tap at 5200 ms and the title seen at 5380 ms, the move took 180 ms.
  const arrival = page.waitForFunction(
    (title) =>
      [...document.querySelectorAll('[role="heading"]')].some(
        ({ textContent }) => textContent === title,
      ) && performance.now() - (performance.getEntriesByName('tap').at(-1)?.startTime ?? 0),
    nextTitle,
  );
  const [time] = await Promise.all([arrival, step()]);
  return Number(await time.jsonValue());
}

async function timesOfKeys(page: Page) {
  await field(page, 'Фамилия').click();
  await page.keyboard.type(KEYS, { delay: 150 });
  // The last times arrive only after their frames. The count has to match exactly, so no other
  // input may come between setting up the watches and this typing; the passport is filled in
  // afterwards.
  await page.waitForFunction(`keyTimes.length === ${KEYS.length}`);
  return page.evaluate<number[]>('keyTimes');
}

/** One sale on a slow phone, each step above all those before it. */
async function walk(phone: BrowserContext) {
  const page = await phone.newPage();
  await page.goto('/');
  await enterCode(page);
  await beginSale(page);
  // Unlocking and beginning the sale are not measured, so they run at full speed.
  await slowDown(page);
  // Loading the page anew would wipe the watches out, so they go in after the last load; the steps
  // that follow have to stay in this document.
  await page.evaluate(WATCHES);

  const toDocument = await timeOfMove(page, 'Данные документа', () => press(page, 'Оформить'));
  const keys = await timesOfKeys(page);
  await fillPassport(page);
  // Each move is awaited before the next begins, as every step starts on the screen that the one
  // before it opened.
  const moves = [
    toDocument,
    await timeOfMove(page, 'Адрес регистрации', () => press(page, 'Продолжить')),
    await timeOfMove(page, 'Документы на почту', () => chooseAddress(page)),
    await timeOfMove(page, 'Согласие с документами', () => enterEmail(page)),
    await timeOfMove(page, 'Подпись клиента', () => press(page, 'Подписать договор')),
    await timeOfMove(page, 'Результат', () => signContract(page)),
  ];
  await page.close();
  return { keys, moves };
}

/** How a sale feels under the seller's thumb. */
export async function saleSteps(): Promise<Figure[]> {
  await provideChromium();
  const webFolder = await browserVersion();
  const browser = await chromium.launch(chromiumOptions());
  const walks = [];
  for (let run = 0; run < RUNS; run += 1) {
    // A back end of its own has the card in stock again.
    const app = await startServer({ port: 0, webFolder, quiet: true });
    const phone = await registeredPhone(app.address);
    walks.push(await walk(phone));
    await phone.close();
    await app.stop();
  }
  // This browser serves only for the yardstick, since each walk has a phone with a browser of its
  // own.
  const emptyPage = await timeOfEmptyPage(browser, 5);
  await browser.close();

  // Each walk counts with its slowest move, and the middle walk decides: slowest moves of 300, 420
  // and 340 ms give 340, which beside an empty page of 400 ms makes 0.85.
  return [
    {
      name: 'A key in the document form to its frame',
      value: middleOf(walks.flatMap(({ keys }) => keys)),
      unit: 'ms',
      atMost: 50,
    },
    {
      name: 'Slowest move from step to step of a sale',
      value: middleOf(walks.map(({ moves }) => Math.max(...moves))) / emptyPage,
      unit: 'times',
      atMost: 1,
    },
  ];
}
