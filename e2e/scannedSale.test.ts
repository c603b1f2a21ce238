/*
 * Sells a card that the browser's camera really reads, then holds the same card before it again
 * and expects a refusal. The browser is launched with a film of that card as its camera picture,
 * so no step here passes a number to the scanner. All requests are watched from before the sign-in
 * to the end.
 */
import { chromiumOptions } from '../scripts/chromium';
import { expect, test } from './app';
import { cameraShowing } from './barcodeFilm';
import { signContract, walkToSignature } from './clientSteps';
import { order, STOCK_CARD, sentTo, storedSale } from './sale';
import { heading, press, text } from './screen';
import { signIn } from './signIn';

const usual = chromiumOptions();
// These options replace the usual ones as a whole, so the usual arguments have to be repeated
// beside those for the camera.
test.use({
  launchOptions: { ...usual, args: [...(usual.args ?? []), ...cameraShowing(STOCK_CARD)] },
});

test('the camera reads a stock card, which is sold once', async ({
  page,
  backEnd,
  baseURL,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 422 .*availability/);
  const hosts = new Set<string>();
  page.on('request', (request) => {
    if (request.url().startsWith('http')) hosts.add(new URL(request.url()).origin);
  });
  await signIn(page);
  await press(page, /Продать\s+SIM-карту/);
  await order(page).waitFor();
  await press(page, 'Оформить');
  await walkToSignature(page, 'maria@mail.example');
  await expect(text(page, 'Иванова Мария Петровна, 1 SIM на сумму 300 ₽.')).toBeVisible();
  await press(page, 'Информация о SIM');
  await expect(text(page, STOCK_CARD)).toBeVisible();
  await press(page, 'Назад');
  expect(await storedSale(page)).toBeDefined();
  await signContract(page);

  await expect(text(page, 'SIM-карта зарегистрирована')).toBeVisible();
  await press(page, 'Далее');
  await expect(heading(page, 'Данные абонента внесены и отправлены на проверку')).toBeVisible();
  await press(page, 'Завершить');
  // The stored copy was there before signing and has to go once the sale is finished; polling
  // allows the deletion some time.
  await expect.poll(() => storedSale(page)).toBeUndefined();
  // The film goes on showing the card, yet it is asked about once. This has to be counted before
  // the second sale, which asks again.
  expect(await sentTo(backEnd, '/availability')).toEqual([{ icc: STOCK_CARD }]);
  expect(await sentTo(backEnd, '/clients/')).toMatchObject([
    {
      clientInfo: { lastName: 'Иванова', email: 'maria@mail.example' },
      subscriberInfo: [{ ICC: STOCK_CARD, msisdn: '79582000001' }],
    },
  ]);

  await press(page, /Продать\s+SIM-карту/);
  await page.getByRole('dialog', { name: 'SIM-карта уже продана' }).waitFor();
  expect([...hosts]).toEqual([baseURL]);
});
