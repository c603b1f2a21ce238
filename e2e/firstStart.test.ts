/*
 * Checks the offer to download the recognition database: accepted, it leads through the progress
 * bar to the sign-in and is not repeated after a reload; declined, it disappears.
 */
import { expect, test } from './app';
import { heading } from './screen';

// On a screen this small, the download button must still be wholly visible when the pictures are
// missing.
test.use({ viewport: { width: 360, height: 640 } });

const DRAWINGS = 'svg:has(animateTransform)';

test('a box opens while the recognition database is downloaded', async ({ page }) => {
  await page.goto('/');
  await expect(page.locator(DRAWINGS)).toHaveCount(2);
  await page.getByRole('button', { name: 'Скачать' }).tap();
  await expect(page.getByRole('progressbar', { name: 'Загружено' })).toBeVisible();
  // What comes out of the opened box.
  await expect(page.locator(DRAWINGS)).toHaveCount(3);
  await expect(page.getByRole('progressbar', { name: 'Загружено' })).toBeHidden();

  // With the database there, the next start begins with the sign-in.
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
  await page.reload();
  await expect(heading(page, 'Авторизация продавца')).toBeVisible();
});

test('the offer does without its pictures when they cannot be loaded', async ({
  page,
  provokedErrors,
}) => {
  provokedErrors.push(/ERR_FAILED/);
  await page.route(/RegulaAnimation/, (route) => route.abort());
  // Waits from before `goto`, so the failed request cannot be missed, and the layout is judged
  // only after it.
  const failure = page.waitForEvent('requestfailed');
  await page.goto('/');
  await failure;
  await expect(page.getByRole('button', { name: 'Скачать' })).toBeInViewport({ ratio: 1 });
  await page.getByRole('button', { name: 'В другой раз' }).tap();
  await expect(page.getByText('Необходимо скачать модуль')).toBeHidden();
});
