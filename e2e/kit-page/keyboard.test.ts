/*
 * Checks that the space key changes the state of the listed controls, and that a form field in use
 * stays visible when the space around it shrinks. The first part makes one test from each row of a
 * table: it finds the control by role and name in the Controls section and compares its state
 * before and after one press. The second part works on the FormPage section, where a shorter
 * viewport plays the keyboard.
 */
import { expect, test } from './kit';

for (const { role, name, state } of [
  { role: 'checkbox', name: 'Согласен с условиями', state: 'aria-checked' },
  { role: 'checkbox', name: 'Мужской', state: 'aria-checked' },
  { role: 'radio', name: 'Да', state: 'aria-checked' },
  { role: 'tab', name: 'В работе', state: 'aria-selected' },
  { role: 'switch', name: 'Без квартиры', state: 'checked' },
  { role: 'button', name: 'Подробнее', state: 'aria-expanded' },
] as const) {
  test(`the space key presses the ${role} "${name}" once`, async ({ page }) => {
    await page.goto('/?part=Controls');
    const control = page.getByRole(role, { name });
    // An input answers with its live `checked` property and ignores the name in `state`; other
    // elements answer with that ARIA attribute.
    const read = () =>
      control.evaluate(
        (element, attribute) =>
          element instanceof HTMLInputElement ? element.checked : element.getAttribute(attribute),
        state,
      );
    const before = await read();
    await control.press('Space');
    // Polls because the page redraws some time after the key press, so a single read could still
    // see the old state.
    await expect.poll(read).not.toBe(before);
  });
}

test('the field in use stays in sight when the keyboard or late content takes its place', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/?part=FormPage');
  const field = page.getByLabel('Поле 6', { exact: true });
  await field.tap();
  await page.setViewportSize({ width: 360, height: 340 });
  await expect(field).toBeInViewport({ ratio: 1 });
  // The first letter makes the section insert a 200-point block above the fields, which pushes
  // this one down: that is the late content.
  await field.pressSequentially('а');
  await expect(field).toBeInViewport({ ratio: 1 });
});
