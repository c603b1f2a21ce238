/*
 * Walks through whole sales of new numbers, from signing in to the cards in the order, the
 * signature, registration and top-up, and compares what the screens promise with the bodies that
 * reached the back end. The helpers before the tests hold the steps that recur. Tests bring on
 * registration and payment with passTime, so the presses that follow depend on those calls. The
 * screen shows roubles while the binding's amount is in hundredths: 200 ₽ goes out as 20 000.
 */
import type { Locator, Page } from '@playwright/test';
import { ILL_FATED } from '../local-backend/seller/freeNumbers';
import { COURSE } from '../local-backend/seller/soldNumbers';
import { expect, test } from './app';
import { drawSignature, signContract, walkToSignature } from './clientSteps';
import { doubleTap } from './clock';
import { addCard, beginSale, NEW_NUMBER_CARD, order, STOCK_CARD, scan, sentTo } from './sale';
import { heading, press, text } from './screen';
import { enterCode, signIn, signInAtIdentityServer } from './signIn';

const TAKES_PAYMENTS = '9580000021';
const EMPLOYEE = '9580000022';
const SINGLE_SIGN_ON = '9580000009';
const GOLD_NUMBER = '79583207777';
const SOLD = 'Данные абонента внесены и отправлены на проверку';

/**
 * Places count from 1 and are not tied to a card: when one is removed, those behind it move up.
 */
const card = (page: Page, place: number) => page.getByRole('group', { name: `SIM-карта ${place}` });

const edit = (page: Page, place: number, name: RegExp) =>
  card(page, place).getByRole('button', { name }).click();

/**
 * Takes eleven digits with the leading 7: 79583207777 is searched for whole, then pressed by a
 * name that ends in 320-77-77. It returns once the order is on the screen again, so the caller can
 * go on at once.
 */
async function chooseNumber(page: Page, place: number, msisdn: string) {
  await edit(page, place, /^Изменить номер/);
  await page.getByLabel('Поиск номера').fill(msisdn);
  await press(page, new RegExp(`${msisdn.slice(4, 7)}-${msisdn.slice(7, 9)}-${msisdn.slice(9)}$`));
  await expect(order(page)).toBeVisible();
}

/**
 * Does not return before the first card shows its content, so callers find an order that is
 * filled.
 */
async function beginESimSale(page: Page) {
  await press(page, /Продать\s+eSIM/);
  await press(page, /^Да$/);
  await expect(card(page, 1)).toContainText('Свой круг');
}

/**
 * Tests that look at the screen before the signature, or interrupt on the way to it, take these
 * steps one by one instead.
 */
async function submitAndSign(page: Page) {
  await press(page, 'Оформить');
  await walkToSignature(page);
  await signContract(page);
}

/** The picture is there, and a browser could draw it. */
const expectCode = (page: Page, name: string) =>
  expect
    .poll(() =>
      page
        .getByRole('img', { name })
        .last()
        .evaluate((picture: HTMLImageElement) => picture.naturalWidth),
    )
    .toBeGreaterThan(300);

// The sum is followed from the order to the request: 700 + 1500 + 50 - 300 = 1950 roubles, sent as
// 195 000. The list of bindings must have exactly one entry, so the stock card may not add
// another.
test('a stock card and a gold number with services and a plan: the signed sum is the sum sent', async ({
  page,
  backEnd,
}) => {
  await signIn(page);
  await beginSale(page, STOCK_CARD);
  await addCard(page, NEW_NUMBER_CARD);

  await edit(page, 2, /^Изменить тариф/);
  // A tariff that turns out to be unavailable comes first: the card has to say so and still let
  // another be chosen.
  await press(page, 'Выбрать: На связи');
  await expect(card(page, 2)).toContainText('Тариф недоступен');
  await edit(page, 2, /^Изменить тариф/);
  await press(page, 'Выбрать: Больше интернета');

  // This number can be picked and fails only when the order is submitted. The order must stay open
  // for a different one.
  await chooseNumber(page, 2, ILL_FATED.refused);
  await press(page, 'Оформить');
  await expect(text(page, 'Номер недоступен, выбери другой')).toBeInViewport();
  await chooseNumber(page, 2, GOLD_NUMBER);
  // The refused number must not be on offer again. Going back without a choice keeps the gold
  // number.
  await edit(page, 2, /^Изменить номер/);
  await page.getByLabel('Поиск номера').fill(ILL_FATED.refused);
  await expect(text(page, 'Ничего не нашли')).toBeVisible();
  await press(page, 'Назад');
  // A later search takes the gold numbers out of the catalogue.
  await edit(page, 2, /^Изменить номер/);
  await page.getByLabel('Поиск номера').fill('555');
  // The tab shows that the search has been answered before the test goes back. The gold number
  // must outlive it, which the sum and the binding check later.
  await expect(page.getByRole('tab', { name: '1 000 ₽' })).toBeVisible();
  await press(page, 'Назад');

  await edit(page, 2, /^Дополнительные услуги/);
  await page.getByLabel('Поиск по услугам').fill('вирус');
  await page
    .getByRole('checkbox', { name: /Антивирус/ })
    .last()
    .click();
  await press(page, 'Подключить');
  await expect(card(page, 2)).toContainText('1 услуга на 99 ₽/месяц');
  // Neither the plan nor the 99 for the antivirus raises the sum to pay now: both travel in the
  // list of services, the plan at a cost of 0.
  await edit(page, 2, /^Рассрочка 10 дней/);
  await expect(text(page, '284 ₽')).toBeVisible();
  await press(page, 'Выбрать');

  await press(page, 'Оформить');
  await walkToSignature(page);
  // 300 on the stock card; 700 for the tariff, 1500 for the number and 50 for its connection.
  await expect(text(page, /2 SIM на общую сумму 2550\s₽/)).toBeVisible();
  await signContract(page);
  // Polled, as the request may go out some time after the signature is handed in.
  await expect
    .poll(() => sentTo(backEnd, '/binding'))
    .toMatchObject([
      {
        subscriberInfo: { icc: NEW_NUMBER_CARD, msisdn: GOLD_NUMBER },
        // Less the 300 that are on this card.
        amount: 195_000,
        isTopUpPhoneBalance: false,
        msisdnPrice: 1500,
        msisdnCategory: 3,
        services: [
          { id: 2102, cost: 99 },
          { name: 'INSTALLATION_10_DAYS', cost: 0 },
        ],
      },
    ]);
  await backEnd.passTime(COURSE.registered);
  // Two, because the stock card gets registered as well, though no binding was sent for it.
  await expect(text(page, 'SIM-карта зарегистрирована')).toHaveCount(2);
  await press(page, 'Далее');
  await expect(text(page, SOLD)).toBeVisible();
  await press(page, 'Завершить');

  // The next client gets nothing of that search, and no paid number unasked.
  await beginESimSale(page);
  await expect(card(page, 1)).toContainText(/\+7\s958\s30[01]-.*500 ₽/);
  await expect(card(page, 2)).toHaveCount(0);

  // A search that found only the chosen number is no reason to refuse a second eSIM.
  await chooseNumber(page, 1, ILL_FATED.neverPaid);
  await press(page, /Добавить SIM/);
  await press(page, 'Получить eSIM из хранилища');
  await expect(card(page, 2)).toContainText(/\+7\s958\s30/);
});

// Two codes are shown one after the other, one for paying and one for installing, and each belongs
// to a different card of the same order.
test('of an eSIM and a card the client tops up one by QR code, and installs the eSIM from another', async ({
  page,
  backEnd,
}) => {
  await signIn(page, TAKES_PAYMENTS);
  await beginSale(page);
  await press(page, /Добавить SIM/);
  await press(page, 'Получить eSIM из хранилища');
  await expect(card(page, 2)).toContainText('eSIM');
  // Leaves the eSIM in first place, so that the card added next comes second and has the last
  // checkbox on the top-up screen.
  await edit(page, 1, /^Удалить/);
  await addCard(page, NEW_NUMBER_CARD);
  await submitAndSign(page);

  await expect(heading(page, 'Выбери SIM для пополнения')).toBeVisible();
  await page.getByRole('checkbox').last().click();
  await press(page, 'Далее');
  // A binding says whether its number is topped up, so the choice has to be made before the two go
  // out.
  await expect.poll(() => sentTo(backEnd, '/binding')).toHaveLength(2);
  // The two may arrive in either order, hence arrayContaining. The length checked above rules out
  // a third.
  expect(await sentTo(backEnd, '/binding')).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ simTypeId: 2, isTopUpPhoneBalance: false }),
      expect.objectContaining({ ICC: NEW_NUMBER_CARD, isTopUpPhoneBalance: true, amount: 20_000 }),
    ]),
  );

  await backEnd.passTime(COURSE.registered);
  await press(page, 'Пополнить');
  await expectCode(page, 'QR-код для оплаты');
  await expect(text(page, '200 ₽')).toBeVisible();
  // Passed only after the code is on the screen, so that the payment comes while the app is
  // showing it.
  await backEnd.passTime(COURSE.paid);
  await press(page, 'Пополнена');
  await expect(text(page, 'SIM-карта зарегистрирована, баланс пополнен')).toBeVisible();

  await press(page, 'Получить eSIM');
  await expectCode(page, 'QR-код eSIM');
  await press(page, 'Установлена');
  await expect(text(page, 'SIM-карта установлена')).toBeVisible();
  await press(page, 'Далее');
  await press(page, /^Да$/);
  await expect(text(page, SOLD)).toBeVisible();
});

// Three things interrupt this sale: double taps, whose second tap lands on whatever came up in
// that place, the access code while answers are under way, and an outlet changed after a catalogue
// was loaded. The requests are counted at the end to show that none was repeated.
test('after a change to the operator’s own outlet only services are topped up, whatever interrupts', async ({
  page,
  backEnd,
}) => {
  const withService = '89701580000000000070';
  const button = (name: string) => page.getByRole('button', { name }).filter({ visible: true });
  const tapTwice = async (target: Locator) => {
    // Hovering scrolls the target into view and waits until it holds still, so the box measured
    // next is where the taps will land.
    await target.hover();
    const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
    await doubleTap(page, { x: x + width / 2, y: y + height / 2 }, 150);
  };
  /** The answers to these calls come while the access code is asked for. */
  const answerUnderAccessCode = async (ending: string, send: () => Promise<void>) => {
    const held: (() => Promise<void>)[] = [];
    await page.route(`**${ending}`, (route) => held.push(() => route.continue()));
    await send();
    // One call for each of the two cards in the order. Both must be on hold before the app is
    // locked.
    await expect.poll(() => held.length).toBe(2);
    await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
    // The jump has to lie between the two moves, so that the eleven minutes pass while the app is
    // in the background. It changes the date without firing timers.
    await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 11 * 60_000);
    await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
    await expect(heading(page, 'Введи код доступа')).toBeVisible();
    await Promise.all(held.map((release) => release()));
    await enterCode(page);
  };
  // Comes before the app loads, so that it reads its time from the clock that is moved later.
  await page.clock.install();
  await signIn(page, TAKES_PAYMENTS);
  // Begun and left again, so that the first outlet's catalogue is already loaded when the outlet
  // changes.
  await beginESimSale(page);
  await press(page, 'Назад');
  await press(page, 'Профиль');
  await press(page, /^Торговая точка/);
  await page.getByLabel('Код торговой точки').fill('2077');
  await press(page, 'Изменить торговую точку');
  await press(page, 'Подтвердить изменения');
  await press(page, 'Готово');
  await press(page, 'Назад');

  await beginSale(page, withService);
  await addCard(page, STOCK_CARD);
  await addCard(page, NEW_NUMBER_CARD);
  // The first tap removes the stock card and the next card moves up into its place, where the
  // second tap lands. That card must stay.
  await tapTwice(card(page, 2).getByRole('button', { name: 'Удалить' }));
  await expect(card(page, 2)).toContainText(NEW_NUMBER_CARD);
  await edit(page, 1, /^Дополнительные услуги/);
  await page.getByLabel('Поиск по услугам').fill('вирус');
  await page.getByRole('checkbox').last().click();
  // "Оформить" lies beneath.
  await tapTwice(button('Подключить'));
  await expect(card(page, 1)).toContainText('1 услуга на 99 ₽/месяц');
  // An empty list shows that the second tap did not get through to the button beneath.
  expect(await sentTo(backEnd, '/Sell')).toEqual([]);

  await answerUnderAccessCode('/Sell', () => press(page, 'Оформить'));
  await walkToSignature(page);
  await drawSignature(page);
  // "Далее" of the top-up comes up beneath.
  await tapTwice(button('Готово'));
  // A click fails when several elements match, so this also checks that just one card is offered
  // for a top-up.
  await page.getByRole('checkbox').click();
  await answerUnderAccessCode('/binding', () => tapTwice(button('Далее')));

  await backEnd.passTime(COURSE.registered);
  await press(page, 'Пополнить');
  await expect(text(page, '99 ₽')).toBeVisible();
  // The time of the payment has not been passed, so the app finds none yet and must keep waiting.
  await tapTwice(button('Пополнена'));
  await expect(text(page, 'Ожидается платеж...')).toBeVisible();
  // Exactly two sales, one for each card that was kept: neither the double taps nor the access
  // code repeated one.
  expect(await sentTo(backEnd, '/Sell')).toMatchObject([{ branchId: '502' }, { branchId: '502' }]);
  const bindings = await sentTo(backEnd, '/binding');
  expect(bindings).toHaveLength(2);
  // Just the 99 for the service is topped up, as 9900. The plain card gets 0 here, while the test
  // before tops up the same card with 20 000.
  expect(bindings).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ ICC: withService, isTopUpPhoneBalance: true, amount: 9900 }),
      expect.objectContaining({ ICC: NEW_NUMBER_CARD, isTopUpPhoneBalance: false, amount: 0 }),
    ]),
  );
  const pages = await backEnd.callsTo('/ShopTariffs');
  expect(pages, 'each outlet has its own catalogue').toHaveLength(2);
});

test('an employee sells one eSIM, which keeps its top-up through a loss of connection', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  // The lookahead leaves out messages that go on to mention SmthWentWrong, so those are not among
  // the expected ones.
  provokedErrors.push(/ERR_INTERNET_DISCONNECTED(?!.*SmthWentWrong)/);
  await signIn(page, EMPLOYEE);
  await beginESimSale(page);
  await expect(page.getByRole('button', { name: /Добавить SIM/ })).toHaveCount(0);
  await chooseNumber(page, 1, ILL_FATED.neverPaid);
  await press(page, 'Оформить');
  await walkToSignature(page);

  // Cut off after the walk to the signature and before signing, so that it is the step after the
  // signature that fails.
  await page.context().setOffline(true);
  await signContract(page);
  await expect(text(page, 'Оформление договора приостановлено')).toBeVisible();
  await expect(page.getByTestId(/LossInternetScreen.*Image/).locator('img')).toHaveJSProperty(
    'complete',
    true,
  );
  await page.context().setOffline(false);
  await press(page, 'Обновить');
  // The top-up has to survive the failed attempt: 500 roubles, sent as 50 000.
  await expect
    .poll(() => sentTo(backEnd, '/binding'))
    .toMatchObject([{ isTopUpPhoneBalance: true, amount: 50_000 }]);

  await backEnd.passTime(COURSE.registered);
  await press(page, 'Пополнить');
  await expect(text(page, '500 ₽')).toBeVisible();
  // The eSIM is handed over and the sale finished while the top-up is still unpaid.
  await press(page, 'Получить eSIM');
  await expectCode(page, 'QR-код eSIM');
  await press(page, 'Завершить');
  await press(page, /^Да$/);
  await expect(text(page, SOLD)).toBeVisible();
  // Looked at once more at the very end, so that a second binding sent by any later step would
  // show.
  expect(await sentTo(backEnd, '/binding')).toHaveLength(1);
});

// Follows two business cards: one is reserved at the second try, the other joins the order though
// its reservation failed and then leaves it by going back.
test('a business card is reserved under its head account, and taken back from there', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  const businessCard = '89701580000000000088';
  const secondCard = '89701580000000000203';
  provokedErrors.push(/status of (404|500) .*reserveddolvenikabonent/);
  await signInAtIdentityServer(page, SINGLE_SIGN_ON);

  await press(page, /Продать\s+SIM-карту/);
  await scan(page, businessCard);
  const account = page.getByLabel('Номер ГК ЛС');
  // One digit short. The number stays in the field, so that it can be corrected instead of typed
  // anew.
  await account.fill('7700123');
  await press(page, 'Далее');
  await expect(text(page, 'Введен некорректный номер ГК ЛС')).toBeVisible();
  await expect(account).toHaveValue('7700123');
  await account.fill('77001234');
  await press(page, 'Далее');
  await expect(card(page, 1)).toContainText('ООО «Северный ветер»');
  // The comparison covers the length of the list too, so two calls have gone out up to here.
  expect(await sentTo(backEnd, '/reserveddolvenikabonent')).toMatchObject([
    { iccId: businessCard },
    { iccId: businessCard, mainClientPersonalAccountNumber: '77001234' },
  ]);

  // A second one returns to the same screen, which starts anew and asks for that very card.
  await press(page, /Добавить SIM/);
  await press(page, 'Сканировать SIM-карту');
  await scan(page, secondCard);
  await expect(account).toHaveValue('');
  await account.fill('77001234');
  const failure = { status: 500, json: {} };
  // Fails just the next reservation; a later one would be answered as usual.
  await backEnd.misbehave({ path: '*/reserveddolvenikabonent', times: 1, answer: failure });
  await press(page, 'Далее');
  await expect(text(page, 'Не удалось закрепить SIM-карту за ГК ЛС')).toBeVisible();
  await expect(card(page, 2)).toContainText(secondCard);
  // Index 2 is the first call after the two compared above.
  expect((await sentTo(backEnd, '/reserveddolvenikabonent'))[2]).toMatchObject({
    iccId: secondCard,
  });

  // The card that goes is that business card, though another one came after it.
  await addCard(page, STOCK_CARD);
  await press(page, 'Назад');
  await expect(account).toBeVisible();
  // The first step back leads from the order to the account number, this one on to the scanner,
  // which takes the next card.
  await press(page, 'Назад');
  await scan(page, NEW_NUMBER_CARD);
  await expect(card(page, 1)).toContainText(businessCard);
  await expect(card(page, 2)).toContainText(STOCK_CARD);
  await expect(card(page, 3)).toContainText(NEW_NUMBER_CARD);
});
