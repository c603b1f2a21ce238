/*
 * Checks that a session check puts the loader back to its earlier state, be it shown or hidden,
 * instead of just hiding it.
 */
import { toggleAppLoadingAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { checkToken } from './session';

test.each([true, false])('the session check leaves the loader as it found it: %s', async (isUp) => {
  playBackEnd(() => ({}));
  store.dispatch(toggleAppLoadingAction(isUp));
  await checkToken();
  expect(store.getState().app.isLoading).toBe(isUp);
});
