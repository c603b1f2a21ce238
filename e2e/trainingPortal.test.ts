/*
 * Covers the training portal behind the "Развитие" tab: applying for an account, logging in,
 * staying logged in over a restart and a lost connection, and setting a password by letter. Two
 * documents are involved: `field` reaches the app's own forms and `portal` the iframe, whose text
 * tells which account got in. Cookies, links and screen orientation go through the simulated phone
 * in `dolvenikPhone`.
 */
import type { Page, Route } from '@playwright/test';
import { expect, test } from './app';
import { heading, press, pressBack, tab, text } from './screen';
import { enterCode, handPhoneTo, PASSWORD, signIn } from './signIn';

const portal = (page: Page) => page.frameLocator('iframe[title="Портал обучения"]');
/**
 * Playwright refuses to act on a locator that matches twice, so a hidden field with the same label
 * has to be left out.
 */
const field = (page: Page, name: string) =>
  page.getByLabel(name, { exact: true }).filter({ visible: true });
const cookies = (page: Page) => page.evaluate(() => dolvenikPhone?.webCookies?.cookies);

async function enterPortal(page: Page, login: string, password = PASSWORD) {
  await field(page, 'Логин').fill(login);
  await field(page, 'Пароль').fill(password);
  await press(page, 'Войти');
  await expect(portal(page).getByText(`учетная запись ${login}`)).toBeVisible();
}

async function applyForAccount(page: Page, email: string) {
  // Types digit by digit, as on a keyboard, where `fill` would set the whole value at once.
  await field(page, 'Дата рождения').pressSequentially('05031990');
  await page.getByRole('checkbox', { name: 'Мужской' }).click();
  await field(page, 'Email').fill(email);
  await page.getByRole('button', { name: 'Уровень образования' }).first().click();
  await page.getByRole('radio', { name: 'Высшее', exact: true }).click();
}

test('a seller who has an account reads the portal, comes back to it renewed, and leaves nothing to the next one', async ({
  page,
}) => {
  await signIn(page);
  await tab(page, 'Развитие').click();
  await press(page, 'Зарегистрироваться');
  await applyForAccount(page, 'second@salon.example');
  await press(page, 'Отправить');
  await expect(text(page, /^Пользователь с твоим номером уже зарегистрирован/)).toBeVisible();
  await press(page, 'Попробовать другой');
  // The refused address stays in the form for the seller to correct.
  await expect(field(page, 'Email')).toHaveValue('second@salon.example');
  await press(page, 'Закрыть');

  await enterPortal(page, 'smirnova');
  await portal(page).getByRole('link', { name: 'Перенос номера' }).click();
  await expect(portal(page).getByText('временный номер')).toBeVisible();
  await pressBack(page);
  await portal(page).getByRole('link', { name: 'Выйти с портала' }).click();
  await enterPortal(page, 'smirnova');

  await page.reload();
  await enterCode(page);
  await tab(page, 'Развитие').click();
  // No login is entered after the restart; the portal must open with the session the seller
  // already had.
  await expect(portal(page).getByText('Мои курсы')).toBeVisible();
  await page.context().setOffline(true);
  await expect(text(page, 'Нет соединения')).toBeVisible();
  await page.context().setOffline(false);
  await expect(portal(page).getByText('Мои курсы')).toBeVisible();

  await handPhoneTo(page, '9580000002');
  // Checked before the next seller opens the tab, so it is the change of user that must have
  // emptied the store.
  expect(await cookies(page)).toEqual([]);
  expect(await page.evaluate(() => dolvenikPhone?.orientation?.mayTurn)).toBe(false);
  await tab(page, 'Развитие').click();
  await expect(heading(page, 'Вход на портал обучения')).toBeVisible();
});

test('a cookie store that keeps failing ends on the form, not in a circle', async ({ page }) => {
  await signIn(page);
  await tab(page, 'Развитие').click();
  await enterPortal(page, 'smirnova');
  await page.context().setOffline(true);
  // The store breaks while the page is offline, so the app meets the failure when the connection
  // returns and the portal has to be opened again.
  await page.evaluate(() => Object.assign(dolvenikPhone?.webCookies ?? {}, { isBroken: true }));
  await page.context().setOffline(false);
  await expect(heading(page, 'Вход на портал обучения')).toBeVisible();
});

test('a seller registers, sets a password by the letter’s link, recovers it and signs in', async ({
  page,
  backEnd,
}) => {
  const email = 'kuznetsov@salon.example';
  async function setPasswordByLetter(...passwords: string[]) {
    // Takes the last word of the newest message as the link, so the letter has to end with it.
    const link = (await backEnd.messages()).at(-1)?.text.split(' ').at(-1) ?? '';
    await page.evaluate((url) => dolvenikPhone?.appLinks?.open(url), link);
    await expect(heading(page, 'Придумай пароль')).toBeVisible();
    for (const [tried, password] of passwords.entries()) {
      // From the second password on, the one before must have been refused. With "First pass-1"
      // and "Second pass-2", round 0 submits the password already in use, and round 1 waits for
      // the refusal before trying the other.
      if (tried > 0) await expect(text(page, /с предыдущими тремя паролями/)).toBeVisible();
      await field(page, 'Пароль').fill(password);
      await field(page, 'Подтверждение пароля').fill(password);
      await press(page, 'Далее');
    }
    await press(page, 'Авторизоваться');
  }

  await signIn(page, '9580000002');
  await tab(page, 'Развитие').click();
  await press(page, 'Зарегистрироваться');
  // Sent while still empty, to see the form name a missing answer instead of applying.
  await press(page, 'Отправить');
  await expect(text(page, 'Не указан пол')).toBeVisible();
  await applyForAccount(page, email);

  // The button is free again after a second, long before this portal answers.
  const held: Route[] = [];
  await page.route(/create_request/, (route) => held.push(route));
  await press(page, 'Отправить');
  await press(page, 'Отправить');
  // Once the button is free, its pause no longer explains a missing second request: the form
  // itself must hold it back while the first is unanswered.
  await expect(page.getByRole('button', { name: 'Отправить' })).toBeEnabled();
  await expect.poll(() => held.length).toBe(1);
  await held[0]?.continue();
  await press(page, 'Ясно');
  await setPasswordByLetter('First pass-1');

  await page.getByRole('link', { name: 'Восстановить пароль' }).click();
  await field(page, 'Email').fill(email);
  await press(page, 'Отправить');
  await press(page, 'Ясно');
  // Recovery must turn down the password set at registration, so the portal is then entered with
  // the second one.
  await setPasswordByLetter('First pass-1', 'Second pass-2');
  await enterPortal(page, email, 'Second pass-2');
});
