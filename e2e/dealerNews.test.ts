/*
 * Plays through the dealers' news tab in a browser while the back end can be told to fail. The
 * first test breaks the list, an article and a dealer look-up in turn, and recovers by a retry, by
 * going back and by `behave()`. The second reads the request bodies that the back end has
 * recorded, to see which criteria the list was asked with.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { MODERATOR, signInAsDealer } from './dealer';
import { heading, press, tab, text } from './screen';

/**
 * The filter drops links that are not visible, so a count of 0 means that none can be seen, not
 * that none is in the document.
 */
const card = (page: Page, title: string | RegExp) =>
  page.getByRole('link', { name: title }).filter({ visible: true });

const BONUSES = /Новая программа бонусов/;

test('a moderator finds an article, sees whom it is for, and follows a tag', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500/);
  await signInAsDealer(page, MODERATOR);
  // Fails once only, because the press on «Повторить» has to get the list.
  await backEnd.misbehave({ path: '*/cms/articles', times: 1, answer: { status: 500, json: {} } });
  await tab(page, 'Новости').click();
  await expect(text(page, 'Не удалось загрузить новости')).toBeVisible();
  await press(page, 'Повторить');
  await expect(card(page, /Портал будет/)).toBeVisible();
  await page.getByLabel('Поиск новостей').fill('бонусов');
  await expect(card(page, /Портал будет/)).toHaveCount(0);

  await backEnd.misbehave({ path: '*/cms/article/*', times: 1, answer: { status: 500, json: {} } });
  await card(page, BONUSES).click();
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await press(page, 'Назад');

  // Has no `times`, so the look-up of dealer 5502 keeps failing until `behave()`. Until then the
  // dialog must admit the failure; «Все дилеры» would pass a restricted article off as open to
  // all.
  await backEnd.misbehave({ path: '*/DEALER/id/5502', answer: { status: 500, json: {} } });
  await card(page, BONUSES).click();
  const article = page.frameLocator('iframe[title="Текст новости"]');
  await expect(article.getByText('выполнения плана', { exact: true })).toBeVisible();
  await press(page, 'Область видимости');
  const scope = page.getByRole('dialog', { name: 'Область видимости' });
  await expect(scope).toContainText('Что-то пошло не так');
  await expect(scope).not.toContainText('Все дилеры');
  await page.keyboard.press('Escape');

  await backEnd.behave();
  await press(page, 'Область видимости');
  await expect(scope).toContainText('ДилерИП Карпов (5502),ООО «Связь-Регион» (5501).');
  await page.keyboard.press('Escape');
  await expect(scope).toBeHidden();

  await page.getByRole('link', { name: '#бонусы' }).click();
  await expect(heading(page, '#бонусы')).toBeVisible();
  await expect(card(page, /Итоги недели № 24/)).toBeVisible();
});

test('the news begin with this month, and follow the filter', async ({ page, backEnd }) => {
  // Fetches the record anew at each call, in the order of the requests: index 0 is the first list,
  // `at(-1)` the latest. `endsWith` leaves out single articles, whose path goes on after
  // `/cms/article/`.
  const bodies = async () =>
    (await backEnd.requests())
      .filter(({ path }) => path.endsWith('/cms/articles'))
      .map(({ body }) => body);
  await signInAsDealer(page);
  await tab(page, 'Новости').click();
  await card(page, BONUSES).click();
  await expect(text(page, 'Актуальные новости').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Область видимости' })).toHaveCount(0);
  await press(page, 'Назад');
  // `toMatchObject` also compares the length of an array, so the month's first day must be the
  // only criterion.
  expect((await bodies())[0]).toMatchObject([
    { key: 'publishDate', from: expect.stringMatching(/-01$/) },
  ]);

  await press(page, 'Фильтр, включен');
  for (const name of ['Важное', 'Мотивация', 'Акции', 'Салоны']) {
    await page.getByRole('checkbox', { name }).click();
  }
  await press(page, 'Показать новости');
  await expect(text(page, 'Выберите хотя бы одну категорию для отображения.')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Салоны' }).click();
  await press(page, 'Предыдущий месяц');

  await press(page, /^Макрорегион/);
  await page.getByRole('checkbox', { name: 'Сибирь' }).click();
  await press(page, 'Применить');
  await press(page, /^Регион/);
  await expect(
    page.getByRole('dialog', { name: 'Регион', exact: true }).getByRole('checkbox'),
  ).toHaveText(['Выбрать все', 'Новосибирская область']);
  await page.keyboard.press('Escape');
  await press(page, 'Показать новости');
  await expect(card(page, /Итоги недели/).first()).toContainText('№ 23');

  await page.getByLabel('Поиск новостей').fill('Сибири');
  await press(page, 'Показать все новости');
  await expect(card(page, BONUSES)).toBeVisible();
  // No criteria at all: month, category and macro-region have gone together, and the search no
  // longer hides the bonus article.
  expect((await bodies()).at(-1)).toEqual([]);
});
