/*
 * Runs the training portal's procedures: refreshing a session, registering, recovering access and
 * setting a password. Registration and recovery both end in a letter with a link, kept in
 * passwordLinks under its request id. setPassword redeems that link, and only then is a new
 * account created or an old one given its new password. Accounts and refresh tokens are kept by
 * the accounts module, while refusals found by the procedures come back as ordinary answers with
 * error 1.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { call } from '../core/call';
import { expectNoHeader } from '../core/headers';
import { send } from '../core/messages';
import type { Service } from '../core/service';
import {
  anything,
  nullable,
  number,
  oneOf,
  optional,
  record,
  text,
  textLike,
  WrongRequest,
} from '../core/shapes';
import { memory, type World } from '../core/world';
import { hasEveryKind, isLongEnough } from '../people/password';
import { outletByCode } from '../seller/outlets';
import { accountOfRefreshToken, answerWithSession, portalAccounts } from './accounts';
import { portalPages } from './pages';

/** A letter's link that lets its reader set the password of an account. */
interface PasswordLink {
  token: string;
  login: string;
  phoneNumber: string;
}

const passwordLinks = memory(() => new Map<string, PasswordLink>());

/**
 * Both a registration and a recovery come here. For a registration the login is the email address,
 * so the default recipient fits; a recovery passes the address, since it can differ from the
 * login.
 */
function sendPasswordLink(
  world: World,
  origin: string,
  link: Omit<PasswordLink, 'token'>,
  to = link.login,
) {
  const requestId = randomUUID();
  const token = randomBytes(16).toString('hex');
  // The request id finds the link, and the token must match as well. An earlier link for the same
  // login stays in the map, as each letter has its own id.
  passwordLinks(world).set(requestId, { ...link, token });
  const address = `${origin}/training-portal/token?request_id=${requestId}&token=${token}`;
  send(world, {
    to,
    text: `Логин ${link.login}. Чтобы задать пароль, открой ${address}`,
  });
}

const application = record({
  firstname: text,
  lastname: text,
  middlename: text,
  birth_date: text,
  create_date: text,
  education: number,
  email: text,
  phone: text,
  sex: text,
  pos_id: nullable(number),
});

type Application = ReturnType<typeof application>;

/** The portal judges the form itself and names each fault by a code. */
function faultsIn(world: World, form: Application) {
  const known = portalAccounts(world);
  // True marks a fault. Faults are gathered rather than stopping at the first, so the form can
  // show them together, and the codes come out in the order written here.
  const faults: Record<string, boolean> = {
    empty_firstname: !form.firstname,
    empty_lastname: !form.lastname,
    invalid_birth_date: !/^\d{4}-\d\d-\d\d$/.test(form.birth_date),
    invalid_create_date: !/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/.test(form.create_date),
    invalid_education_type: ![1, 2, 3, 4, 5, 6].includes(form.education),
    invalid_email: !/^\S+@\S+\.\S+$/.test(form.email),
    invalid_phone: !/^79\d{9}$/.test(form.phone),
    phone_already_exists: known.some(({ phoneNumber }) => `7${phoneNumber}` === form.phone),
    invalid_pos_id: !outletByCode(String(form.pos_id)),
    invalid_sex: !['m', 'w'].includes(form.sex),
  };
  return Object.keys(faults).filter((code) => faults[code]);
}

function register(world: World, origin: string, form: Application) {
  const codes = faultsIn(world, form);
  if (codes.length > 0) return { error: 1, error_codes: codes };
  // No account exists yet; the details wait in the link until a password is set. slice(1) drops
  // the leading 7, so "79580000011" is kept as "9580000011", the form that accounts use. faultsIn
  // has already made sure of the 7.
  sendPasswordLink(world, origin, { login: form.email, phoneNumber: form.phone.slice(1) });
  return { error: 0 };
}

const newPassword = record({ request_id: text, token: text, password: text });

function setPassword(
  world: World,
  { request_id, token, password }: ReturnType<typeof newPassword>,
) {
  const link = passwordLinks(world).get(request_id);
  // An unknown or already used request id gives no link, and undefined never equals the token, so
  // it gets the same answer as a wrong token.
  if (link?.token !== token) return { error: 1, message: ['invalid_token'] };
  // Looked up when the link is used, not when it was sent. Finding no account means a
  // registration, which has no earlier passwords to compare with.
  const account = portalAccounts(world).find(({ login }) => login === link.login);
  const used = account?.passwords ?? [];
  // Tests that pass leave false, which the filter removes. Passwords are stored newest first, so
  // slice(0, 3) compares with the current one and the two before it.
  const message = [
    !isLongEnough(password) && 'password_length_less_than_10',
    !hasEveryKind(password) && 'password_does_not_match_format',
    used.slice(0, 3).includes(password) && 'password_same_as_one_of_previous',
  ].filter((code) => code !== false);
  if (message.length > 0) return { error: 1, message };

  // The link is used up only now, so a password that was turned down can be corrected with the
  // same letter.
  passwordLinks(world).delete(request_id);
  // unshift keeps the newest password first, as the comparison above needs.
  if (account) account.passwords.unshift(password);
  else portalAccounts(world).push({ ...link, passwords: [password], isLearner: false });
  return { error: 0 };
}

const recovery = record({ action: oneOf('send_pass'), identificator: text });

function recover(world: World, origin: string, email: string) {
  // An account without a separate email is found by its login: "stazher" is such a one, while
  // "smirnova" is found only by her address.
  const account = portalAccounts(world).find((one) => (one.email ?? one.login) === email);
  if (!account)
    return { error: 1, message: 'unknown account', result: 'Не удалось отправить email' };
  sendPasswordLink(
    world,
    origin,
    { login: account.login, phoneNumber: account.phoneNumber },
    email,
  );
  return { error: 0 };
}

/** Every call of the portal has this one path; the query names the procedure. */
const PROCEDURES = '/custom_web_template.html';

const withoutHeaders = (headers: Headers) =>
  expectNoHeader(headers, 'Version', 'deviceId', 'Authorization');

export const trainingPortal: Service = {
  addresses: ['/training-portal'],
  // The portal's own shape for errors; the status is not repeated in the body.
  refusal: (_status, reason) => ({ error: 1, message: reason }),
  calls: [
    ...portalPages,
    call(
      `GET ${PROCEDURES}`,
      withoutHeaders,
      {
        query: record({
          object_code: oneOf('kumra_auth_token_v1'),
          client_id: oneOf('dol_venik'),
          grant_type: oneOf('refresh_token'),
          refresh_token: textLike(/^[^a-z]+$/, 'a token in capital letters'),
        }),
      },
      ({ query, world }) => {
        // The query takes the token in capitals, but randomUUID makes it in small letters and that
        // is how it is stored, so the search would fail without the conversion.
        const account = accountOfRefreshToken(world, query.refresh_token.toLowerCase());
        if (!account) return { error: 1, message: 'invalid refresh token' };
        // This also drops the account's older refresh tokens, so the one just used won't work
        // again.
        return answerWithSession(world, account);
      },
    ),
    call(
      `POST ${PROCEDURES}`,
      withoutHeaders,
      { query: record({ object_code: text, action: optional(text) }), body: anything },
      ({ query, body, world, origin }) => {
        // join turns a missing action into an empty string, and trim removes the space left
        // behind, so a recovery matches without an action. The body is accepted as anything above
        // because its shape depends on the procedure chosen here; each case checks it with its own
        // shape before using it.
        switch ([query.object_code, query.action].join(' ').trim()) {
          case 'kumra_dolvenik_registration_v1 create_request':
            return register(world, origin, application(body, 'body'));
          case 'kumra_dolvenik_registration_v1 set_password':
            return setPassword(world, newPassword(body, 'body'));
          case 'kumra_recovery_password_server':
            return recover(world, origin, recovery(body, 'body').identificator);
          default:
            throw new WrongRequest('query.object_code: there is no such procedure');
        }
      },
    ),
  ],
};
