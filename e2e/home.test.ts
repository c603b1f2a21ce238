/*
 * Checks what the home screen offers to different employees, who differ only by the number they
 * sign in with. Each test signs in first and then judges the screen by its buttons and headings.
 * The employee at a closed outlet changes it through a shared helper, which stops after
 * confirming, so that the test itself can expect a refusal or success.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { doubleTap } from './clock';
import { button, heading, press, text } from './screen';
import { signIn } from './signIn';

// The months of the played sales are those of UTC.
test.use({ timezoneId: 'UTC' });

// Refusals are answers here, not faults.
test.beforeEach(({ provokedErrors }) => {
  // Browser messages about a 409 or 422 answer match this and are expected in each test here.
  provokedErrors.push(/status of (409|422)/);
});

/**
 * Ends at the confirmation; the caller waits for the outcome and closes it.
 */
async function changeOutlet(page: Page, code: string) {
  await press(page, /^Торговая точка/);
  await page.getByLabel('Код торговой точки').fill(code);
  await press(page, 'Изменить торговую точку');
  await press(page, 'Подтвердить изменения');
}

test('an employee of the operator goes to an outlet where sales are allowed', async ({ page }) => {
  await signIn(page, '9580000011');
  await expect(text(page, 'Продажи недоступны')).toBeVisible();
  await expect(button(page, 'Продать SIM-карту')).toBeDisabled();

  // The refused change to 3004 leaves the employee at 3006.
  await changeOutlet(page, '3004');
  await expect(text(page, /наибольшее число продавцов/)).toBeVisible();
  await press(page, 'Завершить');
  await expect(text(page, 'Торговая точка 3006')).toBeVisible();

  await changeOutlet(page, '1042');
  await press(page, 'Готово');
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  await expect(text(page, 'Продажи недоступны')).toBeHidden();
  await button(page, 'Продать SIM-карту').click();
  await expect(heading(page, 'Сканирование SIM')).toBeVisible();
});

test('a seller gets the recognition database later, and looks back at earlier months', async ({
  page,
}) => {
  await signIn(page);
  await press(page, /Скачать модуль/);
  await press(page, 'Отлично');
  await expect(text(page, 'Скачать модуль')).toBeHidden();

  // Three months ago nothing was sold.
  const sold = page.getByText('Продано SIM-карт').locator('..');
  // Label and number are read as one text without a space, so a digit from 1 to 9 right after the
  // label means that something was sold.
  await expect(sold).toHaveText(/карт[1-9]/);
  for (let step = 0; step < 3; step += 1) await press(page, 'Предыдущий месяц');
  await expect(sold).toHaveText(/карт0$/);

  await button(page, 'Продать eSIM').click();
  await press(page, /^Да$/);
  await expect(heading(page, 'SIM в заказе')).toBeVisible();
});

test('a courier hands out orders and does nothing else', async ({ page }) => {
  await signIn(page, '9580000003');
  await expect(text(page, 'История заказов')).toBeVisible();
  // For the courier the button is absent, not just disabled. The line before waits for the screen,
  // since a count of zero would also hold on an empty one.
  await expect(button(page, 'Продать SIM-карту')).toHaveCount(0);
  await button(page, 'Выдать заказ').click();
  await expect(heading(page, 'Поиск заказа')).toBeVisible();
});

test('a double tap on the photo opens the settings, and one on the arrow leads home', async ({
  page,
}) => {
  await page.clock.install();
  await signIn(page);
  // Both buttons stand in the same place.
  const photo = await page.getByRole('button', { name: 'Профиль' }).boundingBox();
  // A point 12 pixels inside the button's corner, measured once and used for both double taps.
  const place = { x: (photo?.x ?? 0) + 12, y: (photo?.y ?? 0) + 12 };
  for (const title of ['Настройки', 'Главное']) {
    await doubleTap(page, place, 200);
    await expect(heading(page, title)).toBeVisible();
  }
});
