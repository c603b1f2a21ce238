import { randomUUID } from 'node:crypto';
import { call } from '../core/call';
import { send } from '../core/messages';
import { record, text } from '../core/shapes';
import { memory } from '../core/world';
import { dealerByEmail } from '../people/dealers';
import { hasEveryKind, isLongEnough } from '../people/password';
import { notSignedIn, refusal } from './doors';

/** A letter with this id is out at every start. */
export const FIRST_RESET_ID = '12';

/** Opens the browser version as the link in a letter opens the app on a phone. */
export const resetLinkPath = (id: string) => `/?link=https://links.localhost/reset-password/${id}`;

/** Who may choose a new password, by the id at the end of the link in a letter. It is good for once. */
const resetIds = memory(() => new Map([[FIRST_RESET_ID, 'orlova@dealer.example']]));

const refused = (reason: string) => ({ hasErrors: true, errors: [reason] });

export const newPassword = [
  call(
    'POST /gw/public/auth/user/password/recovery',
    notSignedIn,
    { body: record({ username: text }) },
    ({ body, world, origin }) => {
      const dealer = dealerByEmail(world, body.username);
      if (!dealer) throw refusal(404, 'Пользователь не найден');
      const code = randomUUID();
      resetIds(world).set(code, dealer.email);
      send(world, {
        to: dealer.email,
        code,
        text: `Новый пароль: ${origin}${resetLinkPath(code)}`,
      });
    },
  ),

  call(
    'POST /gw/public/auth/user/password/reset',
    notSignedIn,
    { body: record({ uuid: text, newPassword: text }) },
    ({ body, world }) => {
      const dealer = dealerByEmail(world, resetIds(world).get(body.uuid) ?? '');
      if (!dealer) return refused('Ссылка больше не действует');
      if (!isLongEnough(body.newPassword) || !hasEveryKind(body.newPassword)) {
        return refused('Пароль не отвечает требованиям');
      }
      dealer.password = body.newPassword;
      dealer.isPasswordExpired = false;
      resetIds(world).delete(body.uuid);
      return { hasErrors: false, errors: [] };
    },
  ),
];
