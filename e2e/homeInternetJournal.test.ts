/*
 * Follows the order journal from a refused request through recovery to its oldest entry, and then
 * checks the sizes of the pages it asked for.
 */
import { expect, test } from './app';
import { openMenu, queriesTo } from './homeInternet';
import { heading, press, text } from './screen';
import { signIn } from './signIn';

test('the journal tells of a refusal, comes with the connection, and grows to the first order', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/OrderListLite/);
  await signIn(page);
  // Two refusals: one for opening the journal, one for the repeat.
  await backEnd.misbehave({ path: '*/OrderListLite', times: 2, answer: { status: 403, json: {} } });
  await openMenu(page, 'История заявок Kumra');
  await expect(text(page, 'Произошла ошибка при отправке запроса')).toBeVisible();
  await press(page, 'Повторить');
  await expect.poll(() => backEnd.callsTo('/OrderListLite')).toHaveLength(2);
  await expect(text(page, 'Не удалось загрузить заявки')).toBeVisible();

  // Nothing is pressed here: the report from the network alone has to make the journal load.
  await page.evaluate(() => dolvenikPhone?.network?.report());
  await expect(text(page, '48224')).toBeInViewport();
  await expect(text(page, '7 (***) *** 2037')).toBeInViewport();
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(text(page, '48201')).toBeInViewport({ timeout: 100 });
  }).toPass();

  const asked = await queriesTo(backEnd, '/OrderListLite');
  // The first two requests were refused and the third succeeded. Scrolling then asks for 20 and
  // 30, a longer list each time and not just the next ten.
  expect(asked.map((query) => query.TakeRecordCount)).toEqual(['10', '10', '10', '20', '30']);
  await press(page, 'Назад');
  await expect(heading(page, 'Домашний интернет')).toBeVisible();
});
