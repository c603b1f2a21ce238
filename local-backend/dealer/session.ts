/*
 * Signs dealers in and out and renews their tokens. Login begins a session and returns a token for
 * it; refresh finds the session behind a token and issues another for the same session; logout
 * marks the session as ended. Failed logins and renewals come back as ordinary answers with a
 * result code, not as refusals.
 */
import { call } from '../core/call';
import { record, text } from '../core/shapes';
import { dealerByEmail, dealerSessions } from '../people/dealers';
import { notSignedIn, signedIn } from './doors';

export const session = [
  call(
    'POST /gw/public/auth/user/login',
    notSignedIn,
    { body: record({ username: text, password: text }) },
    ({ body, caller, world }) => {
      const dealer = dealerByEmail(world, body.username);
      // An unknown email gives undefined here, which differs from any text, so it gets the same
      // answer as a wrong password. Below this check the dealer is known to exist.
      if (dealer?.password !== body.password) {
        return {
          data: { result: 'WRONG_CREDENTIALS', resultDescription: 'Неверный email или пароль' },
        };
      }
      // Expiry is reported only after the password has matched, and no session is begun.
      if (dealer.isPasswordExpired) {
        return {
          data: {
            result: 'USER_PASSWORD_EXPIRED',
            resultDescription: 'Срок действия пароля истек',
          },
        };
      }
      const begun = dealerSessions.begin(world, dealer, caller.deviceId);
      return { data: { result: 'SUCCESS', token: dealerSessions.tokenFor(world, begun) } };
    },
  ),

  call(
    'POST /gw/public/auth/user/token/refresh',
    notSignedIn,
    { body: record({ token: text }) },
    ({ body, world }) => {
      const found = dealerSessions.find(world, body.token);
      if (!found?.isRenewable) {
        return { result: 'FAILED', resultDescription: 'Сессия завершена. Войдите снова' };
      }
      return { result: 'SUCCESS', token: dealerSessions.tokenFor(world, found.session) };
    },
  ),

  call(
    'POST /gw/secured/auth/user/logout/:reason',
    signedIn,
    { body: record({}) },
    ({ caller }) => {
      caller.session.end = 'signed out';
    },
  ),
];
