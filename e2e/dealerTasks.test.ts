/*
 * Takes a dealer through the tasks: finding one in the list, reading its history and completing a
 * step in a chain of sheets. `openTask` leads to a task, `decide` fills in the decision, and
 * `sheet` holds a test back until a single dialog is left. Many tests stage a failure, a lost
 * answer or a delay and then look at both sides: what the screen offers next, and which calls the
 * back end has recorded. That way a step sent twice is noticed even when the screen looks right.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './app';
import { pageTime } from './clock';
import { CENTRAL_FUNCTION, MODERATOR, signInAsDealer } from './dealer';
import { heading, press, pressBack, tab, text } from './screen';
import { enterCode } from './signIn';

/**
 * Nothing closes the pattern, so the number has to be complete: 410 would also match «№ 4101».
 */
const row = (page: Page, taskId: number) =>
  page.getByRole('button', { name: new RegExp(`№ ${taskId}`) });

/** The sheet with this title, once the one before it has gone. */
async function sheet(page: Page, name: string) {
  const dialog = page.getByRole('dialog', { name });
  await expect(dialog).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(1);
  return dialog;
}

async function openTask(page: Page, taskId: number, account?: string) {
  await signInAsDealer(page, account);
  await tab(page, 'Задачи').click();
  await row(page, taskId).click();
}

/**
 * Needs the form to be open already. The click on the radio button is the whole choice; no button
 * confirms it.
 */
async function decide(page: Page, decision: string) {
  await press(page, /^Решение/);
  await (await sheet(page, 'Решение')).getByRole('radio', { name: decision }).click();
}

const comment = (page: Page) => page.getByRole('textbox', { name: 'Комментарий' });

/**
 * Scrolls down in steps until the wanted element shows, for lists that load further pages on the
 * way. The wheel acts on what lies under the pointer, so the list must cover the point 200, 600.
 * `toPass` has no time limit of its own here: an element that never comes ends with the limit of
 * the test.
 */
async function scrollTo(page: Page, wanted: Locator) {
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(wanted).toBeVisible({ timeout: 200 });
  }).toPass();
}

test('a task is read and passed on; then task, list and badge agree', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  // The comment of this task carries a script, and the browser reports an error when the content
  // policy stops it.
  provokedErrors.push(/inline script violates/);
  await openTask(page, 4101);
  await expect(text(page, 'Код точки продаж: 104512')).toBeVisible();
  await expect(text(page, 'Переназначена на «Первая линия поддержки»')).toBeVisible();
  await expect(text(page, 'Кабель меняет дилер, если он < 5 м.')).toBeVisible();
  // Its script would have replaced the text.
  await expect(page.frameLocator('iframe[title="Комментарий"]').locator('b')).toHaveText(
    'обе кассы',
  );
  const download = page.waitForEvent('download');
  await press(page, /Журнал кассы/);
  expect((await download).suggestedFilename()).toBe('Журнал кассы.txt');

  await press(page, 'Обработать задачу');
  // Sending without a decision must only bring up the hint. The single `/complete` counted below
  // proves that this press sent nothing.
  await press(page, 'Отправить');
  await expect(text(page, 'Выберите решение, чтобы изменить статус задачи')).toBeVisible();
  await comment(page).fill('Передаю коллеге');
  await decide(page, 'Переназначить');
  await press(page, /^Исполнитель/);
  const picker = await sheet(page, 'Исполнитель');
  // Reaching this name takes scrolling; the search after it must find its user from a lower-case
  // surname and one more letter.
  await scrollTo(page, picker.getByRole('radio', { name: /Титова/ }));
  await picker.getByLabel('Поиск').fill('быкова в');
  await expect(picker.getByRole('radio')).toHaveCount(1);
  await picker.getByRole('radio').click();
  // Called for its waits alone: the picker must have gone before the form is sent.
  await sheet(page, 'Рассмотрение задачи');
  // The second click of the pair must not complete the task again, hence the count of exactly one
  // call.
  await page.getByRole('button', { name: 'Отправить' }).dblclick();

  await expect(text(page, 'Переназначена на «Быкова Вера Ивановна»')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Обработать задачу' })).toHaveCount(0);
  const sent = await backEnd.callsTo('/complete');
  expect(sent).toHaveLength(1);

  await press(page, 'Назад');
  await expect(tab(page, 'Задачи')).toContainText('22');
  await expect(row(page, 4101).getByText('В', { exact: true }), 'Вера’s avatar').toBeVisible();
});

/** Asks an outside host for all that a page can ask for; some of it only when something is typed. */
const SPYING = `<p>Обычный текст.</p>
<style>@import url(https://spy.example/sheet);
@font-face { font-family: Spy; src: url(https://spy.example/face) }
* { font-family: Spy !important; background: url(https://spy.example/background) }
input { display: block !important }</style>
<link rel="stylesheet" href="https://spy.example/link"><link rel="prefetch" href="https://spy.example/next">
<link rel="preconnect" href="https://spy.example">
<img src="https://spy.example/picture" srcset="https://spy.example/large 2x" alt="снимок">
<svg><image href="https://spy.example/drawing"/></svg><video src="https://spy.example/film"></video>
<iframe src="https://spy.example/frame"></iframe><object data="https://spy.example/object"></object>
<input value="Пароль"><textarea></textarea><select></select><button>Войти</button>
<p contenteditable>Впиши</p><p style="-webkit-user-modify: read-write">Ответ</p>
<div style="height: 30000000px"></div>`;

test('a comment asks no host for anything, takes no input, and leaves the history within reach', async ({
  page,
  provokedErrors,
}) => {
  provokedErrors.push(/Content Security Policy/);
  // Records each request for the outside host and then aborts it, so the list holds what the
  // comment tried to load and nothing leaves the browser.
  const asked: string[] = [];
  await page.context().route(/spy\.example/, (route) => {
    asked.push(route.request().url());
    return route.abort();
  });
  // Lets the real answer through and swaps only the comment of the second history entry, so the
  // rest of the task stays as the back end gave it.
  await page.route('**/task/4101/userTask?*', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.content[1].formData.comment = SPYING;
    await route.fulfill({ response, json });
  });
  await openTask(page, 4101);

  const place = page.locator('iframe[title="Комментарий"]');
  const shown = place.contentFrame();
  // Both paragraphs ask to be editable, one by attribute and one by style. `toHaveText` with a
  // string compares the whole text, so a single typed letter would fail.
  for (const words of ['Впиши', 'Ответ']) {
    await shown.getByText(words).click();
    await page.keyboard.type('zima');
    await expect(shown.getByText(words)).toHaveText(words);
  }
  await expect(shown.locator('input, textarea, select, button, iframe, object, link')).toHaveCount(
    0,
  );
  // The comment holds a block 30,000,000 pixels high, yet the frame must stop at 10,000, or the
  // entries below it could hardly be reached. The height is polled because it may settle only
  // after the frame has loaded.
  await expect.poll(async () => (await place.boundingBox())?.height).toBe(10_000);
  // Checked last, after the clicks and the typing, because some requests are only made on input.
  expect(asked).toEqual([]);
});

test('of two tasks opened in quick succession the later one is shown and worked on', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/inline script violates/);
  await signInAsDealer(page, MODERATOR);
  await tab(page, 'Задачи').click();
  // Takes hold of the element while the list is still in front. The click through `evaluate` then
  // goes straight to it, without Playwright's waiting for an element that is visible, at rest and
  // uncovered.
  const second = await row(page, 4102).elementHandle();
  await row(page, 4101).click();
  await expect(text(page, 'Касса теряет связь')).toBeVisible();
  // While the screen slides in, the list still takes a press.
  await second?.evaluate((element) => (element as HTMLElement).click());

  await expect(heading(page, 'Задача № 4102')).toBeVisible();
  await expect(text(page, 'Не формируется отчёт')).toBeVisible();
  await press(page, 'Обработать задачу');
  await comment(page).fill('Беру');
  await decide(page, 'Принять');
  await press(page, 'Отправить');
  await expect(text(page, 'Принята в работу')).toBeVisible();
  // The title alone could mislead: the path proves that the step went to 4102 and not to the task
  // opened first.
  const [completed] = await backEnd.callsTo('/complete');
  expect(completed?.path).toContain('/4102/');
});

test('a step whose answer was lost is not offered again, nor is one after a failed reload', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500/, /ERR_FAILED/);
  await openTask(page, 4102, MODERATOR);
  await press(page, 'Обработать задачу');
  await comment(page).fill('Беру');
  await decide(page, 'Принять');

  // First a plain failure: the form must stay open with its comment, ready to be sent again.
  await backEnd.misbehave({ path: '*/complete', times: 1, answer: { status: 500, json: {} } });
  await press(page, 'Отправить');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await expect(comment(page)).toHaveValue('Беру');

  // Here the request does reach the back end and only its answer is thrown away. The page sees a
  // network error although the step is done, so it has to find out the new state instead of
  // offering the step again.
  await page.route('**/complete', (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await press(page, 'Отправить');
  await expect(text(page, 'Принята в работу')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await press(page, 'Обработать задачу');
  await decide(page, 'Переназначить');
  await press(page, /^Исполнитель/);
  await page.getByRole('radio', { name: 'Вторая линия поддержки' }).click();
  // The path has no wildcard, so `/complete` still works and only the reload of the task fails.
  // The old state is then out of date, and the button to process it must not come back.
  await backEnd.misbehave({ path: '/gw/secured/task/4102', answer: { status: 500, json: {} } });
  await press(page, 'Отправить');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Обработать задачу' })).toHaveCount(0);

  // The list has a request of its own that is not failing, so it can show the new state.
  await pressBack(page);
  await expect(row(page, 4102)).toContainText('Ожидает исполнения');
});

test('a completion that hangs ends after a minute; the access code loses neither input nor outcome', async ({
  page,
  backEnd,
}) => {
  const stayAway = async () => {
    await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
    // Starts from the page's own time, which drifts from that of the test once the clock has been
    // moved. Eleven minutes in the background are enough for the code to be asked for.
    await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 11 * 60_000);
    await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
    await expect(heading(page, 'Введите код доступа')).toBeVisible();
  };
  await page.clock.install();
  await openTask(page, 4102, MODERATOR);
  await press(page, 'Обработать задачу');
  await decide(page, 'Принять');
  await comment(page).fill('Беру');

  await backEnd.misbehave({ path: '*/complete', times: 1, answer: 'none' });
  // Set up before the press and awaited before the clock jumps: if the minute passed before the
  // request was out, it would not count towards its time limit.
  const hanging = page.waitForRequest('**/complete');
  await press(page, 'Отправить');
  await hanging;
  await page.clock.fastForward('01:00');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await comment(page).press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // The form was closed with Escape and is not filled in again. Comment and decision must outlive
  // both that and the access code, as the next press on «Отправить» relies on them.
  await press(page, 'Обработать задачу');
  await stayAway();
  await enterCode(page);
  await expect(comment(page)).toHaveValue('Беру');

  const late = page.waitForRequest('**/complete');
  // The empty function only gives the variable a value to start with. A promise runs its executor
  // at once, so `release` is the real one before the route can need it.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Holds the request back until `release()`, which is called while the code screen is up. The
  // outcome thus arrives behind that screen and must be shown once the code is entered.
  await page.route('**/complete', (route) => released.then(() => route.continue()));
  await press(page, 'Отправить');
  await late;
  await stayAway();
  release();
  await enterCode(page);
  await expect(text(page, 'Принята в работу')).toBeVisible();
  const sent = await backEnd.callsTo('/complete');
  expect(sent.length, 'one for each press').toBe(2);
});

test('a page of users that fails is asked for again only by another scroll', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500/);
  await openTask(page, 4102, MODERATOR);
  await press(page, 'Обработать задачу');
  await decide(page, 'Переназначить');
  await press(page, /^Исполнитель/);
  const picker = await sheet(page, 'Исполнитель');
  // Puts the pointer over the list, as the wheel would otherwise scroll whatever lies beneath it.
  await picker.getByRole('radio').first().hover();

  // Keeps failing, so that any repeated request would be recorded too.
  await backEnd.misbehave({ path: '*/profile/task', answer: { status: 500, json: {} } });
  const failed = page.waitForResponse(/profile\/task.*page=1/);
  await page.mouse.wheel(0, 3000);
  await failed;
  // Gives the page time to ask again by itself. Two calls are right: the first page of users, and
  // `page=1`, which failed.
  await pageTime(page, 1500);
  const asked = await backEnd.callsTo('/profile/task');
  expect(asked.length).toBe(2);

  await backEnd.behave();
  // The list already stands at its end, where a further turn downwards moves nothing. Going up a
  // little first makes the next turn a real scroll.
  await expect(async () => {
    await page.mouse.wheel(0, -300);
    await pageTime(page, 200);
    await page.mouse.wheel(0, 3000);
    await expect(picker.getByRole('radio', { name: /Титова/ })).toBeVisible({ timeout: 500 });
  }).toPass();
});

test('a partner’s registration can only be taken by oneself', async ({ page }) => {
  await openTask(page, 4103, CENTRAL_FUNCTION);
  await press(page, 'Обработать задачу');
  await decide(page, 'Принять');
  await press(page, /^Исполнитель/);
  const offered = (await sheet(page, 'Исполнитель')).getByRole('radio');
  // An array is compared with the full set of matches, so one pattern also means that nobody else
  // is offered.
  await expect(offered).toHaveText([/Соколов Андрей Викторович/]);
  await offered.click();
  await press(page, 'Отправить');
  await expect(text(page, 'Принята в работу')).toBeVisible();

  await press(page, 'Информация о задаче');
  // Labels and values follow each other without spaces in the text content, as in «Статус» and «В
  // работе».
  await expect(await sheet(page, 'Информация о задаче')).toContainText(
    /СтатусВ работе.*СоздалКарпов Денис ЛьвовичИсполнительСоколов Андрей Викторович/,
  );
});

test('a list that did not load never passes for one without tasks', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 500/, /ERR_INTERNET_DISCONNECTED/);
  const failure = text(page, 'Не удалось загрузить задачи');
  const search = page.getByLabel('Поиск по номеру');
  await signInAsDealer(page);
  // The path has no wildcard, so only the list fails, and only once, leaving the retry to succeed.
  await backEnd.misbehave({
    path: '/gw/secured/task/',
    times: 1,
    answer: { status: 500, json: {} },
  });
  await tab(page, 'Задачи').click();
  await expect(failure).toBeVisible();
  await expect(text(page, 'Нет задач')).toHaveCount(0);
  await press(page, 'Повторить');
  await expect(row(page, 4101)).toBeVisible();

  await page.context().setOffline(true);
  await search.fill('9999');
  await expect(failure).toBeVisible();
  // Nothing is pressed after this: with the connection back, the search must run again by itself.
  // Its empty result has a wording of its own, apart from the failure.
  await page.context().setOffline(false);
  await expect(text(page, 'По запросу ничего не найдено')).toBeVisible();
});

test('the list is searched, filtered and paged', async ({ page, backEnd }) => {
  await signInAsDealer(page);
  await tab(page, 'Задачи').click();
  await page.getByLabel('Поиск по номеру').fill('4114');
  await row(page, 4114).click();
  await expect(text(page, 'Проблемы с камерой: Нет изображения, Пропуски в записи')).toBeVisible();
  await press(page, 'Назад');
  await press(page, 'Очистить');

  await press(page, 'Фильтр');
  await press(page, /^Тип задачи/);
  await page.getByRole('checkbox', { name: 'Калибровка' }).click();
  // Ticking one type takes the other off the list of choices.
  await expect(page.getByRole('checkbox', { name: 'Регистрация партнёра' })).toHaveCount(0);
  await page.keyboard.press('Escape');
  await press(page, 'Сбросить фильтр');
  await press(page, /^Тип задачи/);
  await expect(page.getByRole('checkbox', { name: 'Калибровка' })).not.toBeChecked();
  await page.keyboard.press('Escape');

  await press(page, /^Заинтересованное лицо/);
  const users = await sheet(page, 'Заинтересованное лицо');
  await users.getByRole('checkbox', { name: 'Агеев Глеб Олегович' }).click();
  // Looked up inside the sheet, because the filter has a button «Применить» too. The first only
  // takes over the person; the second applies the filter to the list.
  await users.getByRole('button', { name: 'Применить' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await press(page, 'Применить');
  await expect(page.getByRole('button', { name: /№ \d+/ })).toHaveText([/№ 4102/]);

  // A reset that is not applied leaves the list filtered, and it says so.
  await press(page, 'Фильтр, включен');
  await press(page, 'Сбросить фильтр');
  await press(page, 'Назад');
  await press(page, 'Фильтр, включен');
  await page.getByRole('switch').click();
  await press(page, 'Применить');
  await expect(row(page, 4101)).toBeVisible();
  await expect(row(page, 4102)).toHaveCount(0);
  await scrollTo(page, row(page, 4126));

  // Search, filter and paging have built the rows several times by now, and still this user may be
  // asked for only once.
  const lookUps = await backEnd.callsTo('/user/700101');
  expect(lookUps, 'rows keep what they have looked up').toHaveLength(1);
});
