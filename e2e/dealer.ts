import type { Page } from '@playwright/test';
import { expect } from './app';
import { heading, press } from './screen';
import { enterCode, PASSWORD, setSensor } from './signIn';

/** The accounts of the local back end. */
export const DEALER = 'orlova@dealer.example';
export const CENTRAL_FUNCTION = 'sokolov@kumra.example';
export const DEALER_WITH_FEW_PAGES = 'belkin@dealer.example';
export const MODERATOR = 'moroz@kumra.example';

/** On a new phone without a sensor: by the link of a letter, and past its new password. */
export async function openDealerSide(page: Page) {
  await setSensor(page, { kind: null });
  await page.goto('/?link=https://links.localhost/reset-password/12');
  await press(page, 'Закрыть');
  await press(page, 'Прекратить восстановление');
  await expect(heading(page, 'Авторизация дилера')).toBeVisible();
}

export async function enterAccount(page: Page, email: string, password = PASSWORD) {
  await page.getByRole('textbox', { name: 'Адрес email' }).fill(email);
  await page.getByRole('textbox', { name: 'Пароль', exact: true }).fill(password);
  await press(page, 'Войти');
}

/** From the dealer's sign-in to the portal's home. */
export async function enterPortal(page: Page, email: string) {
  await enterAccount(page, email);
  await expect(heading(page, 'Придумайте код доступа')).toBeVisible();
  await enterCode(page);
  await expect(heading(page, 'Повторите код доступа')).toBeVisible();
  await enterCode(page);
  await expect(heading(page, 'Портал дилера')).toBeVisible();
}

/** From a new phone to the portal's home. */
export async function signInAsDealer(page: Page, email = DEALER) {
  await openDealerSide(page);
  await enterPortal(page, email);
}
