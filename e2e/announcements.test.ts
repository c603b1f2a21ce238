/*
 * Holds back the profile to compare the home's layout before and after it arrives, then follows an
 * announcement to its page and through a lost connection.
 */
import { expect, test } from './app';
import { heading, press, text } from './screen';
import { signIn } from './signIn';

const announcement = {
  infoBlockButtonText: 'За что начисляются бонусы',
  linkForWebview: '{backEnd}/info-pages/bonuses?user=',
  infoBlockPageTitle: 'Бонусы',
  appendUserIdToUrl: true,
};

test('nothing moves when the home has loaded, and an announcement opens its page', async ({
  page,
  backEnd,
}) => {
  await backEnd.setRemoteValue('infoBlock', JSON.stringify([announcement]));
  let letProfileCome = () => {};
  const profileMayCome = new Promise<void>((resolve) => {
    letProfileCome = resolve;
  });
  // Set before the sign-in, so that the first request for the profile already waits until
  // letProfileCome resolves the promise.
  await page.route('**/auth/secured/user', (route) => profileMayCome.then(() => route.continue()));
  await signIn(page);
  const title = heading(page, 'Обслуживание клиентов');
  const placeWhileLoading = await title.boundingBox();
  letProfileCome();
  await expect(text(page, /Продать\s+SIM-карту/)).toBeVisible();
  // Equal boxes mean that what came with the profile has neither pushed the title nor resized it.
  expect(await title.boundingBox()).toEqual(placeWhileLoading);

  await press(page, announcement.infoBlockButtonText);
  const words = page.frameLocator('iframe[title="Бонусы"]').getByText('580000001');
  await expect(words).toBeVisible();
  await page.context().setOffline(true);
  await expect(text(page, 'Нет соединения')).toBeVisible();
  await page.context().setOffline(false);
  // The same words must be there again once the connection is back, without the page being opened
  // anew by the test.
  await expect(words).toBeVisible();
  await press(page, 'Назад');
  await expect(title).toBeVisible();
});
