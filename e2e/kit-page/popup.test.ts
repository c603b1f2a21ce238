/*
 * Tests how the sheets of the Popup section answer to a finger and to the keyboard. `open` shows a
 * sheet and measures it at rest, `pull` drags it by touch events and measures how far it followed,
 * and the table of cases combines the two to tell closing pulls from those that leave the sheet in
 * place. The last test walks the focus through opening, tabbing, leaving and closing.
 */
import type { Page } from '@playwright/test';
import { pageTime } from '../clock';
import { expect, test } from './kit';

/**
 * Matches the end of the test id, so one locator serves sheets with different ids. It is looked up
 * again at each use, which lets the same call find nothing once the sheet is closed.
 */
const sheetOf = (page: Page) => page.getByTestId(/\.Sheet\$/);

/** Opens a sheet; hands back where it lies once it has come to rest. */
async function open(page: Page, name: string) {
  await page.goto('/?part=Popup');
  await page.getByRole('button', { name, exact: true }).tap();
  const sheet = sheetOf(page);
  await sheet.waitFor();
  // Compares the top edge with its value 100 ms earlier until the two agree. `NaN` equals nothing,
  // so the first comparison always lets the loop start.
  await sheet.evaluate(async (element) => {
    const top = () => element.getBoundingClientRect().top;
    for (let last = Number.NaN; last !== top(); ) {
      last = top();
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  });
  const box = await sheet.boundingBox();
  if (!box) throw new Error('The sheet is not on the screen');
  return { top: box.y, height: box.height };
}

/** Pulls with a real finger; hands back how far the sheet had come when the finger was lifted. */
async function pull(page: Page, from: number, distance: number) {
  // Touches go through the DevTools protocol, which ties this helper to Chromium.
  const screen = await page.context().newCDPSession(page);
  // The protocol wants an empty list of points when the finger is lifted, hence `touchEnd` is sent
  // without `y`.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 60, y }] : [] });
  const top = async () => (await sheetOf(page).boundingBox())?.y ?? Number.NaN;

  const before = await top();
  await touch('touchStart', from);
  // Moves in ten equal steps, as a finger would: from 300 over 200 points it passes 320, 340 and
  // so on to 500.
  for (let step = 1; step <= 10; step += 1) await touch('touchMove', from + (distance * step) / 10);
  // Gives the page time to draw the last move. The reading has to come before `touchEnd`, after
  // which the sheet closes or settles back.
  await pageTime(page, 50);
  const followed = (await top()) - before;
  await touch('touchEnd');
  return followed;
}

// `part` is a share of the sheet's height: on a sheet of 400, 0.15 is a pull of 60 that must leave
// it open and 0.25 a pull of 100 that must close it. Where `isFollowed` is false the sheet must
// not move at all, because the pull starts below the header or inside a scrolling list.
for (const { name, from, part, isFollowed = true, isClosed } of [
  { name: 'children', from: 200, part: 0.15, isClosed: false },
  { name: 'children', from: 200, part: 0.25, isClosed: true },
  { name: 'closeBySwipeInHeader', from: 200, part: 0.25, isFollowed: false, isClosed: false },
  { name: 'closeBySwipeInHeader', from: 30, part: 0.25, isClosed: true },
  { name: 'long list', from: 200, part: 0.25, isFollowed: false, isClosed: false },
]) {
  const outcome = isClosed ? 'closes' : 'stays';
  test(`"${name}" pulled ${from} points below its top by ${part} ${outcome}`, async ({ page }) => {
    const { top, height } = await open(page, name);
    const distance = height * part;
    const followed = await pull(page, top + from, distance);
    // With 0 digits the match allows a difference of less than half a point.
    expect(followed).toBeCloseTo(isFollowed ? distance : 0, 0);

    // Leaves time for the closing or returning movement to end, as the position is then read once
    // and compared exactly.
    await pageTime(page, 600);
    if (isClosed) await expect(sheetOf(page)).toHaveCount(0);
    else expect((await sheetOf(page).boundingBox())?.y).toBe(top);
  });
}

test('the keyboard stays in an open sheet, closes it and comes back', async ({ page }) => {
  await page.goto('/?part=Popup');
  await page.getByRole('button', { name: 'twoButtonsMode' }).press('Enter');
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Продолжить оформление' })).toBeFocused();
  // Tries to put the focus on a button behind the sheet; the dialog has to take it back.
  await page.getByRole('button', { name: 'children' }).focus();
  await expect(page.getByRole('dialog')).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Closing returns the focus to the button that opened the sheet, so a keyboard user goes on from
  // the same place.
  await expect(page.getByRole('button', { name: 'twoButtonsMode' })).toBeFocused();
});
