/*
 * Exercises the support chat from the text field to the requests that reach the back end:
 * messages, files, pictures, failed sends, a slow start and several users on one phone. The
 * seller's side is played through the page and the help desk's through `backEnd.operatorWrites`.
 * Counts of chat starts, held requests and posted messages show that nothing ran twice. Tests that
 * provoke a 500 register it in `provokedErrors` before causing it.
 */
import type { Page, Route } from '@playwright/test';
import { expect, test } from './app';
import { button, press, tab, text } from './screen';
import {
  chooseCode,
  enterCode,
  enterNumber,
  enterPassword,
  firstStart,
  handPhoneTo,
  SELLER,
  setSensor,
  signIn,
} from './signIn';

/**
 * The help desk addresses a seller by this id and not by the phone number; its digits are those of
 * `SELLER` without the leading 9.
 */
const SELLER_ID = 580000001;

/** The button takes one press a second. */
async function send(page: Page, words: string) {
  const field = page.getByRole('textbox', { name: 'Сообщение' });
  await field.fill(words);
  // A press that comes too early does nothing, so it is repeated until the field empties, the sign
  // that the words were taken. The 500 ms limit keeps a lost press from using up the longer
  // default wait.
  await expect(async () => {
    await press(page, 'Отправить');
    await expect(field).toHaveValue('', { timeout: 500 });
  }).toPass();
}

const starts = (page: Page) => page.evaluate(() => dolvenikPhone?.supportChat?.starts ?? []);

test('a seller writes, sends a file, is told of answers after a restart and reads back', async ({
  page,
  backEnd,
}) => {
  await signIn(page);
  await tab(page, 'Поддержка').click();
  await expect(text(page, 'Добро пожаловать в отдел Dolvenik!')).toBeVisible();
  expect(await starts(page)).toEqual([]);

  await press(page, 'Приложить файл');
  // The wait begins before the press that opens the chooser, and is awaited after it; started
  // later, it could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Приложить документ');
  await (await chooser).setFiles({
    name: 'act.txt',
    mimeType: 'text/plain',
    buffer: Buffer.from('акт'),
  });
  await expect(text(page, 'act.txt')).toBeVisible();
  await send(page, 'Не проходит продажа');
  // The three Cyrillic letters of the file take two bytes each in UTF-8, hence 6.
  await expect(text(page, 'Получили файл, байт: 6.')).toBeVisible();
  await expect(text(page, 'Идет отправка')).toHaveCount(0);
  // The message shown while sending and the one the server confirms must end up as a single entry.
  await expect(text(page, 'Не проходит продажа')).toHaveCount(1);
  const download = page.waitForEvent('download');
  await press(page, 'act.txt');
  expect((await download).suggestedFilename()).toBe('act.txt');

  await page.reload();
  await enterCode(page);
  // These arrive while the chat is closed, after the restart, so they have to show up as a number
  // on the tab.
  for (let line = 1; line <= 25; line += 1)
    await backEnd.operatorWrites(SELLER_ID, `Ответ ${line}`);
  await expect(tab(page, 'Поддержка')).toHaveText(/^\d\d/);
  await tab(page, 'Поддержка').click();
  await expect(text(page, 'Ответ 25')).toBeInViewport();
  // The wheel acts on whatever lies under the pointer, so the pointer is first put over the
  // conversation.
  await page.mouse.move(200, 300);
  await expect(async () => {
    await page.mouse.wheel(0, -1000);
    await expect(text(page, 'Не проходит продажа')).toBeInViewport({ timeout: 100 });
  }).toPass();

  await tab(page, 'Главное').click();
  await backEnd.operatorWrites(SELLER_ID, 'Еще один ответ');
  // The badge counts from one again, because the 25 earlier answers were read when the chat was
  // opened.
  await expect(tab(page, 'Поддержка')).toHaveText(/^1\s*Поддержка/);
  expect(await starts(page)).toHaveLength(1);
});

test('a photo and a picture of the gallery reach the help desk, which shows them', async ({
  page,
}) => {
  await signIn(page);
  await tab(page, 'Поддержка').click();
  for (const [way, name] of [
    ['Сделать фото', 'icon.png'],
    ['Выбрать из галереи', 'splash.png'],
  ] as const) {
    await press(page, 'Приложить файл');
    const chooser = page.waitForEvent('filechooser');
    await press(page, way);
    await (await chooser).setFiles(`src/assets/images/app/${name}`);
    await expect(button(page, 'Убрать файл')).toBeVisible();
    await send(page, `Это ${name}`);
    // One that this phone alone knows cannot be opened.
    await expect(button(page, name)).toBeEnabled();
    // While one picture gives way to another, both are there.
    await expect(button(page, name).locator('img[src^="blob:"]').last()).toBeVisible();
  }
});

test('words that were not sent are still there after a visit to another tab', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500/);
  await signIn(page);
  // Only POST requests fail; reading the conversation still works, which the operator's answer
  // below relies on.
  await backEnd.misbehave({ path: '*/messages', method: 'POST', answer: { status: 500 } });
  await tab(page, 'Поддержка').click();
  await send(page, 'Клиент ждет');
  await expect(text(page, 'Не отправлено')).toBeVisible();

  await tab(page, 'Главное').click();
  await tab(page, 'Поддержка').click();
  await backEnd.operatorWrites(SELLER_ID, 'Чем помочь?');
  // Seeing the answer first proves that the list has been updated from the server, and the unsent
  // words must have survived that.
  await expect(text(page, 'Чем помочь?')).toBeVisible();
  await expect(text(page, 'Клиент ждет')).toBeVisible();
});

test('a chat that starts slowly says so, outlasts the access code and sends once', async ({
  page,
  backEnd,
}) => {
  await page.clock.install();
  await signIn(page);
  const held: Route[] = [];
  // The request is neither continued nor answered here, so the chat stays in its starting state
  // until `held[0]` is let go.
  await page.route(/webim\/info/, (route) => held.push(route));
  await tab(page, 'Поддержка').click();
  const field = page.getByRole('textbox', { name: 'Сообщение' });
  await field.fill('Клиент ждет');
  await press(page, 'Отправить');
  // Pressed again while the start is still pending; the final count shows that this led to no
  // second start and no second message.
  await press(page, 'Отправить');
  await expect(
    page.getByRole('button', { name: 'Отправить' }).getByRole('progressbar'),
  ).toBeVisible();
  await held[0]?.continue();
  await expect(text(page, /^Получили сообщение/)).toBeVisible();

  await field.fill('Черновик');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  // Eleven minutes in the background bring up the access code, and the unsent draft must still be
  // there behind it.
  await page.clock.fastForward('11:00');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await enterCode(page);
  await expect(field).toHaveValue('Черновик');
  const sent = (await backEnd.requests()).filter(
    ({ method, path }) => method === 'POST' && path.endsWith('/help-desk/messages'),
  );
  expect([held.length, sent.length]).toEqual([1, 1]);
});

test('a stranger, a seller and the next seller on one phone each have a chat of their own', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500/);
  await setSensor(page, { kind: null });
  await firstStart(page);
  await text(page, 'Чат поддержки').click();
  await send(page, 'Слова гостя');
  await expect(text(page, /^Получили сообщение/)).toBeVisible();
  await press(page, 'Назад');

  // The stranger's session still runs while the seller's own cannot be started.
  await backEnd.misbehave({
    path: '/auth/secured/user/webim/info',
    answer: { status: 500, json: {} },
  });
  await enterNumber(page, SELLER);
  await enterPassword(page);
  await chooseCode(page);
  await tab(page, 'Поддержка').click();
  // `send` is of no use here: it repeats the press until the field is empty, while a failed start
  // must leave the words in it.
  await page.getByRole('textbox', { name: 'Сообщение' }).fill('Слова Анны');
  await press(page, 'Отправить');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Сообщение' })).toHaveValue('Слова Анны');
  await expect(text(page, 'Слова гостя')).toHaveCount(0);

  await backEnd.behave();
  await send(page, 'Слова Анны');
  await expect(text(page, /^Получили сообщение/)).toBeVisible();
  await expect(text(page, 'Слова гостя')).toHaveCount(0);

  // Written before this seller has signed in on the phone, so it must be waiting in his own chat.
  await backEnd.operatorWrites(580000002, 'Для Кузнецова');
  await handPhoneTo(page, '9580000002');
  await tab(page, 'Поддержка').click();
  await expect(text(page, 'Для Кузнецова')).toBeVisible();
  // The pattern covers both the stranger's words and Anna's.
  await expect(text(page, /^Слова/)).toHaveCount(0);
});
