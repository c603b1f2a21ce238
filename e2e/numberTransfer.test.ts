/*
 * Drives a number transfer in the browser from sign-in to the signed contract, against a back end
 * that can be told to refuse, to stay silent or to cut the connection. The helpers cover the
 * opening steps; the tests then go through a refused number, a refused transfer and a poor
 * connection. The screen is checked first, then the bodies that reached /mnp/transfer.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { field, signContract, walkToSignature } from './clientSteps';
import { doubleTap } from './clock';
import { order, STOCK_CARD, scan, sentTo } from './sale';
import { box, heading, press, text } from './screen';
import { enterCode, signIn } from './signIn';

// Nine hours ahead of the back end, so that its evening is the next day here.
test.use({ timezoneId: 'Asia/Kamchatka' });

async function checkNumber(page: Page, number: string) {
  await field(page, 'Номер клиента').fill(number);
  await press(page, 'Далее');
}

/**
 * Scans the stock SIM before the number is asked for, and leaves the verdict on the number to the
 * caller.
 */
async function beginTransfer(page: Page, number: string) {
  await signIn(page);
  await press(page, /Перевести\s+в Kumra/);
  await scan(page, STOCK_CARD);
  await press(page, 'Оформить');
  await checkNumber(page, number);
}

async function nameContact(page: Page, number: string) {
  await field(page, 'Дополнительный номер').fill(number);
  await press(page, 'Далее');
}

/**
 * The locator is looked up anew at each use, so it finds the proposal as well as the client's own
 * choice, such as "15 мая, 02:00".
 */
const proposedTime = (page: Page) => text(page, /^\d+ \S+, \d\d:00$/);

test('after a refused number another is transferred, at the hour that the client chose', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/status of 422 .*mnp\/check/);
  await beginTransfer(page, '9160000002');
  await expect(text(page, 'Перенос номера в Kumra недоступен')).toBeVisible();
  await press(page, 'Продать новую SIM');
  await scan(page, '89701580000000000021');
  await expect(order(page)).toBeVisible();
  await press(page, 'Оформить');
  await checkNumber(page, '9160000001');

  await proposedTime(page).click();
  // Next month's 15th lies ahead on whatever day the test runs.
  await press(page, 'Следующий месяц');
  await page.getByRole('radio', { name: /^15 / }).click();
  await expect(heading(page, /^Доступное время 15 /)).toBeVisible();
  await page.getByRole('checkbox', { name: '02:00' }).click();
  await press(page, 'Сохранить дату переноса');
  await expect(proposedTime(page)).toHaveText(/^15 \S+, 02:00$/);
  await press(page, 'Далее');

  // This is the number of the new SIM itself, as subscriberInfo shows below, so it is refused as a
  // contact.
  await nameContact(page, '9582000002');
  await expect(text(page, 'Нельзя отправить SMS на этот номер')).toBeVisible();
  await nameContact(page, '9031112233');
  await walkToSignature(page);
  await expect(
    text(
      page,
      /07\.08\.1990\.\sПеренос номера .+000\W+00\W+01\sна SIM .+200\W+00\W+02 .+ 15\.\d\d\.\d{4}, 02:00$/,
    ),
  ).toBeVisible();
  await signContract(page, 'Подписать');

  await expect(text(page, /Дата переноса - 15\.\d\d\.\d{4}\.$/)).toBeVisible();
  // The array has to match in length too, so a second transfer would fail here. The 15th on the
  // screen is still the 14th in UTC, and the pattern leaves year and month open.
  expect(await sentTo(backEnd, '/mnp/transfer')).toMatchObject([
    {
      clientInfo: {
        mnpMsisdn: '9160000001',
        contactPhone: '9031112233',
        portingDate: expect.stringMatching(/-14T17:00:00\.000Z$/),
      },
      subscriberInfo: { msisdn: '79582000002' },
    },
  ]);
  await press(page, 'Готово');
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
});

test('an emptied contact number is not sent, and a refusal is none of a success', async ({
  page,
  backEnd,
}) => {
  // The refusal comes with status 200, so only the body tells it from a success.
  const json = {
    resultType: 'ERROR',
    resultTitle: 'Перенос невозможен',
    warnings: ['Чужой номер'],
  };
  await backEnd.misbehave({ path: '/mnp/transfer', answer: { status: 200, json } });
  await beginTransfer(page, '9160000001');
  await expect(proposedTime(page)).toBeVisible();
  await press(page, 'Далее');
  await nameContact(page, '9031112233');
  await expect(heading(page, 'Введи данные документа')).toBeVisible();
  await press(page, 'Назад');
  await nameContact(page, '');
  await walkToSignature(page);
  await signContract(page, 'Подписать');

  await expect(text(page, 'Перенос невозможен')).toBeVisible();
  await expect(text(page, 'Чужой номер')).toBeVisible();
  const sent = await sentTo(backEnd, '/mnp/transfer');
  expect(sent).toHaveLength(1);
  // An empty string or null would still count as the property, so the key itself has to be absent.
  expect(sent[0]).not.toHaveProperty('clientInfo.contactPhone');
});

test('with poor reception the time and the contract are asked for again, the transfer only once', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/timeslots/, /download/);
  // The fake clock goes in before sign-in, so that the app's timers obey the later jumps.
  await page.clock.install();
  await backEnd.misbehave({ path: '/mnp/earliest/*', answer: 'cut' });
  await beginTransfer(page, '9160000001');
  await expect(text(page, 'Ошибка получения возможной даты переноса номера')).toBeVisible();
  await backEnd.behave();
  await press(page, 'Далее');
  await expect(proposedTime(page)).toBeVisible();
  await press(page, 'Далее');
  await nameContact(page, '');
  await walkToSignature(page);

  await press(page, 'Назад');
  await backEnd.misbehave({ path: '/download', answer: 'none' });
  // Listening starts before the press, and the clock jumps only once the request is out, so that
  // its time limit is already running when 61 seconds pass.
  const download = page.waitForRequest(/download$/);
  await press(page, 'Договор об оказании услуг связи');
  await download;
  await page.clock.fastForward('01:01');
  await expect(text(page, 'Не удалось открыть документ.')).toBeVisible();
  await backEnd.behave();
  await press(page, 'Повторить');
  await expect(page.getByTitle('Договор об оказании услуг связи')).toBeVisible();
  await press(page, 'Назад');
  await press(page, 'Дополнительные условия');
  await box(page, 'Не согласен получать рекламу').click();
  await press(page, 'Назад');
  await press(page, 'Подписать договор');

  // A promise runs its executor at once, so answer is the real resolver by the time the route is
  // set. Until it is called, the transfer hangs and the loader stays.
  let answer = () => {};
  const isAnswerDue = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/mnp/transfer', (route) => isAnswerDue.then(() => route.continue()));
  await page.context().setOffline(true);
  await signContract(page, 'Подписать');
  await expect(text(page, /^Возникла проблема с соединением/)).toBeVisible();
  await page.context().setOffline(false);
  // A button rests after a signature, which is still there.
  await page.clock.fastForward('00:05');
  const button = await page.getByRole('button', { name: 'Подписать', exact: true }).boundingBox();
  if (!button) throw new Error('There is no button to sign with');
  await doubleTap(page, { x: button.x + button.width / 2, y: button.y + button.height / 2 }, 50);
  await expect(page.getByRole('dialog', { name: 'Загрузка' })).toBeVisible();

  // The answer comes while the access code is asked for.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  await page.clock.fastForward('11:00');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  // Released only after the access code is up, so the result has to outlast the lock.
  answer();
  await enterCode(page);
  await expect(text(page, /Дата переноса - \d\d\.\d\d\.\d{4}\.$/)).toBeVisible();
  // One entry stands for one transfer, despite the failed attempt and the double tap. Advertising
  // was refused before signing.
  expect(await sentTo(backEnd, '/mnp/transfer')).toMatchObject([
    { isInformation: { isRefuseSmsAdvertising: true, isPersonalDataDelegation: false } },
  ]);
});
