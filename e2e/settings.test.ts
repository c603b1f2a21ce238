/*
 * Changes the access code, then plays a seller who remembers only the old one, and so ends at the
 * password and a new code.
 */
import { expect, test } from './app';
import { heading, press, pressBack, text } from './screen';
import { ACCESS_CODE, chooseCode, enterCode, enterPassword, signIn } from './signIn';

test('who no longer knows the code that shall be changed needs the password', async ({ page }) => {
  await signIn(page);
  await press(page, 'Профиль');
  await press(page, 'Изменить код доступа');
  await enterCode(page);
  await chooseCode(page, '2580');
  await expect(heading(page, 'Настройки')).toBeVisible();
  await expect(text(page, 'Код доступа в приложение успешно изменен')).toBeVisible();

  await press(page, 'Изменить код доступа');
  // The old code is wrong since the change above. Three tries are allowed: two left, one left, and
  // the third leads to the password.
  for (const left of ['Осталось 2 попытки ввода', 'Осталась 1 попытка ввода']) {
    await enterCode(page, ACCESS_CODE);
    await expect(text(page, left)).toBeVisible();
  }
  await enterCode(page, ACCESS_CODE);
  await expect(text(page, /Войди по паролю/)).toBeVisible();

  // The back key leaves the app, not this screen.
  expect(await pressBack(page)).toBe(true);
  await enterPassword(page);
  await chooseCode(page);
  await expect(heading(page, 'Главное')).toBeVisible();
});
