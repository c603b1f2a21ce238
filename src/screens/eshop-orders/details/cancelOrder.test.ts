/*
 * Runs cancelOrder against a played back end and checks its failures: the result is false, and the
 * store shows which message, if any, the seller gets. A token is set first, because the session is
 * compared after a failure.
 */
import { setValue } from '@/api/protectedStore';
import { SOMETHING_WENT_WRONG } from '@/api/requestParts';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { cancelOrder } from './cancelOrder';

test.each([
  [{ status: 409, body: { message: 'Заказ занят' } }, 'Заказ занят'],
  ['no answer' as const, SOMETHING_WENT_WRONG],
])('%j cancels nothing, and the seller reads "%s"', async (answer, message) => {
  await setValue('token', 'token');
  playBackEnd(() => answer);
  expect(await cancelOrder('6', { reasonId: '1' })).toBe(false);
  expect(store.getState().app).toMatchObject({ errorMessage: message, isLoading: false });
});

test('a failure that comes after the sign-out is not shown to the next person', async () => {
  await setValue('token', 'token');
  // The token changes while the request is under way, after the session was remembered, so the
  // refusal belongs to a session that has ended.
  playBackEnd(async () => {
    await setValue('token', 'of the next seller');
    return { status: 409, body: { message: 'Заказ занят' } };
  });
  expect(await cancelOrder('6', { reasonId: '1' })).toBe(false);
  expect(store.getState().app.errorMessage).toBeFalsy();
});
