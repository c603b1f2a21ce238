/*
 * Reads the news as a seller does: search, filters, likes, files, tags, articles opened from the
 * home screen or from a push message, and ways out when loading fails. The text of an article
 * lives in an iframe and is reached through a frame locator, while its likes, file and tag belong
 * to the page around it. Push messages and links that leave the app go through dolvenikPhone,
 * which the tests drive and read inside the page.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { heading, press, tab, text } from './screen';
import { handPhoneTo, signIn } from './signIn';

/**
 * Articles opened earlier may still be mounted beneath, so the visible frame is picked.
 */
const body = (page: Page) => page.frameLocator('iframe[title="Текст новости"]:visible');
const like = (page: Page) => page.getByRole('checkbox', { name: 'Нравится' }).first();
const opened = (page: Page) => page.evaluate(() => dolvenikPhone?.otherApps?.opened);
/**
 * Acts as if the user had tapped a notification: the data names the kind of message and the
 * article to open.
 */
const tapMessage = (page: Page, articleId: string) =>
  page.evaluate((data) => dolvenikPhone?.pushMessaging?.open({ data }), {
    type: 'NEWS',
    articleId,
  });

test('a seller finds an article, reads and likes it, and follows its file and its tag', async ({
  page,
}) => {
  await signIn(page);
  await tab(page, 'Новости').click();
  await page.getByLabel('Поиск новостей').fill('такого нет');
  await press(page, 'Показать все новости');
  // The button has to empty the field as well, or list and search would not agree.
  await expect(page.getByLabel('Поиск новостей')).toHaveValue('');
  await heading(page, 'Новая линейка тарифов').click();

  await expect(body(page).getByText('Вопросы задавай')).toHaveCSS('font-size', '15px');
  await expect(body(page).getByText('В месяц')).toBeInViewport();
  // The wait begins before the press, or a quick download could be over before anyone listens.
  const download = page.waitForEvent('download');
  await press(page, /0\.02 Мб Памятка по тарифам\.txt/);
  await download;
  await like(page).click();
  await expect(like(page)).toBeChecked();

  await page.getByRole('link', { name: '#продажи' }).click();
  await expect(heading(page, '#продажи')).toBeVisible();
  await expect(heading(page, 'Двойной бонус')).toBeVisible();
  await expect(heading(page, 'Технические работы')).toHaveCount(0);
  await press(page, 'Назад');
  await press(page, 'Назад');
  // Back in the list, the like given inside the article must be counted too.
  await expect(like(page)).toHaveAccessibleName('Нравится: 4');

  // The wheel scrolls what lies under the mouse, so the mouse goes over the list first.
  await page.mouse.move(200, 400);
  // One turn of the wheel may not reach the end of a list that grows, so scrolling and looking
  // repeat together. The short timeout keeps each round quick.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(heading(page, 'Выпуск 26')).toBeInViewport({ timeout: 100 });
  }).toPass();
  await expect(page.getByLabel('Поиск новостей')).not.toBeInViewport();
});

test('filters travel as UTC days, and neither they nor likes pass to the next seller', async ({
  page,
  backEnd,
}) => {
  await signIn(page);
  await tab(page, 'Новости').click();
  await like(page).click();
  await expect(like(page)).toBeChecked();
  await press(page, 'Фильтр');
  await page.getByRole('checkbox', { name: 'Советы' }).click();
  await page.getByRole('checkbox', { name: 'Месяц' }).click();
  await press(page, 'Предыдущий год');
  await press(page, 'Показать новости');
  await expect(text(page, 'По запросу ничего не найдено')).toBeVisible();
  const lists = await backEnd.callsTo('/cms/articles/');
  // Two calls, the first list and the filtered one: changing the boxes sends nothing before
  // "Показать новости" is pressed.
  expect(lists.map(({ status }) => status)).toEqual([200, 200]);
  // The press on "Советы" took that category out, which leaves these three.
  expect(lists[1]?.body).toMatchObject({ categories: ['TARIFFS', 'MOTIVATION', 'IMPORTANT'] });

  await press(page, 'Фильтр, включен');
  await expect(page.getByRole('checkbox', { name: 'Месяц' })).toBeChecked();
  await press(page, 'Назад');

  await handPhoneTo(page, '9580000002');
  await tab(page, 'Новости').click();
  // The first seller's like remains in the count of 4, but the box shows the second seller's own
  // choice.
  await expect(like(page)).toHaveAccessibleName('Нравится: 4');
  await expect(like(page)).not.toBeChecked();
});

test('a list and an article that did not load are no dead ends', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500|ERR_INTERNET_DISCONNECTED/);
  await signIn(page);
  // Fails once, so that the retry gets a real answer.
  await backEnd.misbehave({ path: '/cms/articles/', times: 1, answer: { status: 500, json: {} } });
  await tab(page, 'Новости').click();
  await expect(text(page, 'Не удалось загрузить новости')).toBeVisible();
  await press(page, 'Повторить');
  await expect(heading(page, 'Двойной бонус')).toBeVisible();

  // The list is already loaded when the connection goes, so it is the article alone that fails.
  await page.context().setOffline(true);
  await heading(page, 'Двойной бонус').click();
  const failure = page.getByTestId(/NewsDetailsComponent/).getByText(/^Что-то пошло не так/);
  await expect(failure).toBeVisible();
  await page.context().setOffline(false);
  // Nothing is pressed in between: the article has to load by itself once the connection is back.
  await expect(body(page).getByText('Бонус начисляется')).toBeVisible();
  await expect(failure).toHaveCount(0);
});

test('an article that the home’s info block opens has the list beneath it', async ({
  page,
  backEnd,
}) => {
  const block = { infoBlockButtonText: 'О бонусе', articleId: '2' };
  // Set before signing in, so that the home screen finds the block when it first opens. The value
  // is a list written as JSON text.
  await backEnd.setRemoteValue('infoBlock', JSON.stringify([block]));
  await signIn(page);
  await press(page, 'О бонусе');
  await expect(body(page).getByText('Бонус начисляется')).toBeVisible();
  await press(page, 'Назад');
  await tab(page, 'Новости').click();
  await expect(page.getByLabel('Поиск новостей')).toBeVisible();
});

test('a hostile article runs nothing and opens only harmless links; the next message replaces it', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  // The browser reports what the frame's rules block as errors, and here those reports are wanted.
  provokedErrors.push(/Content Security Policy|sandboxed/, /status of 404/);
  // This style sheet closes its own style element and goes on with markup, which must not turn up
  // in the article.
  await backEnd.misbehave({
    path: '/outfile/newsStyle.css',
    answer: { status: 200, text: '</STYLE><p>ВЗЛОМ</p>' },
  });
  await signIn(page);
  await tapMessage(page, '4');
  // The press of a link that the system takes would lead the test's browser away.
  await page.evaluate(() => Object.assign(globalThis, { open: () => null }));
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await expect(body(page).getByText('Форма')).toBeVisible();
  await expect(body(page).getByRole('button')).toHaveCount(0);
  // Were the link inside a closed shadow tree, the app's script could not hold it back.
  await expect(body(page).locator('template')).toHaveCount(1);
  for (const name of ['Скрипт', 'приложение', 'почта']) {
    await body(page).getByRole('link', { name }).click();
  }
  // Three links were pressed and just the mail address came out.
  await expect.poll(() => opened(page)).toEqual(['mailto:help@kumra.example']);
  await expect(body(page).getByText('Обычный текст.')).toBeVisible();
  await expect(body(page).getByText('ВЗЛОМ')).toHaveCount(0);
  // An origin of "null" means that the frame does not share the page's origin, and so cannot reach
  // its storage or its document.
  expect(
    await body(page)
      .locator('body')
      .evaluate(() => origin),
  ).toBe('null');

  // Comes while an article is open and has to take its place. An unknown id must lead to a note
  // instead of an empty page.
  await tapMessage(page, '2');
  await expect(body(page).getByText('Бонус начисляется')).toBeVisible();
  await tapMessage(page, '999');
  await expect(text(page, 'Такой новости нет')).toBeVisible();
});
