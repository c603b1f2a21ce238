/*
 * Walks the app's sign-in as a seller meets it: registration, wrong and forgotten access codes,
 * refused numbers, SMS codes, a job application and single sign-on. The tests move through the
 * screens with the helpers of `./signIn` and ask `backEnd` for what a real phone would receive or
 * send, such as the SMS code. A reload plays the restart of the app, because stored state outlives
 * it while the page's memory does not. Order matters in the set-up: sensor settings reach the page
 * with its next load, and a faked clock is installed before the first one.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { drawSignature } from './clientSteps';
import { heading, press, tab, text } from './screen';
import {
  chooseCode,
  enterCode,
  enterNumber,
  enterPassword,
  firstStart,
  PASSWORD,
  SELLER,
  setSensor,
  signIn,
} from './signIn';

/**
 * Two tests begin with this number and both expect the form of an unknown seller, so what one
 * registers must not carry over to the other.
 */
const NEW_SELLER = '9101112233';
/**
 * Entering this number leads straight to choosing a password, with no SMS code in between, which
 * makes it a short proof that the phone still accepts numbers.
 */
const CHOOSES_PASSWORD = '9580000004';
const SINGLE_SIGN_ON = '9580000009';

const smsCode = (page: Page) => page.getByLabel('Код подтверждения');

/** The refusals by which the phone check names the way in are answers, not faults. */
test.beforeEach(({ provokedErrors }) => {
  provokedErrors.push(/status of 422/);
});

test('a new seller registers, and is known from then on', async ({ page, backEnd }) => {
  // Has to come before `firstStart`, whose `goto` is the load that picks the setting up.
  await setSensor(page, { kind: 'face', passes: true });
  await firstStart(page);
  await enterNumber(page, NEW_SELLER);
  await expect(heading(page, 'Введи код подтверждения')).toBeVisible();
  await expect(smsCode(page)).toBeFocused();
  // The code is read only after the heading shows that the number has been accepted. If there were
  // none, the empty string would leave the field blank and the next expectation would fail.
  await smsCode(page).fill((await backEnd.smsCode(NEW_SELLER)) ?? '');

  await expect(text(page, 'Анкета продавца')).toBeVisible();
  await page.getByLabel('Фамилия').fill('Новая');
  await page.getByLabel('Имя', { exact: true }).fill('Вера');
  // Its sellers need an account of the training portal.
  await page.getByLabel('Код торговой точки').fill('2077');
  await press(page, 'Подписать анкету');
  await expect(text(page, /Требуется указать учетную запись/)).toBeVisible();
  await text(page, 'Ввести учетную запись портала Qiv').click();
  await page.getByLabel('Логин').fill('smirnova');
  await page.getByLabel('Пароль', { exact: true }).fill(PASSWORD);
  await press(page, 'Сохранить и вернуться в анкету');
  await expect(text(page, 'smirnova')).toBeVisible();
  // The detour to the portal account must bring the seller back to a form that still holds what
  // was typed before.
  await expect(page.getByLabel('Фамилия')).toHaveValue('Новая');
  await press(page, 'Подписать анкету');

  await expect(heading(page, 'Подпиши анкету')).toBeVisible();
  await drawSignature(page);
  await press(page, 'Отправить анкету');
  await press(page, 'Авторизоваться');
  await page.getByLabel('Пароль', { exact: true }).fill('Salon-2077');
  await page.getByLabel('Подтверждение пароля').fill('Salon-2077');
  await press(page, 'Далее');
  await chooseCode(page);
  // Accepts the offer to open the app by face. Tests that set the sensor's kind to null go on from
  // `chooseCode` without this step.
  await press(page, 'Включить');
  await expect(text(page, 'Торговая точка 2077')).toBeVisible();
  await expect(heading(page, 'Введи код доступа')).toBeHidden();

  // The face opens the app now; without it the code does.
  await page.reload();
  await expect(text(page, 'Торговая точка 2077')).toBeVisible();
  // The page already running keeps its passing face; the refusal counts from the reload below,
  // after which the code is needed.
  await setSensor(page, { kind: 'face', passes: false });
  await page.reload();
  await enterCode(page);
  await expect(text(page, 'Торговая точка 2077')).toBeVisible();

  // Spreading copies the stored entries into a plain object that can be turned into one string.
  // The pattern then looks for the password, the portal login, the shape of a JSON Web Token and a
  // bearer header.
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(stored).not.toMatch(/Salon-2077|smirnova|eyJ[\w-]+\.eyJ|Bearer/);
});

test('a restart gives no further tries for the code', async ({ page }) => {
  await signIn(page);
  await page.reload();
  await enterCode(page, '0000');
  await expect(text(page, 'Осталось 2 попытки ввода')).toBeVisible();
  // The count must come from storage, not memory: 0000 leaves two tries, the reload still shows
  // two, 1111 leaves one and 2222 uses up the last.
  await page.reload();
  await expect(text(page, 'Осталось 2 попытки ввода')).toBeVisible();
  await enterCode(page, '1111');
  await expect(text(page, 'Осталась 1 попытка ввода')).toBeVisible();
  await enterCode(page, '2222');
  await expect(text(page, /Превышено количество попыток/)).toBeVisible();
  // Reloading must not bring the code pad back either: `enterPassword` first waits for the
  // password screen. The new code differs from the default 1470, so the last entry shows that it
  // has replaced the old one.
  await page.reload();
  await enterPassword(page);
  await chooseCode(page, '2580');
  await expect(tab(page, 'Поддержка')).toBeVisible();
  await page.reload();
  await enterCode(page, '2580');
  await expect(tab(page, 'Поддержка')).toBeVisible();
});

test('who has forgotten code and password chooses both anew', async ({ page, backEnd }) => {
  await signIn(page);
  await page.reload();
  // The second tap falls on "Не помню пароль" of the next screen, and must not press it.
  await page.getByRole('button', { name: 'Не помню код' }).dblclick();
  await expect(heading(page, 'Введи пароль')).toBeVisible();
  // Pressing "Не помню пароль" is what sends an SMS, so the absence of a code proves that the
  // second tap was ignored.
  expect(await backEnd.smsCode(SELLER)).toBeUndefined();
  await press(page, 'Не помню пароль');
  await smsCode(page).fill((await backEnd.smsCode(SELLER)) ?? '');
  await expect(heading(page, 'Придумай пароль')).toBeVisible();
  await page.getByLabel('Пароль', { exact: true }).fill('Salon-2077');
  await page.getByLabel('Подтверждение пароля').fill('Salon-2077');
  await press(page, 'Далее');
  await chooseCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
});

test('after too long away a forgotten code leads back to where the seller was', async ({
  page,
}) => {
  // Installed before the first load, so that the app's timers and dates run on the faked clock
  // from the start.
  await page.clock.install();
  await signIn(page);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  await page.clock.fastForward('10:01');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await press(page, 'Не помню код');
  await enterPassword(page);
  await chooseCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
  // The code is asked for again the next time.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  await page.clock.fastForward('10:01');
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  await enterCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();
});

// Makes one test per row. Rows without `wayOut` show their message while the number field stays
// within reach, so nothing has to be closed before the next number is entered.
for (const { phoneNumber, told, wayOut } of [
  { phoneNumber: '9580000006', told: 'Пользователь заблокирован', wayOut: 'Закрыть' },
  { phoneNumber: '9580000008', told: 'Номер временно заблокирован.', wayOut: 'Завершить' },
  { phoneNumber: '9580000007', told: /Обратись к своему дилеру/ },
  { phoneNumber: '8580000001', told: 'Номер должен начинаться с +7 9' },
]) {
  test(`${phoneNumber} cannot sign in, and another number can`, async ({ page }) => {
    await setSensor(page, { kind: null });
    await firstStart(page);
    await enterNumber(page, phoneNumber);
    await expect(text(page, told)).toBeVisible();
    if (wayOut) await press(page, wayOut);
    await enterNumber(page, CHOOSES_PASSWORD);
    await expect(heading(page, 'Придумай пароль')).toBeVisible();
  });
}

test('a wrong, an expired and a new SMS code', async ({ page, backEnd }) => {
  await page.clock.install();
  await firstStart(page);
  await enterNumber(page, NEW_SELLER);
  await expect(heading(page, 'Введи код подтверждения')).toBeVisible();
  const first = (await backEnd.smsCode(NEW_SELLER)) ?? '';
  // Picks a code that is certain to be wrong: 11111, or 22222 if 11111 happens to be the real one.
  await smsCode(page).fill(first === '11111' ? '22222' : '11111');
  await expect(text(page, 'Неверно введен код из SMS')).toBeVisible();
  // Ages the code at the back end alone; the page's clock is moved separately below.
  await backEnd.passTime(300);
  await smsCode(page).fill(first);
  await expect(text(page, /Срок действия кода истек/)).toBeVisible();

  // `runFor` fires the timers that fall due on the way, so a countdown gets its ticks, and 61
  // seconds bring the button for a new code.
  await page.clock.runFor('01:01');
  await press(page, 'Получить новый код');
  // Accepts 50 to 59, since the countdown goes on between the press and this check.
  await expect(text(page, /Новый код можно получить через 5\d сек/)).toBeVisible();
  // The new code arrives some time after the press; reading it at once could return the expired
  // one.
  await expect.poll(() => backEnd.smsCode(NEW_SELLER)).not.toBe(first);
  await smsCode(page).fill((await backEnd.smsCode(NEW_SELLER)) ?? '');
  await expect(text(page, 'Анкета продавца')).toBeVisible();
});

test('someone who is no seller yet applies', async ({ page, backEnd }) => {
  await firstStart(page);
  await press(page, 'Позвонить в поддержку');
  await text(page, 'Ищешь работу продавцом?').click();
  await page.getByLabel('Фамилия, имя и отчество').fill('Петров Пётр');
  await page.getByLabel('Email').fill('petrov@mail.example');
  await press(page, 'Отправить заявку');
  await expect(text(page, 'Твоя заявка отправлена')).toBeVisible();
  await press(page, 'Ясно, жду');
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
  const proposal = (await backEnd.requests()).find(({ path }) => path.endsWith('/proposals'));
  expect(proposal).toBeDefined();
});

test('a single sign-on goes on after the app was ended in the middle', async ({ page }) => {
  await setSensor(page, { kind: null });
  await firstStart(page);
  await enterNumber(page, SINGLE_SIGN_ON);
  // A frame locator is resolved at each use, so this one also finds the iframe that the reload
  // below creates.
  const signInPage = page.frameLocator('iframe[title="Страница входа"]');
  await expect(signInPage.getByLabel('Номер телефона')).toHaveValue(SINGLE_SIGN_ON);

  await page.reload();
  await signInPage.getByLabel('Номер телефона').fill(SINGLE_SIGN_ON);
  await signInPage.getByLabel('Пароль').fill(PASSWORD);
  await signInPage.getByRole('button', { name: 'Войти' }).click();
  await chooseCode(page);
  await expect(text(page, 'Торговая точка 1042')).toBeVisible();

  // There is no password to fall back on, so a forgotten code begins the sign-in anew.
  await page.reload();
  await press(page, 'Не помню код');
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
  await enterNumber(page, SINGLE_SIGN_ON);
  // Closing the sign-in page returns to the number, where a seller with a password of the app's
  // own can go on.
  await page.getByRole('button', { name: 'Закрыть' }).click();
  await enterNumber(page, SELLER);
  await enterPassword(page);
});
