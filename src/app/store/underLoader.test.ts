/*
 * The global loader is tried with overlapping holders, where steps are promises the test ends by
 * hand, so it decides who lets go first.
 */
import { checkToken } from '@/api/device/session';
import { clearUserData } from '@/api/sessionClearing';
import { store } from '@/app/store/store';
import { underLoader } from '@/app/store/underLoader';
import { playBackEnd } from '@/testing/backEnd';

const isLoaderUp = () => store.getState().app.isLoading;

test('the loader goes when nobody holds it, whoever ends first', async () => {
  playBackEnd(() => ({}));
  let end = () => {};
  const step = underLoader(
    () =>
      new Promise<void>((resolve) => {
        end = resolve;
      }),
  );
  await checkToken();
  expect(isLoaderUp()).toBe(true);
  end();
  await step;
  expect(isLoaderUp()).toBe(false);
});

test('a sign-out takes the loader down for all, and who held it takes it from nobody later', async () => {
  const ends: (() => void)[] = [];
  const hold = () => underLoader(() => new Promise<void>((resolve) => ends.push(resolve)));
  const late = hold();
  await clearUserData();
  expect(isLoaderUp()).toBe(false);
  // The loader is down, so this step begins at once and becomes the only holder.
  hold();
  // The first holder was forgotten when the second began, so its end changes nothing.
  ends[0]?.();
  await late;
  expect(isLoaderUp()).toBe(true);
  ends[1]?.();
});
