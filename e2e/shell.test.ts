/*
 * Tests what surrounds the app's screens: the access code, the tabs, sessions, links,
 * notifications, the back key and parts that load late. The page is driven through the global
 * dolvenikPhone, which plays the device, while backEnd passes time or gives odd answers. Tests
 * that need a long absence install the page's clock before they sign in. Errors that a test causes
 * on purpose are named in provokedErrors first.
 */
import type { Page, Route } from '@playwright/test';
import { expect, test } from './app';
import { pageTime } from './clock';
import { heading, press, pressBack, tab, text } from './screen';
import { enterCode, SELLER, signIn } from './signIn';

const COURIER = '9580000003';

/** What a refused request leaves on the browser's console. */
const status = (code: number) => new RegExp(`status of ${code}`);

/** The refusals by which the phone check names the way in are answers, not faults. */

test('a seller is known after a restart, and asked for the access code', async ({ page }) => {
  await signIn(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  for (const name of ['Главное', 'Новости', 'Развитие', 'Поддержка']) {
    await expect(tab(page, name)).toBeVisible();
  }

  // A reload empties the page's memory but keeps its storage, so the seller can be known only from
  // what was stored.
  await page.reload();
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  await enterCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();

  // No secret lies in the open.
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  // Shows that the storage was really filled; an empty one would pass the next check without
  // proving anything.
  expect(stored).toContain(SELLER);
  // The pattern finds the first two parts of a JSON web token, joined by a dot, or the word that
  // goes before a token in a header.
  expect(stored).not.toMatch(/eyJ[\w-]+\.eyJ|Bearer/);
});

const leave = (page: Page) => page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
const comeBack = (page: Page) => page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));

/** The page's clock must have been installed. */
async function stayAway(page: Page) {
  await leave(page);
  // One second more than ten minutes, which is enough for the code to be asked for.
  await page.clock.fastForward('10:01');
  await comeBack(page);
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
}

test('after too long in the background the code stands before everything', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await tab(page, 'Развитие').click();
  // What lies in the other tab is out of reach for keyboard and screen reader.
  await expect(page.getByRole('button', { name: 'Профиль' })).toHaveCount(0);
  await stayAway(page);

  // An opened message changes what lies beneath, not what is seen.
  const message = { data: { type: 'NEWS', articleId: '12' } };
  await page.evaluate((opened) => dolvenikPhone?.pushMessaging?.open(opened), message);
  // Lets the timers behind the opened message run, so that an article wrongly shown above the code
  // would be there to see.
  await page.clock.runFor(1000);
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  await expect(heading(page, 'Выпуск 12: советы продавцам')).toBeHidden();
  await enterCode(page);
  await expect(heading(page, 'Выпуск 12: советы продавцам')).toBeVisible();

  // Who leaves with the back key comes back to the same tabs, not to a second set of them.
  await stayAway(page);
  await pressBack(page);
  await enterCode(page);
  await expect(heading(page, 'Выпуск 12: советы продавцам')).toBeVisible();
});

test('the code screen leaves an open sheet as it was, and a link that came before the code waits', async ({
  page,
  baseURL,
}) => {
  await page.clock.install();
  await signIn(page);
  // The locator takes the text whether it is visible or not, so the same one serves to see the
  // sheet hidden and then back again.
  const sheet = page.getByText('Для абонентов Kumra', { exact: true });
  await press(page, 'Позвонить в поддержку');
  await expect(sheet).toBeVisible();
  await stayAway(page);
  await expect(sheet).toBeHidden();
  await enterCode(page);
  await expect(sheet).toBeVisible();

  // The back key leaves the app, and closes nothing that lies beneath the code screen.
  await stayAway(page);
  const timesLeft = () => page.evaluate(() => dolvenikPhone?.lifecycle?.timesLeft);
  await pressBack(page);
  // The app has been in the background twice by now, but only the back key counts here, and it was
  // pressed once.
  expect(await timesLeft()).toBe(1);
  await enterCode(page);
  await expect(sheet).toBeVisible();

  await stayAway(page);
  await pressBack(page);
  const link = `${baseURL}/training-portal/password?id=1`;
  // The link arrives while the code screen is up, and its page may open only after the code.
  await page.evaluate((url) => dolvenikPhone?.appLinks?.open(url), link);
  await enterCode(page);
  await expect(heading(page, 'Придумай пароль')).toBeVisible();
  await press(page, 'Закрыть');
  await expect(tab(page, 'Развитие')).toBeVisible();
});

test('an absence that begins while the code is checked counts like any other', async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  const held: Route[] = [];
  // Holds back the first check of the code and lets later ones through, so that the absence can
  // begin while the answer is still due.
  await page.route('**/session/check', (check) => held.push(check), { times: 1 });
  await page.reload();
  await enterCode(page);
  // Without this wait the app might be left before the request is on its way, and the test would
  // cover an ordinary absence.
  await expect.poll(() => held.length).toBe(1);
  await leave(page);
  // A phone that sleeps runs no timer, so the request is not given up.
  await page.clock.setSystemTime(Date.now() + 11 * 60 * 1000);
  await comeBack(page);
  await held[0]?.continue();
  // Gives the late answer time to take effect. Checked at once, the code screen might merely not
  // have gone yet.
  await pageTime(page, 1000);
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  await enterCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
});

test('a notification that started the app leads to its article after the code', async ({
  page,
}) => {
  await signIn(page);
  // An init script runs before the page's own scripts at each load, so the app finds the
  // notification when it starts after the reload.
  await page.addInitScript(() => {
    const startedBy = { data: { type: 'NEWS', articleId: '12' } };
    Object.assign(globalThis, { dolvenikPhone: { pushMessaging: { startedBy } } });
  });
  await page.reload();
  await enterCode(page);
  await expect(heading(page, 'Выпуск 12: советы продавцам')).toBeVisible();

  // From under an open popup, which hides the tab bar, the next one leads away too.
  await press(page, 'Назад');
  await tab(page, 'Главное').click();
  await press(page, 'Позвонить в поддержку');
  await expect(tab(page, 'Главное')).toBeHidden();
  await page.evaluate(() =>
    dolvenikPhone?.pushMessaging?.open({ data: { type: 'NEWS', articleId: '13' } }),
  );
  await expect(heading(page, 'Выпуск 13: советы продавцам')).toBeVisible();
  await press(page, 'Назад');
  // Going back from the article leads to the news tab, although the seller had been on the home
  // tab.
  await expect(tab(page, 'Новости')).toBeVisible();

  // The history lies above all tabs, and its sheet too.
  await tab(page, 'Главное').click();
  await text(page, 'Вся история').click();
  await press(page, 'Период');
  await page.evaluate(() =>
    dolvenikPhone?.pushMessaging?.open({ data: { type: 'NEWS', articleId: '14' } }),
  );
  await expect(heading(page, 'Выпуск 14: советы продавцам')).toBeVisible();
  await press(page, 'Назад');
  await expect(tab(page, 'Новости')).toBeVisible();
});

test('a courier has his own two tabs', async ({ page }) => {
  await signIn(page, COURIER);
  await page.getByRole('button', { name: 'Профиль' }).waitFor();
  // A list of texts must match in number and order, so a third tab would fail here.
  await expect(page.getByRole('tab')).toHaveText([/Заказы/, /Поддержка/]);
});

test('an expired token is renewed without a word', async ({ page, backEnd, provokedErrors }) => {
  provokedErrors.push(status(401));
  await signIn(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  // A day in seconds, 86,400. Only the back end's time moves, so the app learns of the expired
  // token from a refusal.
  await backEnd.passTime(24 * 60 * 60);
  await press(page, 'Профиль');
  const paths = async () => (await backEnd.requests()).map(({ path }) => path);
  await expect.poll(paths).toContainEqual(expect.stringContaining('/token/refresh'));
  await expect(text(page, /Смирнова Анна/)).toBeVisible();
});

test('a sign-in on another phone ends the session here', async ({
  page,
  browser,
  baseURL,
  provokedErrors,
}) => {
  provokedErrors.push(status(401));
  await signIn(page);
  const otherPhone = await browser.newContext({ baseURL });
  // A new context has its own storage, as another phone would, and signs in the same seller at the
  // same back end.
  await signIn(await otherPhone.newPage());
  await otherPhone.close();
  // The session has ended already, but this phone finds out only with its next request.
  await press(page, 'Профиль');
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
});

test('a version that is no longer served leads to the store', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(status(426));
  await signIn(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  // Set only after the sign-in, so that the refusal meets a seller who is already at work in the
  // app.
  await backEnd.misbehave({ path: '/auth/secured/user', answer: { status: 426 } });
  await press(page, 'Профиль');
  await expect(page.getByText('Обнови приложение')).toBeVisible();
  await press(page, 'Обновить приложение');
  const opened = () => page.evaluate(() => dolvenikPhone?.otherApps?.opened);
  await expect.poll(opened).toEqual([expect.stringContaining('/stores/')]);
  // Nor does a message lead around it.
  const message = { data: { type: 'NEWS', articleId: '12' } };
  await page.evaluate((tapped) => dolvenikPhone?.pushMessaging?.open(tapped), message);
  // A message that did lead away would need a moment to do so; checked at once, the old screen
  // would prove nothing.
  await pageTime(page, 300);
  await expect(page.getByText('Обнови приложение')).toBeVisible();
});

test('what did not load can be loaded later', async ({ page, provokedErrors }) => {
  provokedErrors.push(/ERR_FAILED/);
  const laterScreens = /laterScreens-\w+\.js/;
  await page.route(laterScreens, (request) => request.abort());
  await page.goto('/');
  await press(page, 'В другой раз');
  await expect(page.getByText('Раздел не загрузился')).toBeVisible();
  // Lets the file through again, so that the retry fetches it without a reload of the page.
  await page.unroute(laterScreens);
  await press(page, 'Повторить');
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
});

test('a seller whose outlet is not valid is told, and goes on without customers', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/session\/check/);
  await signIn(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  // The outlet was valid at the sign-in; the new answer is met after the reload.
  await backEnd.misbehave({
    path: '/kordealer/secured/subunit/check/info/outletCode/1042',
    answer: { status: 200, json: { canRegisterUser: false } },
  });
  // The code screen comes first, whose back key closes nothing that is still unseen.
  await page.route('**/session/check', (check) => check.abort(), { times: 1 });
  await page.reload();
  await enterCode(page);
  await expect(text(page, 'Произошла ошибка при отправке запроса')).toBeVisible();
  await pressBack(page);
  await enterCode(page);
  await expect(page.getByText('Торговая точка недействительна')).toBeVisible();
  await expect(page.getByText(/Торговой точки 1042 не существует/)).toBeVisible();
  await press(page, 'Продолжить без обслуживания');
  await expect(page.getByText('Торговая точка недействительна')).toBeHidden();
  await expect(tab(page, 'Главное')).toBeVisible();
});

test('a dealer chooses a new password by the link in a letter', async ({ page }) => {
  await page.addInitScript(() => {
    Object.assign(globalThis, {
      dolvenikPhone: { appLinks: { startedBy: 'https://links.localhost/reset-password/12' } },
    });
  });
  await page.goto('/');
  await expect(heading(page, 'Придумайте пароль')).toBeVisible();
  // Without the exact name, the search would also take any field whose name merely contains this
  // word.
  await page.getByRole('textbox', { name: 'Пароль', exact: true }).fill('Salon-2077');
  // The key of the first field leads to the second, and that of the second one sends.
  await page.keyboard.press('Enter');
  // Types into whichever field has the focus, so the text lands in the second field only if Enter
  // has led there.
  await page.keyboard.type('Salon-2077');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Авторизоваться' }).click();
  await expect(heading(page, 'Авторизация дилера')).toBeVisible();
});

test('the link in a letter waits for screens that are slow to load', async ({
  page,
  provokedErrors,
}) => {
  provokedErrors.push(/ERR_FAILED/);
  await page.addInitScript(() => {
    Object.assign(globalThis, {
      dolvenikPhone: { appLinks: { startedBy: 'https://links.localhost/reset-password/12' } },
    });
  });
  const laterScreens = /laterScreens-\w+\.js/;
  await page.route(laterScreens, (request) => request.abort());
  await page.goto('/');
  await expect(page.getByText('Раздел не загрузился')).toBeVisible();
  // The link has to outlast four seconds without its screen, and be followed once the retry has
  // loaded it.
  await pageTime(page, 4000);
  await page.unroute(laterScreens);
  await press(page, 'Повторить');
  await expect(heading(page, 'Придумайте пароль')).toBeVisible();
});

test('the browser’s Back button is the back key: it closes a popup, then leads one screen back', async ({
  page,
}) => {
  await signIn(page);
  await press(page, 'Профиль');
  await press(page, 'Выйти');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  // The popup must be gone from the page and not just hidden, while the screen beneath it stays.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(heading(page, 'Настройки')).toBeVisible();
  await page.goBack();
  await expect(heading(page, 'Главное')).toBeVisible();
});

test.describe('in a desktop window', () => {
  test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

  test('the app and its popups stand in a column of a phone’s width', async ({ page }) => {
    await signIn(page);
    await press(page, 'Профиль');
    await press(page, 'Выйти');
    await expect
      .poll(() => page.getByRole('dialog').boundingBox())
      .toMatchObject({ x: 440, width: 400 });
  });
});

test('before the code nothing is shown or asked for; after it the seller is loaded once', async ({
  page,
}) => {
  await signIn(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  const asked: string[] = [];
  // Leaves the app before the listener is added, so that late requests of the first visit are not
  // counted with those of the next start.
  await page.goto('about:blank');
  page.on('request', (request) => {
    // An address of the back end splits into what stands before the prefix and a path such as
    // /auth/secured/user; other addresses have no second part and are skipped.
    const [, path] = request.url().split('/seller/prod');
    if (path) asked.push(path);
  });
  await page.goto('/');
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  // Gives a request that came too early the time to show itself before the list is found empty.
  await pageTime(page, 1500);
  expect(asked).toEqual([]);
  await expect(page.getByText('Обслуживание клиентов')).toHaveCount(0);

  await enterCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  await expect(text(page, 'Продано SIM-карт')).toBeVisible();
  // Counted only when the outlet and the sales are on the screen, so that a second loading would
  // most likely have been recorded.
  expect(asked.filter((path) => path === '/auth/secured/user')).toHaveLength(1);
});
