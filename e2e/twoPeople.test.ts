/*
 * Plays several people who use one phone in turn and checks that the next one meets nothing of the
 * one before. In the first test a seller leaves a trace in tab after tab, is thrown out by a 401
 * while signing, and is followed by a second seller and then a dealer; the counts from `onPhone`
 * and the back end's list of requests are the evidence. In the second test `passPhoneOn` changes
 * sellers twice while work is half done. Both tests install the page's clock before signing in,
 * since the later jumps in time depend on it.
 */
import type { Page } from '@playwright/test';
import { type BackEnd, expect, test } from './app';
import { signContract, walkToSignature } from './clientSteps';
import { enterPortal } from './dealer';
import {
  checkNumber,
  chooseLevel,
  enterAddress,
  field,
  openMenu,
  passAddress,
} from './homeInternet';
import { beginSale, NEW_NUMBER_CARD, scan, sentTo, storedSale } from './sale';
import { button, heading, press, pressBack, tab, text } from './screen';
import {
  chooseCode,
  enterCode,
  enterNumber,
  enterPassword,
  PASSWORD,
  signIn,
  signOut,
} from './signIn';

const FIRST = '9580000002';
const SECOND = '9580000041';
const STATUS = '/SimSale/SimStatus';
const SESSION_CHECK = '/auth/secured/user/session/check';
const ELSEWHERE = { resultTitle: 'Вход с другого устройства', resultInfo: 'Сессия завершена' };

/**
 * The name fits more than one article's box, and Playwright refuses to click a locator with
 * several matches, hence the first.
 */
const like = (page: Page) => page.getByRole('checkbox', { name: 'Нравится' }).first();
/**
 * Two tabs ask for a password, so the filter keeps to the field of the screen in front. `exact` is
 * needed because a label otherwise matches by any part of it.
 */
const password = (page: Page) =>
  page.getByLabel('Пароль', { exact: true }).filter({ visible: true });

const pushMessage = (page: Page) =>
  page.evaluate(() =>
    dolvenikPhone?.pushMessaging?.receive({ notification: { title: 'Новость', body: 'Текст' } }),
  );

/** What lies on the phone outside the screens. */
const onPhone = (page: Page) =>
  page.evaluate(() => ({
    files: dolvenikPhone?.files?.kept().length,
    cookies: dolvenikPhone?.webCookies?.cookies.length,
    notifications: dolvenikPhone?.localNotifications?.shown.length,
    secrets: Object.keys(dolvenikPhone?.protectedStorage?.entries ?? {}).filter((key) =>
      /^(token|pin|wfm|sellSim)/.test(key),
    ).length,
  }));
/**
 * A store that is absent gives `undefined` in `onPhone`, which does not equal 0, so a phone
 * without its files or cookies cannot pass for an emptied one. Secrets are the exception: with no
 * storage they count as 0.
 */
const NOTHING = { files: 0, cookies: 0, notifications: 0, secrets: 0 };

/**
 * What is left here has its counterpart in the first test: the like, the filter, the portal's
 * sign-in, the chat message, the login for shifts and the region are each looked for under the
 * second seller. A new trace added here needs its own check there.
 */
async function workInEveryTab(page: Page) {
  await tab(page, 'Новости').click();
  await like(page).click();
  await expect(like(page)).toBeChecked();
  await heading(page, 'Новая линейка тарифов').click();
  // The wait starts before the key is pressed and is awaited after it; started later, it could
  // miss a download that had already begun.
  const download = page.waitForEvent('download');
  // By the key: the row still moves while the article's text finds its height.
  await page.getByRole('button', { name: /Памятка по тарифам\.txt/ }).press('Enter');
  await download;
  await press(page, 'Назад');
  await press(page, 'Фильтр');
  await page.getByRole('checkbox', { name: 'Советы' }).click();
  await press(page, 'Показать новости');

  await tab(page, 'Развитие').click();
  await field(page, 'Логин').fill('smirnova');
  await password(page).fill(PASSWORD);
  await press(page, 'Войти');
  // The portal lives in a frame of its own, which locators of the page do not look into.
  const portal = page.frameLocator('iframe[title="Портал обучения"]');
  await expect(portal.getByText('Мои курсы')).toBeVisible();

  await tab(page, 'Поддержка').click();
  await field(page, 'Сообщение').fill('Слова первого');
  await press(page, 'Отправить');
  await expect(text(page, /^Получили сообщение/)).toBeVisible();

  await tab(page, 'Смены').click();
  // Not the number of the seller who is signed in, so the second seller's prefilled field can show
  // that neither of the first two logins stayed.
  await page.getByLabel('Email / Номер телефона').fill('9580000045');
  await password(page).fill(PASSWORD);
  await press(page, 'Авторизоваться');
  await expect(text(page, 'Подтвердить местоположение')).toBeVisible();

  await tab(page, 'Главное').click();
  await openMenu(page, 'ШПД от Весмара');
  await chooseLevel(page, 'Регион', 'моск', /^Москва$/);
  await pressBack(page);
  await press(page, 'Прервать');
  await pushMessage(page);
}

test('a seller is thrown out in the midst of a sale; the next seller and a dealer find nothing', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/401.*SimStatus/);
  // Must precede the sign-in, so that timers the app starts from then on obey the jump of five
  // minutes further down.
  await page.clock.install();
  await signIn(page, FIRST);
  await workInEveryTab(page);
  await beginSale(page, NEW_NUMBER_CARD);
  await press(page, 'Оформить');
  await walkToSignature(page);
  expect(await storedSale(page)).toBeDefined();
  // Gives the later comparison with `NOTHING` its worth: if a count were 0 already, its being 0
  // after the sign-out would prove nothing.
  expect(Object.values(await onPhone(page))).not.toContain(0);

  await backEnd.misbehave({ path: STATUS, answer: { status: 401, json: ELSEWHERE } });
  await signContract(page);
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
  // Polled, because the heading may show before the last of the files, cookies and secrets is
  // gone.
  await expect.poll(() => onPhone(page)).toEqual(NOTHING);
  // Taken after the throw-out and compared at the very end. One more status request under the
  // second seller or the dealer would make the two lists differ.
  const polls = await sentTo(backEnd, STATUS);

  await enterNumber(page, SECOND);
  await enterPassword(page);
  await chooseCode(page);
  await tab(page, 'Новости').click();
  await expect(like(page)).not.toBeChecked();
  await expect(page.getByRole('button', { name: 'Фильтр', exact: true })).toBeVisible();
  await tab(page, 'Развитие').click();
  await expect(heading(page, 'Вход на портал обучения')).toBeVisible();
  // 580000041 is `SECOND` without its leading 9. The test waits for this message first, so the
  // chat has loaded by the time the first seller's words are found missing; an empty chat would
  // pass that check too early.
  await backEnd.operatorWrites(580000041, 'Для второго');
  await tab(page, 'Поддержка').click();
  await expect(text(page, 'Для второго')).toBeVisible();
  await expect(text(page, 'Слова первого')).toHaveCount(0);
  await tab(page, 'Смены').click();
  await expect(page.getByLabel('Email / Номер телефона')).toHaveValue(SECOND);
  const stored = await page.evaluate(() =>
    JSON.stringify([localStorage, dolvenikPhone?.protectedStorage?.entries]),
  );
  // Shows that the text really holds stored data; without it, the search below for the first
  // seller's traces would also succeed on an empty store.
  expect(stored).toContain(SECOND);
  expect(stored).not.toMatch(new RegExp(`${FIRST}|smirnova|Москва`));

  await signOut(page);
  await page.evaluate(() =>
    dolvenikPhone?.appLinks?.open('https://links.localhost/reset-password/12'),
  );
  await press(page, 'Закрыть');
  await press(page, 'Прекратить восстановление');
  await enterPortal(page, 'orlova@dealer.example');
  // Marks the place in the list of requests from which `slice` takes those made after the dealer
  // came in. What signing in itself sent is left out.
  const before = (await backEnd.requests()).length;
  await pushMessage(page);
  await page.evaluate(() => dolvenikPhone?.pushMessaging?.renewToken('another'));
  // Five minutes give timers left over from the sellers the chance to fire and betray themselves
  // in the requests.
  await page.clock.fastForward('05:00');
  await press(page, 'Профиль');
  // The two secrets are the dealer's own. The count of 0 notifications also says that the push
  // message received a moment ago was not shown.
  expect(await onPhone(page)).toEqual({ ...NOTHING, secrets: 2 });
  await press(page, 'Выйти из учетной записи');
  await expect(heading(page, 'Авторизация дилера')).toBeVisible();
  await expect.poll(() => onPhone(page)).toEqual(NOTHING);

  const since = (await backEnd.requests()).slice(before);
  // Each request since the dealer's entry must have `/gw/` in its path. The push message, the
  // renewed token and the five minutes may therefore cause no call such as `/SimSale/SimStatus`.
  expect(since.filter(({ path }) => !path.includes('/gw/'))).toEqual([]);
  expect(await sentTo(backEnd, STATUS)).toEqual(polls);
});

/** The phone is put down in the midst of the work; the code finds the session ended, and another signs in. */
async function passPhoneOn(page: Page, backEnd: BackEnd, to: string) {
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  // Eleven minutes in the background are enough for the app to ask for the access code on its
  // return. The test that calls this must have installed the clock.
  await page.clock.fastForward('11:00');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  const answer = { status: 401, json: ELSEWHERE };
  // Set before the code is entered, since entering it brings the session check. It fails once, so
  // the check for the person who signs in next gets a real answer.
  await backEnd.misbehave({ path: SESSION_CHECK, times: 1, answer });
  await enterCode(page);
  await enterNumber(page, to);
  await enterPassword(page);
  await chooseCode(page);
  await expect(heading(page, 'Обслуживание клиентов')).toBeVisible();
}

test('a half-done hand-out and a half-done home-internet order do not reach the next seller', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  // Both sellers take this same way. Three buttons for scanning mean that no item has a card yet,
  // so the second call also proves that the card scanned by the first seller was not carried over.
  const beginHandOut = async () => {
    await press(page, /Выдать\s+заказ/);
    await press(page, /^№ \d+010 /);
    await press(page, 'Выдать заказ');
    await expect(button(page, 'Сканировать SIM')).toHaveCount(3);
  };
  provokedErrors.push(new RegExp(`401.*${SESSION_CHECK}`));
  await page.clock.install();
  await signIn(page, FIRST);
  await beginHandOut();
  await button(page, 'Сканировать SIM').first().click();
  await scan(page, '89701580000000000101');
  await expect(button(page, 'Сканировать SIM')).toHaveCount(2);

  await passPhoneOn(page, backEnd, SECOND);
  await beginHandOut();
  // Walks back one screen at a time, from the hand-out to the order, the list and the main screen.
  // A screen left over from the first seller would turn up between them.
  for (const title of ['Информация о заказе', 'Интернет-заказы', 'Обслуживание клиентов']) {
    await press(page, 'Назад');
    await expect(heading(page, title)).toBeVisible();
  }
  await openMenu(page, 'Домашний интернет от Kumra');
  await enterAddress(page);
  await passAddress(page);
  await checkNumber(page, '9580001001');
  await expect(text(page, 'Паспортные данные будут заполнены автоматически')).toBeVisible();

  await passPhoneOn(page, backEnd, FIRST);
  await openMenu(page, 'Домашний интернет от Kumra');
  // The first seller had no home-internet order of their own, so an entrance number or a street
  // found here could come only from the second seller.
  await expect(field(page, 'Подъезд')).toHaveValue('');
  await expect(text(page, /Тверская/)).toHaveCount(0);
  await enterAddress(page);
  await passAddress(page);
  await expect(field(page, 'Как обращаться')).toHaveValue('');
  await expect(text(page, 'Паспортные данные будут заполнены автоматически')).toHaveCount(0);
});
