/*
 * Orders a partner's home internet for a client, from the address check through tariff, contact
 * and visit to the confirmation. The tests start from an installed clock and a signed-in seller
 * with the address form open, which the helpers fill from region down to house. The first test
 * follows an order to its end, the second disturbs the address check and the third the sending;
 * the back end's record of calls shows what was really sent.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { chooseLevel, field, goOn, openMenu, option, queriesTo } from './homeInternet';
import { box, press, pressBack, tab, text } from './screen';
import { enterCode, signIn } from './signIn';

const CHOOSING = 'Выбери c клиентом подходящие услуги';

// The clock has to be in place before sign-in, or the jump in stayAwayTooLong would not reach the
// app's timers.
test.beforeEach(async ({ page }) => {
  await page.clock.install();
  await signIn(page);
  await openMenu(page, 'ШПД от Весмара');
});

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });
const loader = (page: Page) => sheet(page, 'Загрузка');

/**
 * The pattern is anchored, so that "д. 1" would not pick "д. 10". The switch is toggled, not set:
 * it has to be off when this is called.
 */
async function chooseHouse(page: Page, house: string) {
  await chooseLevel(page, 'Дом', house, new RegExp(`^${house}$`));
  await page.getByRole('switch', { name: 'Нет квартиры' }).click();
}

/**
 * Goes from the largest level to the smallest, as the house cannot be changed until the street is
 * filled.
 */
async function enterAddress(page: Page, house: string) {
  await chooseLevel(page, 'Регион', 'моск', /^Москва$/);
  await press(page, /^Населенный пункт/);
  await field(page, 'Город, поселок и т.д.').fill('зел');
  await press(page, 'г. Зеленоград');
  await chooseLevel(page, 'Улица', 'лен', 'ул. Ленина');
  await chooseHouse(page, house);
}

/**
 * Eleven minutes in the background are enough for the app to ask for the access code on return.
 */
async function stayAwayTooLong(page: Page) {
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  await page.clock.fastForward('11:00');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
}

test('an order goes through the six steps into the history, and its town is remembered', async ({
  page,
  backEnd,
}) => {
  await press(page, 'Почему нельзя изменить: Дом');
  await sheet(page, 'Заполни улицу').getByText('Закрыть').click();
  await enterAddress(page, 'д. 10');
  // Of the typed "д. 10" only " 10" is searched, with its space, and in a single query.
  expect(await queriesTo(backEnd, '/770201')).toEqual([{ searchString: ' 10' }]);
  // Undoes the click in chooseHouse, so that a flat is demanded again and the check without one
  // stops at the form.
  await page.getByRole('switch', { name: 'Нет квартиры' }).click();
  await press(page, 'Проверить');
  await expect(text(page, 'Введи адрес полностью')).toBeVisible();
  // The slash is dropped on the way: the confirmation shows "кв. 7а".
  await field(page, 'Квартира').fill('7/а');
  await goOn(page, 'Проверить', CHOOSING);

  for (const name of ['Интерактивное ТВ', 'Домашний телефон', 'Умный дом', 'Интернет']) {
    await box(page, name).click();
  }
  await expect(box(page, 'Интернет')).toBeChecked();
  await expect(text(page, 'Только телевидение')).toBeHidden();
  // What was chosen for one tariff is not ordered with the next.
  await press(page, 'Выбрать: Весь дом');
  await goOn(page, 'Назад', CHOOSING);
  await page.getByRole('button', { name: 'Выбрать: Интернет и ТВ' }).dblclick();
  await expect(text(page, /^700 ₽\/мес\.$/)).toBeVisible();
  await press(page, /Оптимальный/);
  await option(page, /Скоростной/).click();
  await page.getByRole('button', { name: 'Дополнительные опции' }).first().click();
  await box(page, 'Аренда роутера').click();
  await box(page, 'Постоянный IP-адрес').click();
  await pressBack(page);
  await expect(text(page, '1200.3 ₽/мес.')).toBeVisible();
  await press(page, 'Заказать');

  await expect(option(page, /Новый договор/)).toBeChecked();
  await option(page, /850012345678/).click();
  // Nine digits are one too few; with the name and email still empty, all three fields are marked
  // together.
  await field(page, 'Телефон').fill('926123456');
  await press(page, 'Продолжить');
  for (const name of ['Имя', 'Телефон', 'email']) {
    await expect(field(page, name)).toHaveAttribute('aria-invalid', 'true');
  }
  await field(page, 'Имя').fill('Ирина');
  await field(page, 'Телефон').fill('9261234567');
  await field(page, 'email').fill('irina@example.ru ');
  await field(page, 'Коментарий к заявке').fill('После обеда');
  await goOn(page, 'Продолжить', 'Визит мастера');
  await box(page, '15:00 - 18:00').click();
  await goOn(page, 'Продолжить', 'Проверь данные в заявке');
  await expect(text(page, 'г. Зеленоград, ул. Ленина, д. 10, кв. 7а')).toBeVisible();
  await expect(text(page, /, 15:00 - 18:00$/)).toBeVisible();

  await page.getByRole('button', { name: 'Отправить' }).dblclick();
  await expect(text(page, 'Заявка создана')).toBeVisible();
  await pressBack(page);
  await expect(tab(page, 'Главное')).toBeVisible();
  const options = ['12', '21', '13', '14'].map((optionId) => ({ optionId }));
  // One order despite the double click. Options have to agree in number and order, so one left
  // over from "Весь дом" would show.
  expect(await backEnd.callsTo('/vsm/order')).toMatchObject([
    { body: { note: 'После обеда', products: [{ account: '850012345678', options }] } },
  ]);
  await text(page, 'Вся история').click();
  await expect(text(page, /^Ирина, \+7\s926\s123-45-67$/)).toBeVisible();

  // A reload asks for the access code again; the town survives it, the street does not.
  await page.reload();
  await enterCode(page);
  await openMenu(page, 'ШПД от Весмара');
  await expect(text(page, 'г. Зеленоград')).toBeVisible();
  await expect(text(page, 'ул. Ленина')).toBeHidden();
});

test('a check is refused, repeated and cancelled, and the order is stopped', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/vsm\/tariffs/);
  await enterAddress(page, 'д. 21');
  await press(page, 'Проверить');
  const refusal = sheet(page, 'Подключение невозможно');
  await expect(refusal).toContainText('Москва, г. Зеленоград, ул. Ленина, д. 21');

  // Only the next check goes unanswered, so the later one for "д. 12" needs no call to behave.
  await backEnd.misbehave({ path: '/vsm/secured/vsm/tariffs', answer: 'none', times: 1 });
  await refusal.getByRole('button', { name: 'Проверить' }).click();
  // The first call was the refused check, the second is the one now hanging; polling waits for it
  // to arrive.
  await expect.poll(() => backEnd.callsTo('/vsm/tariffs')).toHaveLength(2);
  await expect(loader(page)).toBeVisible();
  await expect(refusal).toBeVisible();
  // The check can be cancelled even when the access code has come up beneath the loader.
  await stayAwayTooLong(page);
  await press(page, 'Отменить проверку');
  await expect(loader(page)).toBeHidden();
  await enterCode(page);
  await expect(refusal).toBeVisible();
  await pressBack(page);

  await chooseHouse(page, 'д. 12');
  await goOn(page, 'Проверить', CHOOSING);
  await press(page, 'Закрыть');
  await press(page, 'Продолжить обслуживание');
  await goOn(page, 'Назад', 'Проверка адреса');
  await expect(text(page, /^д\. 12$/)).toBeVisible();
  await pressBack(page);
  await press(page, 'Прервать');
  await expect(tab(page, 'Главное')).toBeVisible();
});

test('an order that is refused or cut off stays on its step, with all that was entered', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/vsm\/order/, /client\/accounts/);
  // Without the client's accounts the order still goes on; name and phone are enough.
  await backEnd.misbehave({ path: '*/client/accounts', answer: { status: 500, json: {} } });
  await enterAddress(page, 'д. 13');
  await press(page, 'Проверить');
  await press(page, 'Выбрать: Просто интернет');
  await goOn(page, 'Заказать', 'Обратный звонок клиенту');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await field(page, 'Имя').fill('Олег');
  await field(page, 'Телефон').fill('9261234567');
  await goOn(page, 'Продолжить', 'Визит мастера');
  await goOn(page, 'Продолжить', 'Проверь данные в заявке');

  await press(page, 'Отправить');
  await expect(text(page, 'По этому адресу уже есть заявка')).toBeVisible();
  // The same press now meets a broken connection instead of a refusal, and the loader has to go
  // away then too.
  await backEnd.misbehave({ path: '/vsm/secured/vsm/order', answer: 'cut' });
  await press(page, 'Отправить');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await expect(loader(page)).toBeHidden();
  await goOn(page, 'Назад', 'Визит мастера');
  await goOn(page, 'Назад', 'Обратный звонок клиенту');
  await expect(field(page, 'Имя')).toHaveValue('Олег');
});
