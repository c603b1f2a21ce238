/*
 * Walks through the orders of a web shop, from the list to cards, contract and completion, or to a
 * cancellation. `openOrders` prepares the phone and signs in, `openOrder` picks an order by the
 * last digits of its number, and the tests go on from there with `scanFor` or typed cards. What
 * the screens show is then held against what reached the back end, mostly through `sentTo`. The
 * last test holds calls back with `lockedDuring`, which needs an installed clock.
 */
import type { Page, Route } from '@playwright/test';
import { expect, test } from './app';
import { enterPassport, field, fillFields, signContract, walkToSignature } from './clientSteps';
import { scan, sentTo } from './sale';
import { heading, press, tab, text } from './screen';
import { enterCode, signIn } from './signIn';

const SHOP_SELLER = '9580000002';
const COURIER = '9580000003';
const ORDERS = '/eshoporders/api/v1/Orders';

/**
 * `card(1)` has the ICC 89701580000000000101 and the PUK 10000101. The place must be a single
 * digit, or both numbers grow too long.
 */
const card = (place: number) => ({ ICC: `8970158000000000010${place}`, PUK: `1000010${place}` });
const back = (page: Page) => press(page, 'Назад');
/**
 * Groups on screens that are hidden are left out, so `nth` counts from 0 within the screen in
 * front.
 */
const rows = (page: Page) => page.getByRole('group').filter({ visible: true });
/**
 * The page and its dialog can both have a button of the same name, as with 'Отменить заказ'; the
 * search therefore stays inside the dialog.
 */
const dialogButton = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });
const opened = (page: Page) => page.evaluate(() => dolvenikPhone?.otherApps?.opened.at(-1));

async function openOrders(page: Page, phoneNumber: string, camera = 'granted') {
  // Has to be registered before `signIn` opens the page, as it runs ahead of the page's own
  // scripts. It is carried over to the browser as text and sees no variables from here, so
  // `camera` is passed in as an argument.
  await page.addInitScript((answer) => {
    const permissions = { camera: { state: 'denied', answer } };
    // The camera starts as denied in either case; what varies is the answer to the app's request.
    // The spread keeps whatever else the phone already has.
    Object.assign(globalThis, { dolvenikPhone: { ...globalThis.dolvenikPhone, permissions } });
    // The addresses for other apps are noted, and lead nowhere.
    globalThis.open = () => null;
  }, camera);
  await signIn(page, phoneNumber);
  await press(page, /Выдать\s+заказ/);
}

async function openOrder(page: Page, ending: string) {
  // The space after the ending matters. Without it, '001' would also match within 600000010000010,
  // which has 001 in its middle.
  await press(page, new RegExp(`^№ \\d+${ending} `));
  await expect(heading(page, 'Информация о заказе')).toBeVisible();
}

async function scanFor(page: Page, row: number, icc: string) {
  await rows(page).nth(row).getByRole('button', { name: 'Сканировать SIM' }).click();
  await scan(page, icc);
}

/**
 * Starts at the signature and ends where the tabs are seen again. Callers read the bindings after
 * that.
 */
async function signAndComplete(page: Page) {
  await signContract(page);
  await press(page, 'Далее');
  await expect(heading(page, /^Данные абонента внесены/)).toBeVisible();
  await press(page, 'Завершить обслуживание');
  await expect(tab(page, 'Поддержка')).toBeVisible();
}

test('a seller hands out the cards of a larger order, each for its own item', async ({
  page,
  backEnd,
}) => {
  await openOrders(page, SHOP_SELLER);
  await openOrder(page, '010');
  await press(page, 'Выдать заказ');

  await scanFor(page, 1, card(1).ICC);
  // The same card for a second item: it must be refused, for it already belongs to row 1.
  await scanFor(page, 2, card(1).ICC);
  await expect(text(page, 'Эта SIM уже готова к выдаче клиенту.')).toBeVisible();
  await page.keyboard.press('Escape');
  await press(page, 'Ввести вручную');
  await fillFields(page, card(2));
  await press(page, 'Продолжить');
  await expect(rows(page).nth(2)).toContainText(card(2).ICC);
  // Rows 1 and 2 have cards, row 0 does not.
  await expect(text(page, /^Не все SIM из заказа/)).toBeVisible();

  await rows(page).nth(1).getByRole('button', { name: 'Информация о SIM' }).click();
  await press(page, 'Удалить SIM из продажи');
  await dialogButton(page, 'Удалить SIM').click();
  // Row 0 first gets card 3 and then card 4 by a repeated scan, so the later binding shows whether
  // the replacement or the replaced card is sent.
  await scanFor(page, 0, card(3).ICC);
  await rows(page).nth(0).getByRole('button', { name: 'Информация о SIM' }).click();
  await press(page, 'Сканировать повторно');
  await scan(page, card(4).ICC);
  // A list of patterns fixes the number of rows as well as their order: card 4, then card 2. The
  // middle item, whose card was removed, is no longer among them.
  await expect(rows(page)).toHaveText([new RegExp(card(4).ICC), new RegExp(card(2).ICC)]);

  await press(page, 'Продолжить');
  await walkToSignature(page);
  await expect(text(page, /2 SIM на общую сумму 750\s₽/)).toBeVisible();
  await signAndComplete(page);
  const bindings = await sentTo(backEnd, '/binding');
  expect(bindings).toHaveLength(2);
  // The number after the colon is the item's place in the order: card 4 was scanned in row 0 and
  // goes with `:1`, card 2 was typed for row 2 and goes with `:3`. The bindings may come in either
  // order, but `subscriberInfo` must match as a whole, with no further keys.
  for (const subscriberInfo of [
    { ICC: card(2).ICC, msisdn: 'Свой круг', eshopOrderId: '600000010000010:3' },
    { ICC: card(4).ICC, msisdn: '79584000012', eshopOrderId: '600000010000010:1' },
  ]) {
    expect(bindings).toContainEqual(expect.objectContaining({ subscriberInfo, branchId: 502 }));
  }

  await press(page, /Выдать\s+заказ/);
  await press(page, 'Все заказы');
  await expect(page.getByRole('button', { name: /^№ 600000010000010.*Выполнен/ })).toBeVisible();
});

test('the next order knows nothing of the last client, and its eSIM is left out', async ({
  page,
  backEnd,
}) => {
  await openOrders(page, SHOP_SELLER);
  await openOrder(page, '001');
  await press(page, 'Выдать заказ');
  await scan(page, card(1).ICC);
  await press(page, 'Сканировать повторно');
  await scan(page, card(2).ICC);
  // The end of card 2's number, 0000102, as the screen groups it. `\s` also accepts a space that
  // does not break.
  await expect(text(page, /000\s010\s2$/)).toBeVisible();
  await expect(text(page, /958\s400-00-01/)).toBeVisible();
  await press(page, 'Продолжить продажу');
  await enterPassport(page);
  // Leaves the sale with the passport already entered, one screen at a time back to the list. The
  // surname must then be empty in the next order.
  for (const title of [
    /^Введи данные документа/,
    /^Проверь данные/,
    /^Сканирование/,
    /о заказе$/,
    /^Интернет/,
  ]) {
    await back(page);
    await expect(heading(page, title)).toBeVisible();
  }

  await openOrder(page, '008');
  await press(page, 'Выдать заказ');
  // The first item is the eSIM, which cannot be handed out here; the sale goes on with row 1
  // alone.
  await expect(rows(page).nth(0).getByRole('button')).toBeDisabled();
  await scanFor(page, 1, card(2).ICC);
  await press(page, 'Продолжить');
  await expect(field(page, 'Фамилия')).toHaveValue('');
  await walkToSignature(page);
  await signAndComplete(page);
  // The last check is taken, as the order given up before may have sent one too. A count of 1
  // shows that the eSIM was not counted.
  expect((await sentTo(backEnd, '/saleAvailable/check')).at(-1)).toMatchObject({ simCardCount: 1 });
  // Matching against a list also fixes its length, so the sale that was given up must have sent no
  // binding.
  expect(await sentTo(backEnd, '/binding')).toMatchObject([{ simTypeId: 1, ICC: card(2).ICC }]);
});

test('an order that is handed out is completed also on the way to home internet', async ({
  page,
  backEnd,
}) => {
  await openOrders(page, SHOP_SELLER);
  await openOrder(page, '001');
  await press(page, 'Выдать заказ');
  await scan(page, card(1).ICC);
  await press(page, 'Продолжить продажу');
  await walkToSignature(page);
  await signContract(page);
  await press(page, 'Далее');
  // Opening an order also calls this address; a `PUT` is what completes it.
  const completions = async () =>
    (await backEnd.callsTo('/orders/600000010000001')).filter(({ method }) => method === 'PUT');
  // The contract is signed, yet the order is still open. Completion comes with leaving this
  // screen, here by way of the home-internet request instead of the usual button.
  expect(await completions()).toEqual([]);
  await press(page, 'Оставить заявку');
  await expect(field(page, 'Квартира')).toHaveValue('5');
  await expect.poll(completions).toHaveLength(1);
});

test('a courier finds an order, reaches the client and hands it out without a camera', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/availability/);
  await openOrders(page, COURIER, 'denied');
  // These digits are the tail of a number such as 600000010000001, yet the search finds nothing
  // for them. The full number further down does find its order.
  await field(page, 'Номер заказа').fill('10000001');
  await expect(heading(page, 'Ничего не нашли')).toBeVisible();
  await back(page);
  await press(page, /Выдать\s+заказ/);
  await field(page, 'Номер заказа').fill('600000010000011');
  await openOrder(page, '011');

  // Text wider than its box is cut off. The function runs inside the page, so it may use nothing
  // but its argument.
  const isCut = ({ scrollWidth, clientWidth }: HTMLElement) => scrollWidth > clientWidth;
  expect(await text(page, /^Рождественская-.* Александра$/).evaluate(isCut)).toBe(false);
  await press(page, /^Адрес доставки/);
  await press(page, 'Яндекс Карты');
  expect(await opened(page)).toContain(`?text=${encodeURIComponent('г. Москва, ул. Садовая')}`);
  await press(page, /^Контакты клиента/);
  await press(page, 'Отправить SMS для обратного звонка');
  // Polled, as the address may be noted a little after the press; until one is there, `opened` can
  // give `undefined`. The message goes to the client's number, names the order and ends with the
  // courier's own number, `COURIER` after +7.
  await expect
    .poll(async () => decodeURIComponent((await opened(page)) ?? ''))
    .toMatch(/^sms:\+79057778800.*№ 600000010000011\..* \+79580000003\.$/);
  await page.keyboard.press('Escape');
  await press(page, 'Получить помощь по заказу');
  await press(page, /^Поддержка в чате/);
  await tab(page, 'Заказы').click();

  await press(page, 'Выдать заказ');
  // The ICC is right and the PUK wrong. Without a camera the card is typed in.
  await fillFields(page, { ...card(1), PUK: '99999999' });
  // Only the back end's word refuses a card.
  await backEnd.misbehave({ path: '*availability*', answer: 'cut' });
  await press(page, 'Продолжить');
  await expect(text(page, 'Произошла ошибка при отправке запроса')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // With the connection mended, the same press brings the refusal. A broken connection had to show
  // an error and no dialog, since it says nothing about the card.
  await backEnd.behave();
  await press(page, 'Продолжить');
  await expect(heading(page, 'Эту SIM нельзя выдать клиенту')).toBeVisible();
  await page.keyboard.press('Escape');
  // Correcting the PUK is enough: the ICC typed before is still in its field.
  await field(page, 'PUK').fill(card(1).PUK);
  await press(page, 'Продолжить');
  await press(page, 'Продолжить продажу');
  await walkToSignature(page);
  await signAndComplete(page);
  expect(await sentTo(backEnd, '/binding')).toMatchObject([
    { subscriberInfo: { msisdn: '79584000013', eshopOrderId: '600000010000011' } },
  ]);
  await expect(page.getByTestId(/OrdersStatistic.*\.Completed/).first()).toContainText('2');
});

test('a failed list can be pulled, and an order is cancelled only when the back end agrees', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/eshoporders/);
  const failure = { status: 500, json: {} };
  // One failure only, so that pulling the list down can load it.
  await backEnd.misbehave({ path: ORDERS, times: 1, answer: failure });
  await openOrders(page, SHOP_SELLER);
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await expect(text(page, 'Нет обслуживания')).toBeHidden();
  await text(page, 'Не удалось загрузить заказы').hover();
  await page.mouse.down();
  // The pull goes in five steps, because a single jump of the mouse gives the list no movement to
  // follow.
  await page.mouse.move(150, 500, { steps: 5 });
  await page.mouse.up();
  await openOrder(page, '009');
  await expect(page.getByRole('button', { name: 'ESIM недоступна к выдачи' })).toBeDisabled();

  await press(page, 'Отменить заказ');
  // Confirmed without a reason. The dialog asks for one, and the comparison at the end proves that
  // nothing was sent, as it allows just the two later attempts.
  await dialogButton(page, 'Отменить заказ').click();
  await expect(text(page, 'Выбери причину')).toBeVisible();
  await press(page, 'Другая причина отказа клиента');
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await field(page, 'Комментарий').fill('Уехал');
  // The refusal comes with status 200, so the app has to read `resultType` and may not go by the
  // status alone.
  await backEnd.misbehave({
    path: '/eshoporders/api/v1/orders/600000010000009/canceled',
    times: 1,
    answer: { status: 200, json: { resultType: 'ERROR', resultInfo: 'Заказ занят' } },
  });
  await dialogButton(page, 'Отменить заказ').click();
  await expect(text(page, 'Заказ занят')).toBeVisible();
  await dialogButton(page, 'Отменить заказ').click();
  await press(page, 'Посмотреть отмененный заказ');
  await expect(text(page, 'Отменён')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Отменить заказ' })).toBeHidden();
  const sent = { id: '600000010000009', reasonId: '4', comment: 'Уехал' };
  // The refused attempt and the repeated one are equal: the reason and the comment outlive the
  // refusal and need not be entered again.
  expect(await sentTo(backEnd, '/canceled')).toEqual([sent, sent]);
  await back(page);
  await expect(tab(page, 'Поддержка')).toBeVisible();
});

/** Keeps the next such call on its way while the access code comes up, and then enters the code. */
async function lockedDuring(page: Page, address: RegExp, send: () => Promise<void>) {
  // The route is kept unanswered, and `caught` resolves once the call is on its way. It applies
  // once, so a second call of the same kind would go through to the back end and be seen there.
  const caught = new Promise<Route>((resolve) => page.route(address, resolve, { times: 1 }));
  await send();
  const call = await caught;
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  // Moves the time without firing timers, as on a phone asleep, so the waiting call does not time
  // out. It counts from the page's own clock, which earlier uses have already put ahead: three
  // uses add up to 33 minutes.
  await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 11 * 60_000);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await expect(page.getByTestId(/^LoginWithPin/).first()).toBeVisible();
  // Released only once the code screen is up, so the answer arrives while the app is locked. The
  // loading dialog must vanish before the code is entered, which shows that the answer was taken
  // in under the lock.
  await call.continue();
  await expect(page.getByRole('dialog', { name: 'Загрузка' })).toBeHidden();
  await enterCode(page);
}

test('answers that come under the access code are not lost, and nothing is sent twice', async ({
  page,
  backEnd,
}) => {
  await page.clock.install();
  await openOrders(page, SHOP_SELLER);
  await lockedDuring(page, /orders\/\d+002/, () => press(page, /^№ \d+002 /));
  await press(page, 'Выдать заказ');
  await lockedDuring(page, /availability/, () => scanFor(page, 1, card(1).ICC));
  await expect(rows(page).nth(1)).toContainText(card(1).ICC);
  await back(page);

  await press(page, 'Отменить заказ');
  await page.getByRole('radio', { name: 'Ошибка в заказе' }).click();
  // The second click falls while the first call is still held. One entry in the list at the end
  // means that neither it nor the unlocking sent the cancellation again.
  await lockedDuring(page, /canceled/, () => dialogButton(page, 'Отменить заказ').dblclick());
  await press(page, 'Вернуться на главный экран');
  await expect(tab(page, 'Поддержка')).toBeVisible();
  expect(await sentTo(backEnd, '/canceled')).toEqual([{ id: '600000010000002', reasonId: '1' }]);
});
