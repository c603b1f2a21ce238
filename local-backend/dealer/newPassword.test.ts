/*
 * Tests the reset link from the refusals to the new password, through the same calls that a device
 * makes. The steps build on one another within one world, which is why the back end is reset
 * before the test.
 */
import { controlOf } from '../control';
import { phone, serverForTests } from '../testing/phone';

const address = serverForTests();
beforeEach(() => controlOf(address()).reset());

test('the link in a letter lets a dealer choose a new password once', async () => {
  const device = phone('first', 'dealer');
  const choose = async (uuid: string, newPassword: string) => {
    const body = { uuid, newPassword };
    return (await device.call('POST', '/gw/public/auth/user/password/reset', body)).answer;
  };
  const signIn = async (password: string) => {
    const credentials = { username: 'orlova@dealer.example', password };
    return (await device.call('POST', '/gw/public/auth/user/login', credentials)).answer.data
      .result;
  };

  expect(await choose('13', 'Salon-2077')).toMatchObject({ hasErrors: true });
  // A password that is refused doesn't use up the link, so the next line can still succeed with
  // the same id.
  expect(await choose('12', 'short')).toMatchObject({ hasErrors: true });
  expect(await choose('12', 'Salon-2077')).toEqual({ hasErrors: false, errors: [] });
  expect(await signIn('Dolvenik-1')).toBe('WRONG_CREDENTIALS');
  expect(await signIn('Salon-2077')).toBe('SUCCESS');
  expect(await choose('12', 'Salon-2078')).toMatchObject({ hasErrors: true });
});
