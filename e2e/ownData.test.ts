/*
 * Walks through a seller's profile: correcting the own number and email, deleting the account, and
 * copying a promo code. The changes are checked where they reappear, not just where they were
 * typed.
 */
import { expect, test } from './app';
import { heading, press, text } from './screen';
import { signIn } from './signIn';

test.beforeEach(({ provokedErrors }) => {
  provokedErrors.push(/status of (401|422)/);
});

test('a seller changes what may be changed, and leaves for good', async ({ page }) => {
  await signIn(page, '9160000012');
  await press(page, 'Профиль');
  await press(page, 'Твои данные');
  await press(page, /^Номер Kumra для бонусов/);
  const sheet = page.getByRole('dialog');
  const number = sheet.getByRole('textbox');
  await number.fill('+7 916 123-45-67');
  await sheet.getByRole('button', { name: 'Сохранить' }).click();
  await expect(text(page, /^Это не номер Kumra/)).toBeVisible();
  await number.fill('+7 958 000-00-01');
  // A button rests for a second.
  await sheet.getByRole('button', { name: 'Сохранить' }).click();
  // The sheet has to be gone before the form beneath it is filled and saved.
  await expect(number).toBeHidden();
  await page.getByLabel('Email').fill('vera@salon.example');
  await press(page, 'Сохранить');

  await expect(heading(page, 'Настройки')).toBeVisible();
  await press(page, 'Твои данные');
  // Playwright wants a single match here, so a hidden field with the same label is left out.
  await expect(page.getByLabel('Email').filter({ visible: true })).toHaveValue(
    'vera@salon.example',
  );
  await expect(text(page, /958\s000-00-01/)).toBeVisible();

  await press(page, 'Удалить учетную запись');
  await press(page, 'Удалить окончательно');
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
});

test('a promo code is copied from either side of its card', async ({ page }) => {
  // Without these rights the page could not read the clipboard back at the end.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page);
  await press(page, 'Профиль');
  await press(page, 'Промокоды');
  // Hidden buttons drop out first, then nth counts from zero, so 1 is the second card. The lookup
  // repeats for each side.
  const ofSecondCard = (name: string) =>
    page.getByRole('button', { name }).filter({ visible: true }).nth(1);
  await ofSecondCard('За что получен промокод').click();
  await expect(text(page, /Переносимый номер \+7/)).toBeVisible();
  await ofSecondCard('Скопировать промокод').click();
  await expect(text(page, 'Промокод скопирован')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('pereezd20');
});
