/*
 * Walks a sale through the client's document, address and signature in the browser, and compares
 * what was typed or recognised with the requests that reached the local back end. Failures are
 * arranged on the back end or the page just before the press that meets them. The back end is
 * reset for each test, so the request lists hold only that test's own calls. Refusals and cut
 * connections also reach the console, so a test that causes them first adds their patterns to
 * provokedErrors.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import {
  ADDRESS_FIELD,
  enterEmail,
  field,
  fillFields,
  fillPassport,
  signContract,
  walkToSignature,
} from './clientSteps';
import { beginSale, sentTo } from './sale';
import { heading, press, pressBack, tab, text } from './screen';
import { chooseCode, enterNumber, enterPassword, SELLER, setSensor, signIn } from './signIn';

const TYPED_FORM = 'Ввести адрес без проверки в справочнике';

async function openDocumentStep(page: Page) {
  await beginSale(page);
  await press(page, 'Оформить');
}

/**
 * Without a failure the property is overwritten with undefined, which clears an earlier one. If
 * the page has no documentReader, the value lands on a throwaway object and nothing changes.
 */
const setReaderFailure = (page: Page, failure?: string) =>
  page.evaluate(
    (text) => Object.assign(dolvenikPhone?.documentReader ?? {}, { failure: text }),
    failure,
  );

test('passport and stamp are recognised, the client reads and refuses, and that is what is sent', async ({
  page,
  backEnd,
}) => {
  await setSensor(page, { kind: null });
  await page.goto('/');
  await press(page, 'Скачать');
  await enterNumber(page, SELLER);
  await enterPassword(page);
  await chooseCode(page);
  await openDocumentStep(page);

  // Has to be set before recognition is started; it stays in force until the call without a text
  // below.
  await setReaderFailure(page, 'The licence has expired');
  await press(page, 'Начать распознавание');
  await expect(text(page, /^Не удалось запустить распознавание/)).toBeVisible();
  await setReaderFailure(page);
  await press(page, /^Распознать документ/);
  await press(page, 'Распознать образец');
  await expect(field(page, 'Код подразделения')).toHaveValue('000-000');
  // Changes one recognised value, so that the read and the saved text differ in the report on
  // corrected fields. The mixed case shows up again in the summary before the signature.
  await field(page, 'Имя').fill('Прасковья');
  await press(page, 'Продолжить');

  await press(page, 'Распознать регистрацию');
  await press(page, 'Распознать образец');
  await expect(field(page, 'Корпус')).toHaveValue('2');
  await press(page, 'Продолжить');
  await enterEmail(page, 'proba@client.example');

  await press(page, 'Договор об оказании услуг связи');
  await expect(page.getByTitle('Договор об оказании услуг связи')).toHaveAttribute('src', /^blob:/);
  await press(page, 'Назад');
  await press(page, 'Дополнительные условия');
  // The two consents must end up different in the request, so a mix-up between them would be
  // noticed.
  await page.getByRole('checkbox', { name: /третьим лицам/ }).click();
  await press(page, 'Назад');
  await press(page, 'Подписать договор');
  await expect(text(page, 'ОБРАЗЦОВА Прасковья ТЕСТОВНА, 1 SIM на сумму 300 ₽.')).toBeVisible();
  await signContract(page);

  // Polls because the request may still be on its way when the click returns. toMatchObject
  // compares the length of arrays, so a client sent twice would fail here. «Корпус» travels as
  // frame and «Строение» as building, which is empty here.
  await expect
    .poll(() => sentTo(backEnd, '/simcard/clients/'))
    .toMatchObject([
      {
        clientInfo: {
          firstName: 'Прасковья',
          gender: 1,
          birthDate: '1990-02-01T00:00:00.000Z',
          birthPlace: 'ГОР. ПРИМЕРНЫЙ',
          email: 'proba@client.example',
        },
        clientIdentityCard: { typeId: 1, series: '0000', number: '123456', issuedId: '000-000' },
        clientAddress: {
          region: 'ОБРАЗЦОВАЯ ОБЛ.',
          house: '1',
          frame: '2',
          building: '',
          flat: '3',
        },
        isInformation: { isPersonalDataDelegation: true, isAgreeUseSubscriberInfo: false },
      },
    ]);
  // An empty object matches any entry: only the changed name is checked in detail, but there must
  // be exactly four entries.
  expect(await sentTo(backEnd, '/fields/correct')).toMatchObject([
    {
      typeAndFields: [
        { fieldName: 'Имя', readString: 'ПРОБА', savedString: 'Прасковья' },
        {},
        {},
        {},
      ],
    },
  ]);
});

test('a refused client stays on the form, which outlives a link and the way back; an address goes without its service', async ({
  page,
  backEnd,
  baseURL,
  provokedErrors,
}) => {
  // Push into the array that was handed over: the fixture reads that same array after the test.
  provokedErrors.push(/status of 422/, /suggest\/address/);
  await signIn(page);
  await openDocumentStep(page);
  await fillPassport(page);
  // 31 April does not exist, so the form itself must object; the 30th is then accepted.
  await field(page, 'Дата выдачи').fill('31042015');
  await press(page, 'Продолжить');
  await expect(text(page, 'Ошибка в дате')).toBeInViewport();
  await field(page, 'Дата выдачи').fill('30042015');
  const refusal = { status: 422, json: { resultType: 'ERROR', resultInfo: 'Клиенту отказано' } };
  // It answers one check only, so the same form gets through when it is sent again further down.
  await backEnd.misbehave({
    path: '/simcard/secured/simcard/saleAvailable/check',
    times: 1,
    answer: refusal,
  });
  await press(page, 'Продолжить');
  await expect(text(page, 'Клиенту отказано')).toBeVisible();

  // Differs from the «Петровна» that fillPassport typed, so finding it later proves that the
  // edited form was kept and not some earlier state of it.
  await field(page, 'Отчество').fill('Павловна');
  const link = `${baseURL}/training-portal/password?id=1`;
  await page.evaluate((url) => dolvenikPhone?.appLinks?.open(url), link);
  await expect(heading(page, 'Придумай пароль')).toBeVisible();
  await press(page, 'Закрыть');
  await tab(page, 'Главное').click();
  await expect(field(page, 'Отчество')).toHaveValue('Павловна');
  // Leaves the step altogether and enters it again, which is a harder trial for the draft than the
  // change of tabs above.
  await pressBack(page);
  await press(page, 'Оформить');
  await expect(field(page, 'Отчество')).toHaveValue('Павловна');
  await expect(field(page, 'Серия документа')).toHaveValue('4510');
  await press(page, 'Продолжить');

  await field(page, ADDRESS_FIELD).fill('Тверская 7');
  await press(page, /д 7$/);
  // Has no times, so suggestions stay cut off for the rest of the test and the address can only be
  // typed by hand.
  await backEnd.misbehave({ path: '/suggestions/*', answer: 'cut' });
  // Edited, it is no longer the address that was chosen.
  await field(page, ADDRESS_FIELD).fill('г Москва, ул Тверская, д 9');
  await expect(text(page, 'Не удалось загрузить адреса')).toBeVisible();
  await press(page, 'Продолжить');
  await press(page, TYPED_FORM);
  // House 9 and building 4 differ from the chosen «д 7», so the final check shows that the typed
  // address was sent and nothing of the suggestion.
  await fillFields(page, {
    Регион: 'Москва',
    'Населенный пункт': 'Москва',
    Улица: 'Тверская',
    Дом: '9',
    Строение: '4',
  });
  await press(page, 'Продолжить');
  await enterEmail(page);
  await press(page, 'Подписать договор');
  await signContract(page);
  await expect
    .poll(() => sentTo(backEnd, '/simcard/clients/'))
    .toMatchObject([
      {
        clientInfo: { middleName: 'Павловна' },
        clientAddress: { house: '9', building: '4', frame: '' },
      },
    ]);
});

test('a foreigner’s document keeps its kind and number when the seller comes back to it', async ({
  page,
  backEnd,
}) => {
  await signIn(page);
  await openDocumentStep(page);
  await fillPassport(page);
  await press(page, /^Документ/);
  await page.getByRole('radio', { name: 'Паспорт иностранного гражданина' }).click();
  // Series and number are sent as one string without a separator: AB and X-77 become ABX-77.
  await fillFields(page, {
    'Дата окончания': '01012099',
    'Серия документа': 'AB',
    'Номер документа': 'X-77',
    Гражданство: 'Росс',
  });
  await press(page, 'Российская Федерация');
  await press(page, 'Продолжить');
  await expect(text(page, 'Продажа для заграничного паспорта РФ запрещена')).toBeVisible();
  await field(page, 'Гражданство').fill('Арм');
  await press(page, 'Армения');
  await press(page, 'Продолжить');
  await expect(heading(page, /^Адрес регистрации/)).toBeVisible();
  await press(page, 'Назад');
  await press(page, 'Продолжить');
  await expect(heading(page, /^Адрес регистрации/)).toBeVisible();
  const asked = { documentNumber: 'ABX-77', simCardCount: 1 };
  // «Продолжить» was pressed three times but two checks are expected: the press with Russian
  // citizenship must be stopped before any request, and the one after coming back must repeat the
  // same data.
  expect(await sentTo(backEnd, '/saleAvailable/check')).toMatchObject([asked, asked]);
});

test('the first fault of a form comes into sight, also when a later one makes the form longer', async ({
  page,
}) => {
  // So small a screen can't show the whole form, which makes the scrolling to a fault observable.
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn(page);
  await openDocumentStep(page);
  await field(page, 'Дата выдачи').fill('31042015');
  await press(page, 'Продолжить');
  await expect(text(page, 'Ошибка в дате')).toBeVisible();
  // The surname was left empty and stands before the wrong date, so it is the first fault. Ratio 1
  // demands that the whole field is in sight.
  await expect(field(page, 'Фамилия')).toBeInViewport({ ratio: 1 });
});

test('the question after a sale keeps an answer that was not taken, and can always be left', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/BroadbandOffers/);
  await backEnd.setRemoteValue('isBroadbandOffersEnabled', 'enabled');
  await signIn(page);
  await openDocumentStep(page);
  await walkToSignature(page);
  await signContract(page);
  // Waiting starts before the press, or a quick answer could be missed. finished() then waits for
  // the body too, not just the headers.
  const question = page.waitForResponse(/BroadbandQuestionnaire\/1\?/);
  await press(page, 'Далее');
  await (await question).finished();
  await press(page, /^Завершить$/);

  // Without times both sendings fail, the answer and the skip. The first must leave the choice
  // ticked, the second must still let the seller go.
  await backEnd.misbehave({
    path: '/broadbandoffers/api/v1/BroadbandOffers',
    answer: { status: 500, json: {} },
  });
  await page.getByRole('radio', { name: 'Vesmar' }).click();
  await press(page, 'Отправить');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await expect(page.getByRole('radio', { name: 'Vesmar' })).toBeChecked();
  await press(page, 'Пропустить');
  await expect(tab(page, 'Поддержка')).toBeVisible();
  const client = {
    lastName: 'Иванова',
    msisdn: '79582000001',
    house: '12',
    frame: '2',
    building: '1',
  };
  // The first entry is the answer «Vesmar», the second the skip, which is reported as well. House,
  // frame and building come from the address «д 12 к 2 стр 1».
  expect(await sentTo(backEnd, '/BroadbandOffers')).toMatchObject([
    { ...client, customerResponse: 1 },
    { ...client, customerResponse: 3 },
  ]);
});
