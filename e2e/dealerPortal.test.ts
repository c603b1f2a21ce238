/*
 * Covers the dealer's way into the portal and what an account finds there: access code, menu,
 * reports, change of password and registration. Tests start either signed in or, for password and
 * registration, on the dealer side before sign-in. Trouble is staged by a misbehaving back end, a
 * cut connection or a moved clock. Results are read from the screen, and where that is not enough
 * from a downloaded file, the letters sent or the protected storage.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import {
  CENTRAL_FUNCTION,
  DEALER,
  DEALER_WITH_FEW_PAGES,
  enterAccount,
  enterPortal,
  openDealerSide,
  signInAsDealer,
} from './dealer';
import { button, heading, press, pressBack, tab, text } from './screen';
import { enterCode } from './signIn';

/**
 * Exact, since the looser match takes any part of a name and ignores case: «Email» would then also
 * find «Адрес email».
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** A popup's backdrop has the same name. */
const closePopup = (page: Page) => page.getByRole('dialog').getByText('Закрыть').click();

test('each dealer finds the pages that the gateway allows, and nothing of the one before', async ({
  page,
  backEnd,
}) => {
  const counters = '/gw/secured/task/counters';
  // Stays in force for the whole test. The count of 120 is more than the badge spells out, so it
  // has to read «99+».
  await backEnd.misbehave({
    path: counters,
    answer: { status: 200, json: { taskToDoCount: 120 } },
  });
  await signInAsDealer(page);
  await expect(button(page, 'MB KPI')).toBeVisible();
  await expect(tab(page, 'Новости')).toBeVisible();
  await expect(tab(page, 'Задачи')).toContainText('99+');

  await page.reload();
  await expect(heading(page, 'Введите код доступа')).toBeVisible();
  await enterCode(page);
  await press(page, 'Отчеты');
  await press(page, /^Переносы номеров/);
  await expect(tab(page, 'Главное')).toBeHidden();
  await press(page, 'Сформировать отчет за месяц');
  // This button comes with the first report that is formed. The next dealer has formed none and
  // must not see it, which the last line of the test checks.
  await expect(button(page, 'Формирование отчетов')).toBeVisible();
  await press(page, 'Назад');
  await press(page, 'Профиль');
  await press(page, 'Выйти из учетной записи');

  // The second account follows in the same browser page, so a menu, a tab or a report kept from
  // the first one would show up here.
  await enterPortal(page, DEALER_WITH_FEW_PAGES);
  await expect(button(page, 'Отчеты')).toBeVisible();
  await expect(button(page, 'MB KPI')).toBeHidden();
  await expect(page.getByRole('tab')).toHaveText(['Главное']);
  await press(page, 'Отчеты');
  await expect(button(page, 'Конверсия')).toBeVisible();
  await expect(button(page, 'Формирование отчетов')).toBeHidden();
});

test('a menu that did not load is no empty portal', async ({ page, backEnd, provokedErrors }) => {
  provokedErrors.push(/status of 500/);
  const failure = text(page, 'Не удалось загрузить разделы');
  // Without `times` the menu fails at every request, so `behave()` has to come before the press on
  // «Повторить».
  await backEnd.misbehave({ path: '*/page/allowed/*', answer: { status: 500, json: {} } });
  await signInAsDealer(page);
  await expect(failure).toBeVisible();

  await backEnd.behave();
  await press(page, 'Повторить');
  await expect(button(page, 'MB KPI')).toBeVisible();
  await expect(tab(page, 'Задачи')).toBeVisible();
  await expect(failure).toHaveCount(0);
});

test('one report is formed for a month and a macro-region and downloaded, another one fails', async ({
  page,
  backEnd,
}) => {
  await signInAsDealer(page, CENTRAL_FUNCTION);
  await expect(button(page, 'Профиль').locator('img')).toHaveAttribute('src', /^data:image/);
  await press(page, 'Отчеты');
  await press(page, /^Активации абонентов/);
  await press(page, 'Макрорегион, Волга');
  // No button confirms the choice: the popup is closed by the back key, and the downloaded row
  // must still begin with «Сибирь».
  await page.getByRole('checkbox', { name: 'Сибирь' }).click();
  // The key leaves the popup beneath open.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.pressBack());
  await expect(page.getByRole('dialog', { name: 'Макрорегион' })).toBeHidden();
  await press(page, 'Предыдущий месяц');
  // The double press must form one report. Together with «Конверсия» that makes the two «Удалить»
  // buttons counted below; a second request would make three.
  await button(page, 'Сформировать отчет за месяц').dblclick();
  await press(page, /^Конверсия/);
  await press(page, 'Сформировать отчет за месяц');
  await press(page, 'Формирование отчетов');
  await expect(page.getByRole('button', { name: 'Удалить' })).toHaveCount(2);
  // Moves the back end's time on by ten seconds instead of waiting. After that one report can be
  // downloaded and the other shows its error.
  await backEnd.passTime(10);

  await expect(page.getByRole('img', { name: 'Ошибка: Конверсия' })).toBeVisible();
  // Listening starts before the press, or a quick download could be over before anyone waits for
  // it.
  const downloading = page.waitForEvent('download');
  await press(page, 'Скачать: Активации абонентов');
  const download = await downloading;
  // Drops the heading row. One row must remain, for the one chosen macro-region, with a period
  // from day 01 to a day between 28 and 31, that is a whole month.
  const [, ...rows] = (await readFile(await download.path(), 'utf8')).trim().split('\r\n');
  expect(rows).toEqual([expect.stringMatching(/^Сибирь;\d{4}-\d\d-01;\d{4}-\d\d-(28|29|30|31);/)]);
  expect(download.suggestedFilename()).toMatch(/^Активации абонентов [а-я]+ \d{4}\.csv$/);

  // Deleting the last report must also close the popup and take away the button that opened it.
  await press(page, 'Удалить: Конверсия');
  await press(page, 'Удалить: Активации абонентов');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, 'Формирование отчетов')).toBeHidden();
});

test('after a long absence the code is asked for once, with an expired token and an open popup', async ({
  page,
  backEnd,
}) => {
  // The clock is replaced before the portal loads, so that the page runs on the one that is moved
  // later.
  await page.clock.install();
  await signInAsDealer(page);
  await expect(button(page, 'Профиль')).toHaveText('Н');
  await press(page, 'Профиль');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  // `setSystemTime` shifts the time without firing timers, so the page can notice the two hours
  // only on its return. The back end is moved by the same 7200 seconds, so that both sides agree
  // on the age of the token.
  await page.clock.setSystemTime(Date.now() + 2 * 3600_000);
  await backEnd.passTime(2 * 3600);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));

  await expect(heading(page, 'Введите код доступа')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await enterCode(page);
  await press(page, 'Отчеты');
  await expect(button(page, 'Конверсия')).toBeVisible();
});

test('an expired password is changed by the link of a letter that was really sent', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  const email = 'titova@dealer.example';
  await openDealerSide(page);
  await enterAccount(page, email, 'Wrong-password-1');
  await expect(text(page, 'Неверный email или пароль')).toBeVisible();
  await enterAccount(page, email);

  provokedErrors.push(/status of 500/);
  // Only the first request for a letter fails; the second press on «Сменить пароль» must succeed.
  await backEnd.misbehave({ path: '*/recovery', times: 1, answer: { status: 500, json: {} } });
  await press(page, 'Сменить пароль');
  // It can be touched only if it lies above the notice.
  await page.getByRole('alert').locator('[tabindex="-1"]').filter({ visible: true }).click();
  await press(page, 'Сменить пароль');
  await expect(heading(page, 'Письмо для смены пароля отправлено')).toBeVisible();
  await pressBack(page);
  await expect(heading(page, 'Срок действия пароля истек')).toBeVisible();

  const letters = await backEnd.messages();
  // Exactly one letter: the failed attempt has sent none.
  expect(letters.map(({ to }) => to)).toEqual([email]);
  // The link is the last word of the letter, after the last space.
  await page.goto(letters[0]?.text.split(' ').at(-1) ?? '');
  await expect(heading(page, 'Придумайте пароль')).toBeVisible();
  await field(page, 'Пароль').fill('Salon-2077');
  await field(page, 'Подтверждение пароля').fill('Salon-2077');
  await press(page, 'Далее');
  await press(page, 'Авторизоваться');
  await enterAccount(page, email, 'Salon-2077');
  await expect(heading(page, 'Придумайте код доступа')).toBeVisible();

  await press(page, 'Закрыть');
  await press(page, 'Прервать');
  await press(page, 'Забыли пароль?');
  await field(page, 'Адрес email').fill(CENTRAL_FUNCTION);
  await press(page, 'Отправить');
  await expect(heading(page, 'Не удалось восстановить пароль')).toBeVisible();
  await closePopup(page);
  // The sign-in was broken off before an access code was set, so neither token nor user id may
  // remain. A missing storage fails the test as well, since `toMatch` accepts nothing but a
  // string.
  const secrets = await page.evaluate(() => dolvenikPhone?.protectedStorage?.entries);
  expect(JSON.stringify(secrets)).not.toMatch(/"token"|userId/);
  await tab(page, 'Продавец').click();
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
});

test('an application outlives a lost connection and a taken address', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 400/, /ERR_INTERNET_DISCONNECTED/);
  await openDealerSide(page);
  // A small screen gives the two viewport checks their meaning: the first faulty field must be
  // scrolled to, and the long address must fit.
  await page.setViewportSize({ width: 360, height: 640 });
  await press(page, 'Регистрация');
  await field(page, 'Имя').fill('Петр');
  // Nine digits, one too few; the number filled in later has ten. The surname is left out too, so
  // the form has two faults at once.
  await field(page, 'Номер телефона').fill('958000001');
  await field(page, 'Email').fill(DEALER);
  await page.getByRole('checkbox', { name: 'Я - агент B2B' }).click();
  await field(page, 'Код торговой точки').fill('1001, 1002');
  await field(page, 'Должность').fill('Агент');
  await press(page, 'Далее');
  await expect(text(page, 'Укажите номер полностью')).toBeVisible();
  await expect(page.getByRole('textbox', { name: /^Фамилия/ })).toBeInViewport({ ratio: 1 });
  await page.getByRole('textbox', { name: /^Фамилия/ }).fill('Лебедев');
  // Going back from a form with input asks first, and «Нет, продолжить» must return to it with the
  // fields still filled.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.pressBack());
  await press(page, 'Нет, продолжить');
  await field(page, 'Номер телефона').fill('9580000017');

  await page.context().setOffline(true);
  await press(page, 'Далее');
  await press(page, 'Вернуться в анкету');
  await page.context().setOffline(false);
  await press(page, 'Далее');
  await expect(heading(page, `Аккаунт ${DEALER} уже зарегистрирован`)).toBeVisible();
  await pressBack(page);

  const longAddress = 'petr.aleksandrovich.lebedev@svyazregiontorg.example';
  await field(page, 'Email').fill(longAddress);
  // A double press must send a single application: the messages at the end hold one letter, and
  // none to the address that was taken.
  await button(page, 'Далее').dblclick();
  await expect(text(page, longAddress)).toBeInViewport({ ratio: 1 });
  await press(page, 'Вернуться к авторизации');
  await expect(heading(page, 'Авторизация дилера')).toBeVisible();
  expect((await backEnd.messages()).map(({ to }) => to)).toEqual([longAddress]);
});
