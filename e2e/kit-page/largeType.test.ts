/*
 * Checks that texts are not cut off or covered when their type is 1.3 times larger, on a screen of
 * 360 by 640. Each test opens a section, brings it to the state of interest, enlarges the texts
 * then present and measures the result. Text drawn after `enlarge` keeps its normal size, so the
 * order of these steps matters.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './kit';

test.use({ viewport: { width: 360, height: 640 } });

/** Does to the page what a phone does whose owner has enlarged its type. */
const enlarge = (page: Page) =>
  page.evaluate(() => {
    // Reads every size before changing one, since font size is inherited: a nested text read after
    // its parent had grown from 16 to 20.8 could end at 27.04.
    const texts = [...document.querySelectorAll<HTMLElement>('[dir="auto"]')].map((element) => ({
      element,
      size: Number.parseFloat(getComputedStyle(element).fontSize),
    }));
    for (const { element, size } of texts) element.style.fontSize = `${size * 1.3}px`;
  });

test('in large type the period filters show whole months and dates', async ({ page }) => {
  // The clock has to be set before the page loads, because the expected month and dates are those
  // of this day.
  await page.clock.setFixedTime('2026-09-26T12:00:00');
  await page.goto('/?part=Dates');
  await enlarge(page);

  const month = page.getByText('сентябрь');
  // A clipped word has a scroll width above its client width, so a difference of 0 means that the
  // whole month fits.
  expect(await month.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
  for (const name of ['Начало', 'Конец']) {
    const field = page.getByRole('button', { name });
    const date = await field.getByText('26.09.2026').boundingBox();
    const calendar = await field.locator('img').boundingBox();
    // The right edge of the date must lie left of the calendar icon: a date at 20 that is 90 wide
    // ends at 110, and the icon has to start beyond that.
    expect(date && calendar && date.x + date.width).toBeLessThan(calendar?.x ?? 0);
  }
});

test('in large type a full-screen popup shows its whole text and its buttons', async ({ page }) => {
  await page.goto('/?part=PopupFullScreen');
  await page.getByRole('button', { name: 'Two buttons' }).tap();
  // Comes after the tap so that the popup's own texts are in the document and get enlarged too.
  await enlarge(page);
  const popup = page.getByRole('dialog', { name: 'Торговая точка недействительна' });
  await expect(popup.getByText('без функций обслуживания')).toBeInViewport({ ratio: 0.99 });
  await expect(popup.getByText('Продолжить без обслуживания')).toBeInViewport({ ratio: 0.99 });
});
