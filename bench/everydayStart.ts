import { type BrowserContext, chromium } from '@playwright/test';
import { ACCESS_CODE, enterCode, signIn } from '../e2e/signIn';
import { chromiumOptions } from '../scripts/chromium';
import { PHONE, slowDown } from './phone';

/**
 * A phone on which a seller has registered. Its browser has a profile on the disk, as a real one
 * has: a private window keeps no compiled scripts from one start to the next.
 */
export async function registeredPhone(address: string) {
  const phone = await chromium.launchPersistentContext('', {
    ...chromiumOptions(),
    ...PHONE,
    baseURL: address,
  });
  const page = await phone.newPage();
  await signIn(page);
  await page.close();
  return phone;
}

/** Starts the app as every morning: the time to the code screen, and from the last digit to the tiles. */
export async function everydayStart(phone: BrowserContext) {
  const page = await phone.newPage();
  await slowDown(page);
  const timeOfButton = async (words: string) => {
    const seen = await page.waitForFunction(
      (wanted) =>
        [...document.querySelectorAll('[role="button"]')].some(({ textContent }) =>
          textContent?.replace(/\s+/g, ' ').includes(wanted),
        ) && performance.now(),
      words,
    );
    return Number(await seen.jsonValue());
  };

  await page.goto('/', { waitUntil: 'commit' });
  const toCode = await timeOfButton('7');
  await page.evaluate("addEventListener('pointerup', () => performance.mark('digit'), true)");
  const [tiles] = await Promise.all([timeOfButton('SIM-карту'), enterCode(page, ACCESS_CODE)]);
  const lastDigit = await page.evaluate(
    () => performance.getEntriesByName('digit').at(-1)?.startTime ?? 0,
  );
  await page.close();
  return { toCode, toTiles: tiles - lastDigit };
}
