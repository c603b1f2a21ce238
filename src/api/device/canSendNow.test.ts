import { store } from '@/app/store/store';
import { playBackEnd } from '@/testing/backEnd';
import { phone } from '@/testing/phone';
import { setValue } from '../protectedStore';
import { canSendNow, NO_CONNECTION } from './canSendNow';

const renewals: Record<string, Awaited<ReturnType<Parameters<typeof playBackEnd>[0]>>> = {
  granted: { body: { data: { result: 'SUCCESS', token: 'new' } } },
  refused: { status: 401, text: '' },
  'a gateway’s page': { status: 502, text: '<html>' },
};

test.each([
  ['the back end', {}, true],
  ['the back end, which is in trouble', { status: 500, body: { message: 'Ошибка' } }, true],
  ['a hotel’s sign-in', { text: '<!doctype html>' }, false],
  ['a gateway', { status: 502, text: '<html>' }, false],
  ['nobody', 'no answer', false],
  ['the end of the session', 'refused', true],
  ['an expired session that is renewed', 'granted', true],
  ['an expired session that nobody renews', 'a gateway’s page', false],
] as const)('%s (%j) lets a step be sent: %s', async (_, answer, canSend) => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  phone('network').isConnected = true;
  await setValue('token', 'old');
  playBackEnd(({ path, headers }) => {
    if (typeof answer !== 'string' || answer === 'no answer') return answer;
    if (path.endsWith('/refresh')) return renewals[answer] ?? {};
    return { status: headers.Authorization === 'Bearer new' ? 200 : 401, text: '' };
  });
  expect(await canSendNow()).toBe(canSend);
  const { errorMessage, isLoading } = store.getState().app;
  expect([errorMessage === NO_CONNECTION, isLoading]).toEqual([!canSend, false]);
});
