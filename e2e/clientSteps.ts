/** The steps of a sale from the client's document to the signature, on a phone that can't scan. */

import type { Page } from '@playwright/test';
import { expect } from './app';
import { pageTime } from './clock';
import { heading, press } from './screen';

/** A field on the screen that is seen; a date's title may go on in brackets. */
export const field = (page: Page, title: string) =>
  page.getByRole('textbox', { name: new RegExp(`^${title}( \\(|$)`) }).filter({ visible: true });

/** No picture is taken of what is on the screen, and none of it is seen where apps are switched. */
async function expectSecrecy(page: Page) {
  await expect.poll(() => page.evaluate(() => dolvenikPhone?.screenshots?.take())).toBe(false);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('inactive'));
  await expect(page.getByTestId('PrivacyCover').filter({ visible: true })).toBeVisible();
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
}

export const ADDRESS_FIELD = 'Населенный пункт, улица, дом, квартира';

export async function fillFields(page: Page, texts: Record<string, string>) {
  for (const [title, typed] of Object.entries(texts)) await field(page, title).fill(typed);
}

/** Types the Russian passport of "Иванова Мария Петровна", 4510 654321, and stays. */
export async function fillPassport(page: Page) {
  await expect(heading(page, 'Введи данные документа')).toBeVisible();
  await fillFields(page, {
    Фамилия: 'Иванова',
    Имя: 'Мария',
    Отчество: 'Петровна',
    'Дата рождения': '07081990',
    'Место рождения': 'г. Тверь',
    'Серия документа': '4510',
    'Номер документа': '654321',
    'Дата выдачи': '15092015',
    'Код подразделения': '770001',
  });
  await press(page, /^ГУ МВД РОССИИ/);
  await page.getByRole('checkbox', { name: 'Жен' }).filter({ visible: true }).click();
  await expectSecrecy(page);
}

export async function enterPassport(page: Page) {
  await fillPassport(page);
  await press(page, 'Продолжить');
  await expect(heading(page, /^Введи адрес регистрации/)).toBeVisible();
}

/** Chooses "г Москва, ул Тверская, д 12 к 2 стр 1, кв 5". */
export async function chooseAddress(page: Page) {
  await field(page, ADDRESS_FIELD).fill('Тверская 12 5');
  await press(page, /д 12 к 2 стр 1, кв 5$/);
  await press(page, 'Продолжить');
}

export async function enterEmail(page: Page, email = '') {
  await field(page, 'Электронная почта').fill(email);
  await press(page, 'Продолжить');
  await expect(heading(page, 'Согласие с документами')).toBeVisible();
}

/** Where the pad lies, once it can be signed on. */
export async function padFrame(page: Page) {
  const pad = page.getByLabel('Подпись', { exact: true }).filter({ visible: true });
  // Waits until the new screen takes touches.
  await pad.hover();
  await pageTime(page, 500);
  const frame = await pad.boundingBox();
  if (!frame) throw new Error('There is no pad to sign on');
  return frame;
}

export async function drawSignature(page: Page) {
  const frame = await padFrame(page);
  const at = (x: number, y: number) =>
    [frame.x + frame.width * x, frame.y + frame.height * y] as const;
  await page.mouse.move(...at(0.1, 0.5));
  await page.mouse.down();
  for (let step = 0; step <= 40; step += 1) {
    await page.mouse.move(...at(0.1 + step * 0.02, step % 2 ? 0.2 : 0.8));
  }
  await page.mouse.up();
}

/** From the empty form of the document to the empty pad, in a sale, a transfer or a hand-out. */
export async function walkToSignature(page: Page, email?: string) {
  await enterPassport(page);
  await chooseAddress(page);
  await enterEmail(page, email);
  await press(page, 'Подписать договор');
  await expect(heading(page, 'Подпись клиента')).toBeVisible();
}

export async function signContract(page: Page, button: 'Готово' | 'Подписать' = 'Готово') {
  await drawSignature(page);
  await expectSecrecy(page);
  await page.getByRole('button', { name: button, exact: true }).filter({ visible: true }).click();
}
