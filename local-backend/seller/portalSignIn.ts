/*
 * Signs a seller in with an account of the training portal. The headers are checked first, then
 * the body's shape, then the password, and a match ends in `answerWithSession`.
 */
import { call } from '../core/call';
import { expectHeader, expectNoHeader } from '../core/headers';
import { oneOf, record, text, textLike } from '../core/shapes';
import { answerWithSession, portalAccounts } from '../trainingPortal/accounts';

/**
 * A failed sign-in is returned as an ordinary body with empty tokens, not thrown, so the message
 * alone tells the reason.
 */
const noTokens = (message: string) => ({
  access_token: '',
  refresh_token: '',
  token_type: '',
  message,
});

export const portalSignIn = [
  call(
    'POST /auth/public/qiv/login',
    (headers) => {
      expectHeader(headers, 'Content-Type', /^application\/json/);
      expectHeader(headers, 'Version', /^\d+\.\d+\.\d+$/);
      expectNoHeader(headers, 'deviceId', 'Authorization');
    },
    {
      body: record({
        phoneNumber: textLike(/^(9\d{9})?$/, '10 digits or the empty text'),
        objectCode: oneOf('kumra_auth_token_v1'),
        clientId: oneOf('dol_venik'),
        grantType: oneOf('password'),
        username: text,
        password: text,
      }),
    },
    ({ body, world }) => {
      const account = portalAccounts(world).find(({ login }) => login === body.username);
      // An unknown login yields undefined here, which equals no password, so it gets the same
      // message as a wrong one. Only the first entry of `passwords` counts.
      if (account?.passwords[0] !== body.password) return noTokens('wrong username or password');
      // Comes after the password, so only someone who knows it is told that the account is a
      // learner's.
      if (account.isLearner) return noTokens('learner access denied');
      return answerWithSession(world, account);
    },
  ),
];
