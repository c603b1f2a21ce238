import { call } from '../core/call';
import { expectNoHeader } from '../core/headers';
import { record, text } from '../core/shapes';
import { memory } from '../core/world';
import { dealerByEmail } from '../people/dealers';
import { hasEveryKind, isLongEnough } from '../people/password';
import { app } from './doors';

/** Who may choose a new password, by the id at the end of the link in a letter. It is good for once. */
const resetIds = memory(() => new Map([['12', 'orlova@dealer.example']]));

const refused = (reason: string) => ({ hasErrors: true, errors: [reason] });

export const newPassword = [
  call(
    'POST /gw/public/auth/user/password/reset',
    (headers) => {
      expectNoHeader(headers, 'Authorization');
      return app(headers);
    },
    { body: record({ uuid: text, newPassword: text }) },
    ({ body, world }) => {
      const dealer = dealerByEmail(world, resetIds(world).get(body.uuid) ?? '');
      if (!dealer) return refused('Ссылка больше не действует');
      if (!isLongEnough(body.newPassword) || !hasEveryKind(body.newPassword)) {
        return refused('Пароль не отвечает требованиям');
      }
      dealer.password = body.newPassword;
      resetIds(world).delete(body.uuid);
      return { hasErrors: false, errors: [] };
    },
  ),
];
