/*
 * Leads a seller from a phone number to a session: it tells which step comes next, sets the
 * password, checks it, and then renews or ends the session. What is allowed depends on the
 * seller's standing, which choosePassword turns into 'registered', the one standing that can log
 * in with a password. Wrong passwords are counted per seller, and sessions are kept by
 * sellerSessions. Refusals of a step are thrown, while a failed login or renewal is an ordinary
 * answer with a result in its data.
 */
import { call } from '../core/call';
import { expectNoHeader } from '../core/headers';
import { tenDigits, tenDigitsAsNumber } from '../core/phones';
import { optional, record, text, textLike } from '../core/shapes';
import { memory, type World } from '../core/world';
import { hasEveryKind, isLongEnough } from '../people/password';
import { type Seller, sellerByPhone, sellerSessions } from '../people/sellers';
import { done, refused } from './answers';
import { app, signedIn } from './doors';
import { isConfirmed, refuseWhileBlocked, sendCode } from './smsCodes';

const BLOCKED = 'Учетная запись пользователя заблокирована. Обратись к своему дилеру';
const MOST_WRONG_PASSWORDS = 5;

/** Wrong passwords in a row; a recovery forgives them. */
const wrongPasswords = memory(() => new WeakMap<Seller, number>());

const isBlocked = ({ standing }: Seller) =>
  standing === 'blocked' || standing === 'blocked for inactivity';

/**
 * The block for too many codes is looked at first, so it hides the seller's standing while it
 * lasts. Only an invited seller gets a code and a success; for the others the title of the refusal
 * says where they stand.
 */
function checkPhone(world: World, phoneNumber: string) {
  refuseWhileBlocked(world, phoneNumber);
  switch (sellerByPhone(world, phoneNumber)?.standing) {
    case 'registered':
      throw refused({ resultTitle: 'Авторизация', resultInfo: 'Номер уже зарегистрирован' });
    case 'without password':
      throw refused({ resultTitle: 'Пароль', resultInfo: 'Нужно задать пароль' });
    case 'blocked':
      throw refused({ resultTitle: 'Заблокирован', resultInfo: BLOCKED });
    case 'blocked for inactivity':
      throw refused({ resultTitle: 'Заблокирован по неактивности', resultInfo: BLOCKED });
    case 'invited':
      sendCode(world, phoneNumber, 'ENTER');
      return done();
    // Also reached by a number that no seller has, since its standing is undefined.
    default:
      throw refused({ resultTitle: 'Регистрация', resultInfo: 'Номер не зарегистрирован' });
  }
}

/**
 * Returned and not thrown, so the caller finds the reason in data.result.
 */
const loginRefused = (result: string, resultDescription: string) => ({
  success: false,
  data: { result, resultDescription },
});

function logIn(world: World, phoneNumber: string, password: string, deviceId: string) {
  const seller = sellerByPhone(world, phoneNumber);
  // Password login is for registered sellers without the single sign-on. A blocked seller is told
  // so; the rest, from an unknown number to a seller who has yet to choose a password, share one
  // answer.
  if (seller?.standing !== 'registered' || seller.usesSingleSignOn) {
    return seller && isBlocked(seller)
      ? loginRefused('USER_IS_NO_ACTIVE_BLOCKED', BLOCKED)
      : loginRefused('USER_NOT_FOUND', 'Вход по паролю для этого номера невозможен');
  }
  const mistakes = wrongPasswords(world).get(seller) ?? 0;
  // Tested before the password, so after five mistakes even the right one is refused. The fifth
  // mistake itself is still answered with WRONG_PASSWORD.
  if (mistakes >= MOST_WRONG_PASSWORDS) {
    return loginRefused('TOO_MANY_LOGIN_ATTEMPTS', 'Закончились попытки ввода пароля');
  }
  if (password !== seller.password) {
    wrongPasswords(world).set(seller, mistakes + 1);
    return loginRefused('WRONG_PASSWORD', 'Неверный пароль');
  }
  // Only mistakes in a row count: four wrong passwords and then the right one bring the count back
  // to none.
  wrongPasswords(world).delete(seller);
  // The session has to begin first, as the token is issued for it.
  const session = sellerSessions.begin(world, seller, deviceId);
  const token = sellerSessions.tokenFor(world, session);
  return { success: true, data: { result: 'SUCCESS', token } };
}

function choosePassword(world: World, seller: Seller, password: string) {
  // Comes before any change, so a refused password leaves the seller as before.
  if (!isLongEnough(password) || !hasEveryKind(password)) {
    throw refused({ resultInfo: 'Пароль не отвечает требованиям' });
  }
  seller.password = password;
  // This opens the login to the seller, whichever standing came before. Callers therefore have to
  // turn away blocked sellers themselves, or a new password would lift the block.
  seller.standing = 'registered';
  // Without this, a seller who ran out of attempts would stay locked out despite the new password.
  wrongPasswords(world).delete(seller);
  return done();
}

/**
 * The calls made before there is a session pass through app; the last two need signedIn, which
 * also hands them the caller.
 */
export const signIn = [
  call('POST /auth/public/auth/enter', app, { body: tenDigitsAsNumber }, ({ body, world }) =>
    checkPhone(world, body),
  ),

  call(
    'GET /oidctoggleservice/api/v1/users/:login/isOidc',
    app,
    {},
    ({ path, world }) => sellerByPhone(world, path.login)?.usesSingleSignOn ?? false,
  ),

  call(
    'POST /auth/public/auth/login',
    app,
    { body: record({ phoneNumber: tenDigits, password: text, deviceId: textLike(/./, 'an id') }) },
    ({ body, world }) => logIn(world, body.phoneNumber, body.password, body.deviceId),
  ),

  call(
    'POST /auth/public/auth/password',
    app,
    { body: record({ phoneNumber: tenDigits, password: text }) },
    ({ body, world }) => {
      // Serves the first password alone; a registered seller is refused here and has to go through
      // the recovery.
      const seller = sellerByPhone(world, body.phoneNumber);
      if (seller?.standing !== 'without password') {
        throw refused({ resultInfo: 'Для этого номера нельзя задать первый пароль' });
      }
      return choosePassword(world, seller, body.password);
    },
  ),

  call(
    'POST /auth/public/auth/recovery',
    app,
    { body: record({ phoneNumber: tenDigits, password: text, smsUuid: text }) },
    ({ body, world }) => {
      const seller = sellerByPhone(world, body.phoneNumber);
      // An unknown number and an unconfirmed one get the same answer.
      if (!seller || !isConfirmed(world, body.phoneNumber, 'RECOVERY', body.smsUuid)) {
        throw refused({ resultInfo: 'Номер не был подтверждён по sms' });
      }
      // Has to stand before choosePassword, which would make a blocked seller registered again.
      if (isBlocked(seller)) throw refused({ resultInfo: BLOCKED });
      return choosePassword(world, seller, body.password);
    },
  ),

  call(
    'POST /auth/public/auth/token/refresh',
    (headers) => {
      // The token to renew belongs in the body, so a request that also brings an Authorization
      // header is turned down before the app itself is checked.
      expectNoHeader(headers, 'Authorization');
      return app(headers);
    },
    { body: record({ accessToken: optional(text) }) },
    ({ body, world }) => {
      const found = sellerSessions.find(world, body.accessToken ?? '');
      const seller = found?.session.owner;
      // A session of the single sign-on is renewed by the identity server.
      if (!found?.isRenewable || !seller || seller.usesSingleSignOn || isBlocked(seller)) {
        // An ended session can still be found, which is how the phone learns whether another
        // device took over or the session simply ended.
        const resultDescription =
          found?.session.end === 'signed in elsewhere'
            ? 'Выполнен вход с другого устройства'
            : 'Сессия завершена. Войди снова';
        return { data: { result: 'FAILED', resultDescription } };
      }
      // The new token is for the same session. No other one begins, so a renewal doesn't push out
      // any device.
      return { data: { result: 'SUCCESS', token: sellerSessions.tokenFor(world, found.session) } };
    },
  ),

  call('GET /auth/secured/user/session/check', signedIn, {}, () => done()),

  call('GET /auth/secured/auth/logout', signedIn, {}, ({ caller }) => {
    // Marks the session itself, so each token issued for it stops working, including those from a
    // renewal.
    caller.session.end = 'signed out';
    return done();
  }),
];
