import { expect, test } from './app';

test('the app opens on a new phone with the sign-in screen', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Войти' })).toBeVisible();
});
