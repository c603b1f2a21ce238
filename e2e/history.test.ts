/*
 * Walks one seller through the sales history: first a month with nothing to service, then all
 * time, a declined entry and the end of the list. The period chosen in the dialog decides what
 * each later step finds.
 */
import { expect, test } from './app';
import { heading, press, text } from './screen';
import { signIn } from './signIn';

// The months of the played sales are those of UTC.
test.use({ timezoneId: 'UTC' });

test('a seller leafs through the history, from an idle month to the very first sale', async ({
  page,
}) => {
  await signIn(page);
  await text(page, 'Вся история').click();
  await expect(text(page, /^Всего/)).toBeVisible();

  await press(page, 'Период');
  for (let month = 0; month < 3; month += 1) await press(page, 'Предыдущий месяц');
  await press(page, 'Подтвердить');
  await expect(text(page, 'Нет обслуживания')).toBeVisible();

  await press(page, 'Период');
  await page.getByRole('checkbox', { name: 'Все время' }).click();
  await press(page, 'Подтвердить');
  await page
    .getByRole('button', { name: /Отклонена/ })
    .first()
    .click();
  await expect(page.getByRole('dialog').getByText('Переносимый номер')).toBeInViewport();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // Wheel events go to whatever lies under the pointer, so it has to stand over the list first.
  await page.mouse.move(200, 400);
  const beforeAll = page.getByText(/^1 января 2023 - /);
  // The short inner wait makes a miss cheap: `toPass` soon scrolls again.
  await expect(async () => {
    await page.mouse.wheel(0, 5000);
    await expect(beforeAll).toBeInViewport({ timeout: 100 });
  }).toPass();

  await press(page, 'Назад');
  await expect(heading(page, 'Главное')).toBeVisible();
});
