/*
 * Takes sellers through the tab for shifts: signing in there, beginning and ending a shift, and
 * losing or handing over the account. Signing in to the app and signing in to the tab are separate
 * steps, except with a single sign-on. Time is moved on two sides, in the page through its clock
 * and at the back end through `passTime`, and a test that depends on the hour of the day must keep
 * them together. The calls to `FACTS` tell what was really sent for a beginning or an end.
 */
import type { Page, Route } from '@playwright/test';
import { DAY, HOUR, MINUTE } from '../local-backend/core/time';
import { expect, test } from './app';
import { pageTime } from './clock';
import { heading, press, tab, text } from './screen';
import { enterCode, handPhoneTo, PASSWORD, signIn, signInAtIdentityServer } from './signIn';

const FACTS = '/wfmworktimeactivityfactservice/api/v1/WorkTimeActivityFacts';
const NO_SHIFTS = /^Нет запланированных смен/;

// The coordinates come back in the facts sent at the beginning and end of a shift. The time zone
// lies ten or eleven hours behind Kazan, so a time worked out by the phone's zone instead of the
// shift's would show.
test.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 55.79, longitude: 49.11 },
  timezoneId: 'America/Los_Angeles',
});

const button = (page: Page, name: string) => page.getByRole('button', { name });

/** A finger's way over the cards, from one place across the screen to another. */
async function swipe(page: Page, from: number, to: number) {
  // The touches go through Chrome's own protocol, so this works in Chromium alone.
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...across: number[]) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: across.map((x) => ({ x, y: 300 })),
    });
  await touch('touchStart', from);
  // From 340 to 50 the finger passes 311, 224 and 137 before it arrives. `touchEnd` is then sent
  // with no points, as the protocol wants once the finger is lifted.
  for (const part of [0.1, 0.4, 0.7, 1]) await touch('touchMove', from + part * (to - from));
  await touch('touchEnd');
}

/**
 * Without a login, the number that the form already holds stays in place.
 */
async function signInForShifts(page: Page, login?: string) {
  await tab(page, 'Смены').click();
  if (login) await page.getByLabel('Email / Номер телефона').fill(login);
  await page.getByLabel('Пароль', { exact: true }).fill(PASSWORD);
  await press(page, 'Авторизоваться');
}

test('a seller begins a shift, sees who is there, and ends it', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/500.*WorkTimeActivityFacts/);
  await signIn(page, '9580000041');
  await tab(page, 'Смены').click();
  await press(page, 'Авторизоваться');
  await expect(text(page, 'Введи логин и пароль')).toBeVisible();
  await signInForShifts(page);

  const next = page.getByTestId('Shift.next');
  await expect(button(page, 'Начать смену')).toBeVisible();
  // What has just come up takes no touch at first.
  await pageTime(page, 500);
  await expect(next).not.toBeInViewport();
  await swipe(page, 340, 50);
  await expect(next).toBeInViewport({ ratio: 0.9 });
  // Back to the current shift, whose button is pressed next.
  await swipe(page, 50, 340);

  // The first attempt fails and the same button is pressed again, so a failure must leave the
  // shift ready to be begun.
  await backEnd.misbehave({ path: FACTS, times: 1, answer: { status: 500, json: {} } });
  await press(page, 'Начать смену');
  await expect(text(page, /^Что-то пошло не так/)).toBeVisible();
  await press(page, 'Начать смену');
  await expect(text(page, /^Закончится через 7 ч\. \d+ мин\.$/)).toBeVisible();

  const card = page.getByTestId('Shift.current');
  await card.getByRole('button', { name: 'Кузнецов Илья' }).click();
  await expect(text(page, 'Продавец, Наставник')).toBeVisible();
  await text(page, 'Закрыть').click();
  await card.getByRole('button', { name: 'О салоне' }).click();
  await expect(heading(page, 'Салон №2077')).toBeVisible();
  await text(page, 'Закрыть').click();

  await press(page, 'Закончить смену');
  await expect(text(page, 'Смена завершена')).toBeVisible();
  await expect(text(page, /^Начнется через 1 д\. [23] ч\.$/)).toBeVisible();
  await expect(card).toHaveCount(0);
  const facts = await backEnd.callsTo(FACTS);
  // Exactly three calls: the failed beginning, the beginning and the end. A silent repeat by the
  // app would make a fourth.
  expect(facts).toMatchObject([
    { status: 500 },
    { status: 200, body: { FactTypeId: 1, employeeCoordinateLatitude: 55.79 } },
    { status: 200, body: { FactTypeId: 2, employeeCoordinateLongitude: 49.11 } },
  ]);
});

test('a slow early beginning outlasts a double tap and the access code, and is sent once', async ({
  page,
  backEnd,
}) => {
  // Only on its own day may a shift be begun early: here it is noon in Kazan.
  const untilNoon = DAY - ((Date.now() - 9 * HOUR) % DAY);
  // The back end takes seconds and the page milliseconds. Both must move by the same amount, or
  // they would disagree about the day of the shift.
  await backEnd.passTime(untilNoon / 1000);
  await page.clock.install({ time: Date.now() + untilNoon });
  await signIn(page, '9580000043');
  await signInForShifts(page);
  const held: Route[] = [];
  // Calls are collected and left unanswered, so the second tap and the lock both fall while the
  // first is on its way.
  await page.route(`**${FACTS}`, (route) => held.push(route));
  await button(page, 'Приступить').dblclick();
  await expect.poll(() => held.length).toBe(1);

  // The phone sleeps, and its timers with it.
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('background'));
  // `Date.now()` is the test's own time here, which was never moved, so `untilNoon` has to be
  // added again. The further 11 minutes bring up the access code.
  await page.clock.setSystemTime(Date.now() + untilNoon + 11 * MINUTE);
  await page.evaluate(() => dolvenikPhone?.lifecycle?.moveTo('active'));
  await held[0]?.continue();
  await expect(heading(page, 'Введи код доступа')).toBeVisible();
  await enterCode(page);
  await expect(button(page, 'Закончить смену')).toBeEnabled();
  expect(held).toHaveLength(1);
});

test('a colleague’s account stays in the tab, and the next seller finds nothing of it', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/401/);
  await signIn(page, '9580000002');
  await signInForShifts(page, '9580000045');
  await expect(button(page, 'Подтвердить местоположение')).toBeVisible();

  // An hour at the back end ages the tokens; the check below wants to see that a refresh succeeded
  // before the sign-out.
  await backEnd.passTime(3600);
  await handPhoneTo(page, '9580000046');
  const calls = await backEnd.requests();
  // The colleague's sign-in is the one call to this service: changing sellers must not sign
  // anybody in to the shifts.
  expect(calls.filter(({ path }) => path.includes('/connect/'))).toHaveLength(1);
  for (const ending of ['/auth/token/refresh', '/auth/logout']) {
    // The last call of each kind must have succeeded. If there was none, `undefined` fails the
    // comparison.
    expect(calls.findLast(({ path }) => path.endsWith(ending))?.status).toBe(200);
  }

  await signInForShifts(page);
  await press(page, 'Начать смену');
  await expect(text(page, /^Закончится через/)).toBeVisible();
  // The shift is running, but this seller is offered no button to end it.
  await expect(button(page, 'Закончить смену')).toHaveCount(0);
});

test('a single sign-on opens the shifts; the clock runs on; a lost session asks anew', async ({
  page,
  backEnd,
  provokedErrors,
}) => {
  provokedErrors.push(/401.*workforce/, /400.*connect\/token/);
  await page.clock.install();
  await signInAtIdentityServer(page, '9580000042');
  await tab(page, 'Смены').click();
  await expect(text(page, /^Закончится через [45] ч\./)).toBeVisible();
  // At most a little under six hours were left, so this jump passes the end of the shift. The
  // single load checked below shows that the text changed by the clock and not by asking again.
  await page.clock.fastForward('06:00:00');
  await expect(text(page, /^Закончилась в \d\d:\d\d$/)).toBeVisible();
  const loads = await backEnd.callsTo('/WorkShifts');
  expect(loads).toHaveLength(1);

  await backEnd.misbehave({ path: FACTS, answer: { status: 401, json: {} } });
  // The refused fact makes the app try for a new token, and that fails as well. With both gone the
  // session is lost, and the form must come up once, with no shift left behind it.
  await backEnd.misbehave({ path: '/connect/token', times: 1, answer: { status: 400, json: {} } });
  await press(page, 'Закончить смену');
  await expect(heading(page, 'Вход на портал')).toHaveCount(1);
  await expect(page.getByTestId('Shift.current')).toHaveCount(0);

  await signInForShifts(page, '9580000002');
  await expect(text(page, NO_SHIFTS)).toBeVisible();
});
