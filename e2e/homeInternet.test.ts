/*
 * Takes orders for home internet through the whole wizard against the local back end, and judges
 * them both by what the screens show and by the saves the back end received. The steps run in a
 * fixed order: address, number, passport and tariff where they are needed, equipment, contacts,
 * summary, SMS code where it is asked for, and visit. Helpers walk the plain stretches, so the
 * tests spell out the detours: going back, lost answers, a taken slot, an expired token. Faults
 * are set up before the step that meets them, and their browser messages are announced in
 * `provokedErrors`.
 */
import type { Page, Route } from '@playwright/test';
import type { SavedOrder } from '../local-backend/homeInternet/orderShape';
import { type BackEnd, expect, test } from './app';
import {
  checkNumber,
  chooseEquipment,
  chooseLevel,
  enterAddress,
  field,
  goOn,
  openMenu,
  option,
  passAddress,
} from './homeInternet';
import { box, button, heading, press, pressBack, tab, text } from './screen';
import { chooseCode, enterCode, enterNumber, enterPassword, setSensor, signIn } from './signIn';

const NEW_ORDER = 'Домашний интернет от Kumra';
const WITHOUT_CODE = '9580000002';

/**
 * Drafts and final saves come together in the order they were received; filter by `IsDraft` to get
 * the final ones.
 */
const savesAt = async (backEnd: BackEnd) =>
  (await backEnd.callsTo('/PerformOrder')).map(({ body }) => body as SavedOrder);

/** The partner's key comes only when it is given; what is offered without it is the same. */
async function holdKey(page: Page) {
  // Requests for the key wait here unanswered until the returned function lets them go.
  const held: Route[] = [];
  await page.route('**/GetVsmKey?*', (route) => held.push(route));
  // The back end gets the key in the query although the page has none yet, so speeds and equipment
  // can be listed while the key is held.
  await page.route(/GetSpeedToTechnology|GetEquipmentType/, (route) => {
    const url = new URL(route.request().url());
    url.searchParams.set('VsmKey', 'vesmar-RU-MOW');
    return route.continue({ url: url.href });
  });
  // Releases what is held at that moment. Call it once, because a route that has been continued
  // cannot be continued again.
  return () => Promise.all(held.map((route) => route.continue()));
}

/**
 * Days are the options whose name starts with a number and a space; `place` counts from 0. An
 * interval such as "12:00 - 14:00" does not fit, as a colon follows its digits.
 */
const day = (page: Page, place: number) => option(page, /^\d+ /).nth(place);

test('a subscriber’s order goes from the address through code and visit into the journal', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  // The clock has to be installed before the app starts its timers, or the later jump of eleven
  // minutes would not move them.
  await page.clock.install();
  const giveKey = await holdKey(page);
  await signIn(page);
  await openMenu(page, NEW_ORDER);
  // The house cannot be chosen before the street, and its explanation names the level that is
  // missing.
  await press(page, 'Почему нельзя изменить: Дом');
  await expect(text(page, 'Заполни улицу')).toBeVisible();
  await pressBack(page);
  await enterAddress(page);
  await field(page, 'Комментарий').fill('Позвонить за час');
  await passAddress(page);

  await checkNumber(page, '9580001001');
  await expect(text(page, 'Паспортные данные будут заполнены автоматически')).toBeVisible();
  await goOn(page, 'Далее', 'Выбери состав оборудования');
  await chooseEquipment(page);
  await goOn(page, 'Далее', 'Добавь дополнительные контакты');
  await press(page, 'Новый контакт');
  await field(page, 'Владелец контакта').fill('Жена');
  await press(page, /^Тип контакта/);
  await option(page, 'Рабочий телефон').click();
  await field(page, 'Рабочий телефон').fill('9161234567');
  await press(page, 'Сохранить');
  await expect(text(page, 'Жена, +7 (916) 123-45-67')).toBeVisible();
  await goOn(page, 'Далее', 'Проверь данные заявки');
  await expect(text(page, /FTTx \| 100 Мбит\/с \| 300[.,]00 руб\./)).toBeVisible();
  await expect(text(page, 'Позвонить за час')).toBeVisible();
  // Up to here the order had to get along without the key; from now on it can be had.
  await giveKey();
  // The seller's token has expired by the time the code is asked for.
  provokedErrors.push(/status of 401/);
  await backEnd.passTime(3600);
  await goOn(page, 'Подтвердить', 'Проверь номер телефона клиента');

  await expect(text(page, 'Повторная отправка возможна через')).toBeVisible();
  // Going back asks first, and choosing to continue keeps the code step open.
  await pressBack(page);
  await press(page, 'Продолжить оформление');
  const code = (await backEnd.smsCode('9580001001')) ?? '';
  // The wrong code must never equal the real one: it is 000000, or 111111 when the real one
  // happens to be 000000.
  await field(page, 'Код из SMS').fill(code === '000000' ? '111111' : '000000');
  await expect(text(page, 'Неверный код')).toBeVisible();

  // A code that could not be checked is not called wrong.
  provokedErrors.push(/ERR_INTERNET_DISCONNECTED/);
  await page.context().setOffline(true);
  await field(page, 'Код из SMS').fill(code);
  const failure = text(page, 'Произошла ошибка при отправке запроса');
  // The failure shows twice, in the banner and above the code; the count drops to one below when
  // the banner goes.
  await expect(failure).toHaveCount(2);
  await expect(text(page, 'Неверный код')).toBeHidden();

  // It is checked once the connection is back. The answer finds the access code in front, and leaves
  // it there.
  let answer = () => {};
  // The promise runs its function at once, so `answer` already holds the real resolver when the
  // route below starts to wait for it.
  const isAnswerDue = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/verify', (route) => isAnswerDue.then(() => route.continue()));
  // The order matters: the app goes to the background, eleven minutes pass, and the connection
  // returns before the app is active again. The time is enough for the resend countdown to run
  // out.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  await page.clock.fastForward('11:00');
  await expect(text(page, 'Повторная отправка возможна через')).toBeHidden();
  // The banner has gone; what stands above the code stays.
  await expect(failure).toHaveCount(1);
  await page.context().setOffline(false);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await expect(heading(page, 'Проверь номер телефона клиента')).toBeHidden();
  answer();
  // Attached, not visible: the visit step has opened behind the access code, which is entered
  // next.
  await expect(page.getByText('Визит мастера')).toBeAttached();
  await enterCode(page);

  // Somebody else is quicker at noon; another day takes the chosen interval back.
  const reserve = page.getByRole('button', { name: 'Зарезервировать' });
  await day(page, 0).click();
  await box(page, '12:00 - 14:00').click();
  await reserve.click();
  await expect(text(page, 'Слот уже занят')).toBeVisible();
  // A refused reservation leaves the button usable, so that another interval can be tried.
  await expect(reserve).toBeEnabled();
  await day(page, 1).click();
  await expect(reserve).toBeDisabled();
  await box(page, '10:00 - 12:00').click();
  await reserve.click();
  await expect(reserve).toBeHidden();
  // After a successful reservation a click on another interval changes nothing, and the other day
  // is locked.
  await box(page, '14:00 - 16:00').click();
  await expect(box(page, '10:00 - 12:00')).toBeChecked();
  await expect(day(page, 0)).toBeDisabled();

  // A save that nobody has judged leads back to the reserved visit, and goes out again.
  provokedErrors.push(/status of 502 .*PerformOrder/);
  await backEnd.misbehave({ path: '/PerformOrder', times: 1, answer: { status: 502 } });
  await press(page, 'Далее');
  await press(page, 'Готово');
  await expect(box(page, '10:00 - 12:00')).toBeChecked();
  // The second click must not send a second save. The list below allows two final saves in all:
  // the one answered with 502 and this one.
  await button(page, 'Далее').dblclick();

  await expect(text(page, 'Заявка 48225 создана')).toBeVisible();
  // Going back does not leave the result, as its closing button is still pressed below.
  expect(await pressBack(page)).toBe(true);
  // An array has to match in length as well, so a surplus final save fails here. Both entries
  // carry the same `OrderId`: the repeat concerns the same order and does not start another.
  expect((await savesAt(backEnd)).filter(({ IsDraft }) => !IsDraft)).toMatchObject([
    { OrderId: 48225 },
    {
      OrderId: 48225,
      isAccept: true,
      EquipmentCodeList: ['RTR-11'],
      TimeSlotTime: '10:00',
      Contact: [{ ContactData: '79580001001' }, { ContactData: '9161234567', ContactTypeId: 3 }],
    },
  ]);
  await press(page, 'Готово');
  await openMenu(page, 'История заявок Kumra');
  await expect(text(page, '48225')).toBeVisible();
  // The journal masks the number: 79580001001 is shown with its first digit and its last four.
  await expect(text(page, '7 (***) *** 1001')).toBeVisible();
});

test.describe('east of Greenwich', () => {
  // Local midnight here is still the day before in UTC. A birthday of 1 February turned into UTC
  // from local time would be sent as 31 January.
  test.use({ timezoneId: 'Asia/Kamchatka' });

  test('a new client gives a passport and takes a tariff; the order carries what the steps show', async ({
    page,
    backEnd,
  }) => {
    await signIn(page, WITHOUT_CODE);
    await openMenu(page, NEW_ORDER);
    await chooseLevel(page, 'Регион', 'московская', 'обл Московская');
    // The district in the pattern picks one Ивановка; the order below has to name that district.
    await chooseLevel(page, 'Город', 'иван', /Ивановка.*Ступинский/);
    await chooseLevel(page, 'Дом', '12', /^12$/);
    await field(page, 'Подъезд').fill('1');
    await field(page, 'Этаж').fill('1');
    await passAddress(page);

    // What was ticked and typed for one client does not go to the next.
    await checkNumber(page, '9160001002');
    await box(page, 'Переход по MNP').click();
    await goOn(page, 'Далее', 'Введи данные документа');
    // Typed for the first number only. The exact comparison of `Person` at the end fails if it
    // reaches the second client's order.
    await field(page, 'Отчество').fill('Чужое');
    await press(page, 'Назад');
    await checkNumber(page, '9160001001');
    await expect(box(page, 'Переход по MNP')).not.toBeChecked();
    await box(page, 'Требуется SIM').click();
    await goOn(page, 'Далее', 'Введи данные документа');

    await field(page, 'Фамилия').fill('Иванов');
    await field(page, 'Дата рождения (день, месяц, год)').fill('01021990');
    await field(page, 'Серия и номер документа').fill('4510123456');
    await field(page, 'Код подразделения').fill('770001');
    // The issuing authority is not typed: it is offered for the unit code 770001 and taken with a
    // click.
    await text(page, 'ГУ МВД РОССИИ ПО Г. МОСКВЕ').click();
    // 31 February does not exist. The order must go without an issue date, not with one moved into
    // March.
    await field(page, 'Дата выдачи (день, месяц, год)').fill('31022010');
    // Unlike a change of number, going back and forth with the same client keeps the passport. The
    // field shows the number as "4510 123456", and the order splits it into series and number.
    await press(page, 'Назад');
    await goOn(page, 'Далее', 'Введи данные документа');
    await expect(field(page, 'Серия и номер документа')).toHaveValue('4510 123456');
    await goOn(page, 'Продолжить', 'Текущий тариф');

    await press(page, 'Выбор нового тарифа');
    await option(page, /Мой дом\+/).click();
    await press(page, 'Сохранить');
    await expect(text(page, 'Новый тариф')).toBeVisible();
    await goOn(page, 'Далее', 'Выбери состав оборудования');
    await chooseEquipment(page);
    await goOn(page, 'Далее', 'Добавь дополнительные контакты');
    await goOn(page, 'Далее', 'Проверь данные заявки');
    // For this order confirming leads straight to the visit, with no SMS code in between.
    await goOn(page, 'Подтвердить', 'Визит мастера');
    // With another day the client gives up the hour that was chosen, and then the visit.
    await day(page, 0).click();
    await box(page, '16:00 - 18:00').click();
    await day(page, 1).click();
    await press(page, 'Пропустить');
    await expect(text(page, 'Заявка 48225 создана')).toBeVisible();

    const order = (await savesAt(backEnd)).at(-1);
    // `IsMnp` is false although the box was ticked for the earlier number, and the `sim` entry
    // comes from the box ticked for this one. The street is expected too, though the steps chose
    // only region, settlement and house.
    expect(order).toMatchObject({
      isAccept: false,
      TimeSlotDate: null,
      TimeSlotTime: null,
      Msisdn: '79160001001',
      OrderRegionCode: 'RU-MOS',
      IsNewSubscriber: true,
      IsMnp: false,
      Address: [{ DistrictName: 'Ступинский', StreetName: 'Лесная', HouseName: '12' }],
      Agreement: { Tariff: [{ Id: 202, FirstPayment: 100 }, { Type: 'sim' }] },
      Document: { Series: '4510', Number: '123456', IssueBy: 'ГУ МВД РОССИИ ПО Г. МОСКВЕ' },
    });
    // `toEqual` allows no further fields in `Person`, while `toMatchObject` would let a leftover
    // patronymic pass.
    expect(order?.Person).toEqual({
      LastName: 'Иванов',
      Birthday: '1990-02-01T00:00:00.000Z',
      IsCitizen: true,
    });
    expect(order?.Document).not.toHaveProperty('IssueDate');
  });
});

test('a scanned passport goes over what was typed, and an operator has to accept the order', async ({
  page,
  backEnd,
}) => {
  // The phone has no sensor in this test. That is set before the page opens, and the steps of
  // signing in are then taken one by one.
  await setSensor(page, { kind: null });
  await page.goto('/');
  await press(page, 'Скачать');
  // Who may not accept an order, however complete it is.
  await enterNumber(page, WITHOUT_CODE);
  await enterPassword(page);
  await chooseCode(page);
  await openMenu(page, NEW_ORDER);
  await enterAddress(page, '7');
  await passAddress(page);
  await checkNumber(page, '9580001004');
  await expect(text(page, 'Паспортные данные отсутствуют')).toBeVisible();
  await goOn(page, 'Далее', 'Введи данные документа');

  // The passport may be skipped at first; the way back to it stays open.
  await goOn(page, 'Пропустить', 'Текущий тариф');
  await expect(text(page, 'Классический')).toBeVisible();
  await goOn(page, 'Назад', 'Введи данные документа');
  // Something has to stand in the field already, to show that the scan replaces it.
  await field(page, 'Серия и номер документа').fill('99');
  await press(page, 'Распознать документ');
  await press(page, 'Распознать образец');
  await expect(field(page, 'Серия и номер документа')).toHaveValue('0000 123456');
  await goOn(page, 'Продолжить', 'Текущий тариф');

  // The speeds of the old tariff are not offered with the new one.
  await goOn(page, 'Далее', 'Выбери состав оборудования');
  // With the old tariff this speed costs 400. After the change below the list has to offer it for
  // 300, so it must have been asked for anew.
  await press(page, 'Технология и скорость');
  await option(page, /PON \| 100 Мбит\/с \| 400/).click();
  await goOn(page, 'Назад', 'Текущий тариф');
  await press(page, 'Выбор нового тарифа');
  await option(page, /Вся семья/).click();
  await press(page, 'Сохранить');
  await goOn(page, 'Далее', 'Выбери состав оборудования');
  await press(page, 'Технология и скорость');
  await expect(option(page, /PON \| 100 Мбит\/с \| 300/)).toBeVisible();
  await pressBack(page);

  // Nothing on the screen tells when a draft has been saved, so the saves are polled until the
  // last one holds the scanned passport and the new tariff.
  await expect
    .poll(async () => (await savesAt(backEnd)).at(-1))
    .toMatchObject({
      Person: { LastName: 'ОБРАЗЦОВА', Sex: '2', BirthPlace: 'ГОР. ПРИМЕРНЫЙ' },
      Document: { Series: '0000', IssueDate: '2015-04-03T00:00:00.000Z', UnitCode: '000000' },
      Agreement: { Tariff: [{ Id: 203 }] },
    });

  // `undefined` keeps the default speed; only the device differs.
  await chooseEquipment(page, undefined, 'ТВ-приставка');
  await goOn(page, 'Далее', 'Добавь дополнительные контакты');
  await goOn(page, 'Далее', 'Проверь данные заявки');
  await goOn(page, 'Подтвердить', 'Визит мастера');
  await day(page, 0).click();
  await box(page, '16:00 - 18:00').click();
  await press(page, 'Зарезервировать');
  await press(page, 'Далее');
  await expect(text(page, /^Заявка \d+ создана$/)).toBeVisible();
  // Exactly one final save, and it is not accepted even though the passport is complete and the
  // visit reserved.
  expect((await savesAt(backEnd)).filter(({ IsDraft }) => !IsDraft)).toMatchObject([
    { isAccept: false },
  ]);
});

test('refusals hold the order back, a lost final save is no success, and a stopped order leaves nothing', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/PelorinSubscriberInfo/, /PerformOrder/);
  provokedErrors.push(/GetSpeedToTechnology/, /GetEquipmentType/, /GetHandbooks/);
  // The locator is looked up anew at each use, so it follows the step in front. The filter leaves
  // out the same button of steps that are mounted but hidden.
  const next = page.getByRole('button', { name: 'Далее' }).filter({ visible: true });
  await signIn(page, WITHOUT_CODE);
  await openMenu(page, NEW_ORDER);
  await enterAddress(page, '13');
  await press(page, 'Проверить');
  await expect(text(page, 'Техническая возможность подключения отсутствует')).toBeInViewport();
  await expect(next).toBeHidden();
  // Only the house is chosen again; region, city, street, entrance and floor stay from the first
  // attempt.
  await chooseLevel(page, 'Дом', '5', /^5$/);
  await passAddress(page);

  // None of these numbers gets past the step, so the next one is typed over it in the same field.
  for (const [number, words] of [
    ['9580001005', 'Ошибка получении информации по номеру'],
    ['9580001006', 'Ошибка проверки тарифа'],
    ['9580001007', 'Договор абонента приостановлен'],
  ] as const) {
    await checkNumber(page, number);
    await expect(text(page, words)).toBeVisible();
    await expect(next).toBeHidden();
  }
  await press(page, 'Перейти к продаже SIM');
  await expect(text(page, 'Перейти к продаже по MNP')).toBeVisible();
  await pressBack(page);

  await checkNumber(page, '9580001001');
  // Each list is lost on its way, and asked for again when it is wanted.
  for (const list of ['GetSpeedToTechnology', 'GetEquipmentType', 'GetHandbooks']) {
    await backEnd.misbehave({ path: `*/${list}`, times: 1, answer: { status: 503 } });
  }
  // The step opens even though its lists failed. It says that there is no equipment until opening
  // the speeds brings a new request.
  await goOn(page, 'Далее', 'Выбери состав оборудования');
  await expect(text(page, 'Нет доступного оборудования')).toBeVisible();
  await press(page, 'Технология и скорость');
  await expect(text(page, 'Нет доступного оборудования')).toBeHidden();
  await chooseEquipment(page);
  await goOn(page, 'Далее', 'Добавь дополнительные контакты');
  await press(page, 'Новый контакт');
  await press(page, /^Тип контакта/);
  await option(page, 'Рабочий телефон').click();
  await field(page, 'Рабочий телефон').fill('9161234567');
  await press(page, 'Сохранить');
  // A contact without an owner is listed by its number alone; with one, the name would come first.
  await expect(text(page, /^\+7 \(916\) 123-45-67$/)).toBeVisible();
  await goOn(page, 'Далее', 'Проверь данные заявки');
  await goOn(page, 'Подтвердить', 'Визит мастера');
  // Having no free slots does not block the order: the same button still sends it.
  await expect(text(page, 'Нет доступных слотов')).toBeVisible();
  // The final save fails in three ways: no connection, an answer cut off, and a refusal. After the
  // first two the visit step is there again and the save can be repeated.
  await page.context().setOffline(true);
  await press(page, 'Далее');
  await expect(text(page, /^Возникла проблема с соединением/)).toBeVisible();
  await page.context().setOffline(false);
  await backEnd.misbehave({ path: '/PerformOrder', answer: 'cut' });
  await press(page, 'Далее');
  await expect(text(page, /^Ошибка$/)).toBeVisible();
  await press(page, 'Готово');
  // This refusal comes with status 200, so only the body tells that the order was not taken.
  const refusal = { ResultType: 2, MessageText: 'Заявка уже отправлена' };
  await backEnd.misbehave({ path: '/PerformOrder', answer: { status: 200, json: refusal } });
  await press(page, 'Далее');
  await expect(text(page, 'Заявка уже отправлена')).toBeVisible();
  await press(page, 'Готово');

  // After the refusal the order is closed, and the menu starts a new one.
  await openMenu(page, NEW_ORDER);
  await chooseLevel(page, 'Регион', 'тат', 'Респ Татарстан');
  await press(page, 'Закрыть');
  await press(page, 'Прекратить оформление ШПД');
  await expect(tab(page, 'Поддержка')).toBeVisible();
  await openMenu(page, NEW_ORDER);
  await expect(heading(page, 'Проверка адреса')).toBeVisible();
  // The region chosen before stopping must not turn up in the next order.
  await expect(text(page, 'Татарстан')).toBeHidden();
});
