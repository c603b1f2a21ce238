/*
 * Drives the dealer's KPI dashboard: period, filters, reports, notification rules and the table's
 * scrolling. Small helpers open a sheet, act in it and wait until it has gone, so that steps can
 * follow one another without hitting a closing sheet. The figures expected on screen are products
 * of outlets, a plan of 420 and months, which tells whether period and filters were both applied.
 * What the page sends is read from the back end's list of requests.
 */
import type { Page } from '@playwright/test';
import { type BackEnd, expect, test } from './app';
import { CENTRAL_FUNCTION, signInAsDealer } from './dealer';
import { longDashboard } from './longDashboard';
import { button, heading, press, tab, text } from './screen';

const connections = (page: Page) => button(page, /^Подключения/);

/**
 * Gives the bodies in the order of the request list, so tests take the last one as the latest.
 */
const sent = async (backEnd: BackEnd, ending: string) =>
  (await backEnd.requests())
    .filter(({ method, path }) => method === 'POST' && path.endsWith(ending))
    .map(({ body }) => body);

async function openDashboard(page: Page, account?: string) {
  await signInAsDealer(page, account);
  await press(page, 'MB KPI');
  await expect(button(page, /^Фильтры/)).toBeVisible();
}

/** Works in the sheet that a field opens, until that has gone. */
async function inSheet(page: Page, field: RegExp, work: () => Promise<unknown>) {
  // The work has to close the sheet itself, by a button or by a choice; otherwise the count of
  // dialogs never reaches zero and the step fails.
  await press(page, field);
  await work();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/**
 * One key press moves the wheel by one: ArrowUp goes to the year before, ArrowDown takes the
 * minutes from 12:00 to 12:01.
 */
const turn = (page: Page, field: RegExp, wheel: string, key: string) =>
  inSheet(page, field, async () => {
    await page.getByRole('slider', { name: wheel }).press(key);
    await press(page, 'Выбрать');
  });

const tick = (page: Page, field: RegExp, name: string) =>
  inSheet(page, field, async () => {
    await page.getByRole('checkbox', { name }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Применить' }).click();
  });

/**
 * A radio closes its sheet at once, so there is no button to press. The exact name keeps a short
 * option from also matching a longer one that contains it.
 */
const choose = (page: Page, field: RegExp, name: string) =>
  inSheet(page, field, () => page.getByRole('radio', { name, exact: true }).click());

test('the figures follow period and filters, also when the dashboard is opened again', async ({
  page,
  backEnd,
}) => {
  await openDashboard(page, CENTRAL_FUNCTION);
  // Eight outlets with a plan of 420, for three months.
  await expect(connections(page)).toContainText('Подключения10 080');

  // The start follows an end that lies before it.
  await turn(page, /^Конец/, 'Год', 'ArrowUp');
  // Start and end now share one month: 8 outlets × 420 = 3 360.
  await expect(connections(page)).toContainText('Подключения3 360');

  await press(page, /^Фильтры/);
  // A region can't be chosen before its macroregion; the disabled field still opens a sheet that
  // says so.
  await expect(button(page, /^Регион/)).toBeDisabled();
  await inSheet(page, /недоступен фильтр «Регион»/, async () => {
    await expect(text(page, 'Уточните предыдущий параметр')).toBeVisible();
    await page.getByText('Закрыть').click();
  });
  await tick(page, /^Макрорегион/, 'Волга');
  await tick(page, /^Регион/, 'Самарская область');
  const volga = { type: 'multiSelect', key: 'macroRegion', values: [1] };
  // Exactly one request for regions, and it carries the macroregion just ticked.
  expect(await sent(backEnd, '/filter/region/data')).toEqual([[volga]]);
  await press(page, 'Применить');
  // Two outlets are left in the one month: 2 × 420 = 840.
  await expect(connections(page)).toContainText('Подключения840');

  await press(page, 'Назад');
  await press(page, 'MB KPI');
  await expect(button(page, 'Фильтры, 2 параметра')).toBeVisible();
  await expect(connections(page)).toContainText('Подключения840');

  await press(page, /^Фильтры/);
  await press(page, 'Сбросить фильтры');
  await press(page, 'Применить');
  // Back to 3 360 and not to 10 080: resetting the filters leaves the period alone.
  await expect(connections(page)).toContainText('Подключения3 360');

  await inSheet(page, /^Подключения/, async () => {
    await expect(button(page, 'Предыдущий показатель')).toBeDisabled();
    await press(page, 'Следующий показатель');
    await expect(page.getByRole('dialog', { name: 'Качественные' })).toContainText('План2 480');
    await page.getByText('Закрыть').click();
  });
  await tab(page, 'Конверсия').click();
  await expect(text(page, 'Посетители')).toBeVisible();

  // A double click must order one report only; the comparison below allows a single request.
  await button(page, 'Скачать отчет').dblclick();
  await expect(page.getByRole('dialog', { name: 'Формирование отчетов' })).toContainText('MB KPI');
  // Takes the period from the latest dashboard request, so the report must cover just what the
  // screen shows, whatever today's date is.
  const [[period]] = (await sent(backEnd, '/dashboard')).slice(-1) as [[Record<string, string>]];
  expect(await sent(backEnd, '/report/request/')).toEqual([
    { reportTypeId: 26, parameters: { fromDate: period.from, toDate: period.to } },
  ]);
});

test('figures that could not follow a new period say so until they have', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/500.*\/26\/dashboard/);
  await openDashboard(page);
  // Set after the dashboard has opened, so the first load succeeds and only the next one fails.
  await backEnd.misbehave({ path: '*/26/dashboard', times: 1, answer: { status: 500, json: {} } });
  await turn(page, /^Конец/, 'Год', 'ArrowUp');
  await expect(text(page, 'показаны прежние данные')).toBeVisible();
  // The figure for three months, 4 × 420 × 3, stays until the retry brings the one for a single
  // month, 1 680.
  await expect(connections(page)).toContainText('Подключения5 040');

  await press(page, 'Повторить');
  await expect(connections(page)).toContainText('Подключения1 680');
  await expect(text(page, 'показаны прежние данные')).toHaveCount(0);
});

test('rules outlive a failed load and a failed save, and stay saved', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/500.*\/26\/rules/);
  // The path fits loading as well as saving, and each call spoils one request, so it is called
  // right before the press that is meant to fail.
  const failOnce = () =>
    backEnd.misbehave({ path: '*/26/rules', times: 1, answer: { status: 500, json: {} } });
  const rule = (number: number) => page.getByRole('group', { name: `Правило ${number}` });
  const forecast = page.getByRole('textbox', { name: 'Прогноз выполнения, %' });

  await openDashboard(page);
  await turn(page, /^Конец/, 'Год', 'ArrowUp');
  await failOnce();
  await press(page, 'Настройка уведомлений');
  await expect(text(page, 'Не удалось загрузить правила')).toBeVisible();
  // While the rules are not loaded there must be no way to save over them.
  await expect(button(page, 'Сохранить')).toHaveCount(0);
  await press(page, 'Повторить');
  await expect(rule(1)).toContainText('Среда');

  await press(page, 'Добавить правило');
  await expect(heading(page, 'Правило 2')).toBeInViewport({ ratio: 1 });
  await choose(page, /^Частота отправки, Каждый день/, 'Каждую неделю');
  // The new rule is still incomplete: this press only marks the missing fields, whose names then
  // contain «ошибка». That nothing was sent is checked below.
  await press(page, 'Сохранить');
  await choose(page, /^Параметр отчета, ошибка/, 'Продажи eSIM');
  await choose(page, /^День недели, ошибка/, 'Пятница');
  await turn(page, /^Время МСК, 12:00/, 'Минуты', 'ArrowDown');
  // Zero must count as a filled-in value, not as an empty field; it is looked for again after the
  // reload.
  await forecast.last().fill('0');
  await press(page, 'Добавить адрес');
  await page.getByRole('textbox', { name: 'Дополнительный email' }).fill('boss@dealer.example');
  expect(await sent(backEnd, '/26/rules')).toEqual([]);

  await failOnce();
  await press(page, 'Сохранить');
  await expect(text(page, 'Что-то пошло не так')).toBeVisible();
  // Pressed again without retyping anything, so the form must have kept its values through the
  // failed save.
  await press(page, 'Сохранить');
  // Four outlets in the one month that was chosen.
  await expect(connections(page)).toContainText('Подключения1 680');

  await press(page, 'Настройка уведомлений');
  await expect(rule(2)).toContainText(/eSIM.*Пятница.*12:01/);
  await expect(forecast.last()).toHaveValue('0');
  // The popups have just edited the rule that goes.
  await choose(page, /^Условие, Больше или равно/, 'Меньше');
  await press(page, 'Удалить правило 2');
  await press(page, 'Сохранить');
  await expect(connections(page)).toBeVisible();
  // Earlier saves are in the list too, hence the last one. The rules array must have exactly one
  // entry, so the deleted rule may not be sent along.
  expect((await sent(backEnd, '/26/rules')).at(-1)).toMatchObject({
    additionalEmails: ['boss@dealer.example'],
    rules: [{ ruleId: 41, cronExp: '0 30 9 * * 3', value: 90, outlets: [104512] }],
    enabled: true,
  });
});

test('in a long table names and headings stay beside their values', async ({ page, backEnd }) => {
  await backEnd.misbehave(longDashboard);
  await openDashboard(page);
  const moreColumns = page.getByTestId('MonobrandKPITableMore');
  await expect(moreColumns).toHaveCSS('opacity', '1');
  // Scrolled far to the right, the table has no more columns to announce, and the hint must fade.
  await page.getByTestId('MonobrandKPITable').evaluate((table) => table.scroll({ left: 1000 }));
  await expect(moreColumns).toHaveCSS('opacity', '0');
  const last = button(page, /^Показатель 500/);
  // The wheel acts on what lies under the pointer, so the pointer must be over the table first.
  await page.mouse.move(300, 600);
  // One turn of the wheel may not reach the end, so it is repeated until the last row is in sight;
  // the short timeout keeps each attempt brief.
  await expect(async () => {
    await page.mouse.wheel(0, 30_000);
    await expect(last).toBeInViewport({ timeout: 500 });
  }).toPass();

  await expect(last.getByText('Показатель 500')).toBeInViewport({ ratio: 1 });
  // The gateway has sent this field first.
  await expect(last.getByText('99', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(text(page, 'Прогноз выполнения')).toBeInViewport({ ratio: 1 });
  // The table goes on to 500, so a count below 150 means that only rows near the visible part are
  // in the page.
  expect(await page.getByText(/^Показатель/).count()).toBeLessThan(150);
});

test.describe('in a desktop window', () => {
  test.use({ viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false });

  test('a mouse drags the table to its last column and opens no row by that', async ({ page }) => {
    await openDashboard(page);
    const lastColumn = text(page, 'Прогноз выполнения');
    await expect(lastColumn).not.toBeInViewport();
    await expect(page.getByTestId('MonobrandKPITableMore')).toHaveCSS('opacity', '1');
    // The drag starts on a figure and ends on the row's name to its left, which pulls the later
    // columns into view.
    await text(page, /^\d\s\d{3}$/)
      .nth(1)
      .hover();
    await page.mouse.down();
    await text(page, /^Подключения$/).hover();
    await page.mouse.up();
    await expect(lastColumn).toBeInViewport();

    // A sheet opened by the drag would lie in the way of this click.
    await text(page, /^Фильтры$/).click();
    await expect(heading(page, 'Фильтры')).toBeVisible();
  });
});
