/*
 * Checks the ARIA attributes that a loading button and a progress bar expose. Each row gives a
 * section, a selector and the expected values; a key of `state` gets the prefix `aria-`, so
 * `valuenow: '3'` expects `aria-valuenow="3"`.
 */
import { expect, test } from './kit';

for (const { part, element, state } of [
  { part: 'Button', element: '[role="button"]:has([role="progressbar"])', state: { busy: 'true' } },
  {
    part: 'ProgressBar',
    element: '[aria-label="Шаг 3 из 8"]',
    state: { valuemin: '0', valuenow: '3', valuemax: '8' },
  },
]) {
  test(`${part} tells its state to a screen reader`, async ({ page }) => {
    await page.goto(`/?part=${part}`);
    for (const [name, value] of Object.entries(state)) {
      // The Button section draws a loading button for each type, and without `first()` the locator
      // would match several and fail.
      await expect(page.locator(element).first()).toHaveAttribute(`aria-${name}`, value);
    }
  });
}
