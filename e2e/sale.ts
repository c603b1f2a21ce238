import type { Page } from '@playwright/test';
import { type BackEnd, expect } from './app';
import { pageTime } from './clock';
import { heading, press } from './screen';

/** The steps of a sale, for every road that takes some of them. */

export const STOCK_CARD = '89701580000000000013';
export const NEW_NUMBER_CARD = '89701580000000000054';
/** It fails after the client has signed. */
export const FAILING_CARD = '89701580000000000096';

/** Holds a card before the scanner, as soon as that reads. */
export const scan = (page: Page, icc: string) =>
  expect
    .poll(() => page.evaluate((data) => dolvenikPhone?.barcodeScanner?.read(data), icc))
    .toBe(true);

export const order = (page: Page) => heading(page, 'Ты продаешь клиенту SIM');

/** From the home screen to an order of one card. */
export async function beginSale(page: Page, icc = STOCK_CARD) {
  await press(page, /Продать\s+SIM-карту/);
  await scan(page, icc);
  await expect(order(page)).toBeVisible();
}

/** From the order to the order with one more card. */
export async function addCard(page: Page, icc: string) {
  // The button takes one press a second, and the card before may have been quicker.
  await pageTime(page, 1000);
  await press(page, /Добавить SIM/);
  await press(page, 'Сканировать SIM-карту');
  await scan(page, icc);
  await expect(order(page)).toBeVisible();
}

/** The bodies of the calls whose paths end so. */
export const sentTo = async (backEnd: BackEnd, ending: string) =>
  (await backEnd.callsTo(ending)).map(({ body }) => body);

/** The encrypted copy of the sale, as it lies on the phone. */
export const storedSale = (page: Page) =>
  page.evaluate(() => dolvenikPhone?.protectedStorage?.entries.sellSimClientData);
