import type { Page } from '@playwright/test';
import { expect } from './app';
import { pageTime } from './clock';
import { heading, press, tab } from './screen';

export const SELLER = '9580000001';
export const PASSWORD = 'Dolvenik-1';
export const ACCESS_CODE = '1470';

/** Decides what a phone's sensor does, from the next load of the page on. */
export const setSensor = (
  page: Page,
  biometry: { kind: 'face' | 'fingerprint' | null; passes?: boolean },
) =>
  page.addInitScript((sensor) => {
    globalThis.dolvenikPhone = { ...globalThis.dolvenikPhone, biometry: sensor };
  }, biometry);

/** On a new phone: past the offer of the recognition database, to the phone number. */
export async function firstStart(page: Page) {
  await page.goto('/');
  await press(page, 'В другой раз');
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
}

export async function enterNumber(page: Page, phoneNumber: string) {
  await page.getByLabel('Номер телефона').fill(phoneNumber);
  await press(page, 'Далее');
}

export async function enterPassword(page: Page, password = PASSWORD) {
  await expect(heading(page, 'Введи пароль')).toBeVisible();
  await page.getByLabel('Пароль', { exact: true }).fill(password);
  await press(page, 'Далее');
}

/** After four digits the pad rests, so that the last one is seen. */
const REST = 300;

export async function enterCode(page: Page, code = ACCESS_CODE) {
  await pageTime(page, REST);
  for (const digit of code) {
    await page.getByRole('button', { name: digit, exact: true }).filter({ visible: true }).click();
  }
}

export async function chooseCode(page: Page, code = ACCESS_CODE) {
  await expect(heading(page, 'Придумай код доступа')).toBeVisible();
  await enterCode(page, code);
  await expect(heading(page, 'Повтори код доступа')).toBeVisible();
  await enterCode(page, code);
}

/** From a new phone without a sensor to the home screen of a registered seller. */
export async function signIn(page: Page, phoneNumber = SELLER) {
  await setSensor(page, { kind: null });
  await firstStart(page);
  await enterNumber(page, phoneNumber);
  await enterPassword(page);
  await chooseCode(page);
  await expect(tab(page, 'Поддержка')).toBeVisible();
}

/** From a new phone through the identity server's page, for a seller who signs in there. */
export async function signInAtIdentityServer(page: Page, phoneNumber: string) {
  await setSensor(page, { kind: null });
  await firstStart(page);
  await enterNumber(page, phoneNumber);
  const signInPage = page.frameLocator('iframe[title="Страница входа"]');
  await signInPage.getByLabel('Пароль').fill(PASSWORD);
  await signInPage.getByRole('button', { name: 'Войти' }).click();
  await chooseCode(page);
}

/** From the tabs of one seller to those of the next, on the same phone. */
export async function handPhoneTo(page: Page, phoneNumber: string) {
  await signOut(page);
  await enterNumber(page, phoneNumber);
  await enterPassword(page);
  await chooseCode(page);
  await expect(tab(page, 'Поддержка')).toBeVisible();
}

export async function signOut(page: Page) {
  await tab(page, 'Главное').click();
  await press(page, 'Профиль');
  await press(page, 'Выйти из учетной записи');
  await page.getByRole('dialog').getByRole('button', { name: 'Выйти из учетной записи' }).click();
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
}
