/*
 * Holds canSendNow to its verdict for many answers that the session check can meet: a working back
 * end, one in trouble, pages of strangers, silence and an expired token. The played back end
 * answers both the check and the renewal of the token, so one row can run through several
 * requests. The last test covers the call for an update, where the verdict is false but no message
 * may appear.
 */
import * as navigation from '@/app/navigation/navigationService';
import { hideErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { setValue } from '../protectedStore';
import { canSendNow, NO_CONNECTION } from './canSendNow';

/**
 * What the renewal of the token brings, keyed by the third kind of answer in the table below: a
 * name instead of a response.
 */
const renewals: Record<string, Awaited<ReturnType<Parameters<typeof playBackEnd>[0]>>> = {
  granted: { body: { data: { result: 'SUCCESS', token: 'new' } } },
  refused: { status: 401, text: '' },
  'a gateway’s page': { status: 502, text: '<html>' },
};

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  phone('network').isConnected = true;
  await setValue('token', 'old');
});

test.each([
  ['the back end', {}, true],
  ['the back end, which is in trouble', { status: 500, body: { message: 'Ошибка' } }, true],
  ['a back end whose check alone is broken', { status: 404, text: '' }, true],
  ['a back end that has no time for the check', { status: 429, text: '' }, true],
  ['a hotel’s sign-in', { text: '<!doctype html>' }, false],
  ['a filter', { status: 403, text: '<html>' }, false],
  ['a gateway', { status: 503, body: { message: 'Ведутся работы' } }, false],
  ['nobody', 'no answer', false],
  ['the end of the session', 'refused', true],
  ['an expired session that is renewed', 'granted', true],
  ['an expired session that nobody renews', 'a gateway’s page', false],
] as const)('%s (%j) lets a step be sent: %s', async (_, answer, canSend) => {
  playBackEnd(({ path, headers }) => {
    if (typeof answer !== 'string' || answer === 'no answer') return answer;
    if (path.endsWith('/refresh')) return renewals[answer] ?? {};
    // Only the renewed token passes: "Bearer old" gets 401, "Bearer new" gets 200.
    return { status: headers.Authorization === 'Bearer new' ? 200 : 401, text: '' };
  });
  expect(await canSendNow()).toBe(canSend);
  const { errorMessage, isLoading } = store.getState().app;
  expect([errorMessage === NO_CONNECTION, isLoading]).toEqual([!canSend, false]);
});

test('nothing is sent behind the screen that asks for an update, nor said over it', async () => {
  // An earlier row may have left its message in the store, and the check for undefined below would
  // then fail.
  store.dispatch(hideErrorMessageAction());
  jest.spyOn(navigation, 'getCurrentRouteName').mockReturnValue('UpdateRequired');
  playBackEnd(() => ({ status: 426 }));
  expect(await canSendNow()).toBe(false);
  expect(store.getState().app.errorMessage).toBeUndefined();
});
