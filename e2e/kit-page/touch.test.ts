/*
 * Touches the kit page as fingers do: a double tap on a button that opens a sheet, a press under
 * the message banner, and digits typed so fast that the touches overlap. For the sheet and the
 * digits, places are measured first and then touched as bare coordinates, so a touch lands on
 * whatever lies there at that moment.
 */
import type { Locator, Page } from '@playwright/test';
import { doubleTap } from '../clock';
import { expect, test } from './kit';

async function middleOf(part: Locator) {
  const box = await part.boundingBox();
  if (!box) throw new Error('This is not on the screen');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

for (const pause of [50, 200]) {
  test(`a double tap with a pause of ${pause} ms opens a sheet and leaves it open`, async ({
    page,
  }) => {
    // Comes before the page loads, so that its timers run on the clock of the test.
    await page.clock.install();
    await page.goto('/?part=Popup');
    const { x, y } = await middleOf(page.getByRole('button', { name: 'twoButtonsMode' }));
    await doubleTap(page, { x, y }, pause);
    await expect(page.getByRole('dialog')).toBeVisible();

    // A single later tap at the same point does close the sheet, so the second tap of the pair was
    // ignored for its timing, not for its place.
    await page.touchscreen.tap(x, y);
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });
}

test('what lies under the message banner can be pressed', async ({ page }) => {
  await page.goto('/?part=ScreenWrapper');
  await page.getByRole('button', { name: 'Banner at the top' }).tap();
  // Without exact the name would match "Error of a server" and "Error and back" too.
  await page.getByRole('button', { name: 'Error', exact: true }).filter({ visible: true }).tap();
  await expect(page.getByText('Что-то пошло не так').filter({ visible: true })).toBeInViewport();
  await page.getByRole('button', { name: 'Назад' }).filter({ visible: true }).tap();
  await expect(page.getByRole('heading', { name: 'Первый экран' })).toBeVisible();
});

/** Types with two thumbs: each key is touched while the one before is still held. */
async function typeOverlapping(page: Page, keys: string) {
  const screen = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });

  // Measured up front, so that nothing but touches happens between the first press and the last
  // release. The id is the place in the string, not the digit: the two ones of 121 are different
  // fingers.
  const fingers = [];
  for (const [id, key] of [...keys].entries()) {
    const place = await middleOf(page.getByRole('button', { name: key, exact: true }));
    fingers.push({ ...place, id });
  }
  let held: typeof fingers = [];
  // For 1234 this sends: start 1, start 1 and 2, end 1, start 2 and 3, end 2, start 3 and 4, end
  // 3. The last finger is still held after the loop and needs an end of its own.
  for (const finger of fingers) {
    await touch('touchStart', [...held, finger]);
    if (held.length > 0) await touch('touchEnd', held);
    held = [finger];
  }
  await touch('touchEnd', held);
}

test('a code typed with two thumbs has all its digits, in their order', async ({ page }) => {
  await page.goto('/?part=PinComponent');
  // One digit short of a whole code, so that the count stays on the screen to be read.
  await typeOverlapping(page, '121');
  await expect(page.getByLabel('Введено цифр: 3 из 4')).toBeVisible();
  for (let digit = 3; digit > 0; digit -= 1) await page.getByLabel('Удалить').tap();
  await expect(page.getByLabel('Введено цифр: 0 из 4')).toBeVisible();

  await typeOverlapping(page, '1234');
  // The count says nothing about order; that the code is accepted does.
  await expect(page.getByText('Код верный')).toBeVisible();
});
