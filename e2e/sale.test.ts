/*
 * Takes a sale of three cards through a lost connection, a locked app and one card that fails, and
 * then checks that nothing of it reaches the next sale. The page's clock, its network and the back
 * end's time are moved by hand. What was sent is counted only after every card has its result.
 */
import { expect, test } from './app';
import { field, signContract, walkToSignature } from './clientSteps';
import { addCard, beginSale, FAILING_CARD, NEW_NUMBER_CARD, STOCK_CARD, sentTo } from './sale';
import { heading, press, pressBack, text } from './screen';
import { enterCode, signIn } from './signIn';

test('a sale that is signed without a connection waits, is sent once, and leaves nothing behind', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await page.clock.install();
  await signIn(page);
  await beginSale(page);
  await addCard(page, FAILING_CARD);
  await addCard(page, NEW_NUMBER_CARD);
  // The sale began with this very card, so adding it again is refused and the order stays at
  // three.
  await addCard(page, STOCK_CARD);
  await expect(text(page, 'Такая SIM-карта уже добавлена к продаже.')).toBeVisible();
  await press(page, 'Оформить');
  await walkToSignature(page);

  await page.context().setOffline(true);
  await signContract(page);
  await expect(text(page, 'Оформление договора приостановлено')).toBeVisible();
  await pressBack(page);
  await press(page, 'Продолжить оформление');
  await page.context().setOffline(false);
  // Two quick presses may send the contract only once; the single call to /clients/ is checked
  // further down.
  await page.getByRole('button', { name: 'Обновить' }).dblclick();
  await expect(text(page, 'Ошибка при регистрации SIM-карты')).toBeVisible();

  // The access code comes up while the new number is on its way.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  await page.clock.fastForward('11:00');
  await backEnd.passTime(10);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  await enterCode(page);
  // Waits for the second of these texts: two of the three cards succeed, and the failing one never
  // shows it.
  await text(page, 'SIM-карта зарегистрирована').nth(1).waitFor();

  await press(page, 'Далее');
  await expect(heading(page, 'Не удалось зарегистрировать продажу 1 SIM:')).toBeVisible();
  await expect(text(page, /200-00-09: Ошибка при регистрации/)).toBeVisible();
  expect(await sentTo(backEnd, '/clients/')).toHaveLength(1);
  expect(await sentTo(backEnd, '/binding')).toMatchObject([{ ICC: NEW_NUMBER_CARD }]);
  expect(await sentTo(backEnd, '/log/event')).toMatchObject([{ eventType: 'SELL_ATTEMPT' }]);

  await press(page, 'Завершить');
  await text(page, 'Вся история').click();
  await expect(text(page, /200-00-01/)).toBeVisible();
  // The history keeps the number that was sold and leaves out the one that failed.
  await expect(text(page, /200-00-09/)).toBeHidden();
  await press(page, 'Назад');

  // Another card is needed here, as the first one is sold by now. One ICC line and an empty
  // surname show that the order and the form started afresh.
  await beginSale(page, '89701580000000000021');
  await expect(text(page, /^ICC /)).toHaveCount(1);
  await press(page, 'Оформить');
  await expect(field(page, 'Фамилия')).toHaveValue('');
});
