/*
 * Takes applications for access to the portal from people who are not signed in. The shape of the
 * form is checked first, then the address against the known dealers, then the IDs; an application
 * that passes waits in its world's map and is answered with a message.
 */
import { call } from '../core/call';
import { send } from '../core/messages';
import { digits, flag, list, record, text, textLike } from '../core/shapes';
import { memory } from '../core/world';
import { dealerByEmail } from '../people/dealers';
import { notSignedIn, refusal } from './doors';

const filled = textLike(/./, 'a text that is not empty');
const ids = list(digits);

const form = record({
  firstName: filled,
  lastName: filled,
  patronymic: text,
  contactPhone: textLike(/^\d{10}$/, '10 digits'),
  contactEMail: textLike(/^\S+@\S+$/, 'an e-mail address'),
  position: filled,
  isAgent: flag,
  dealerId: ids,
  outletCode: ids,
});

/** The applications that wait for a moderator, by address. A later one takes an earlier one's place. */
const applications = memory(() => new Map<string, ReturnType<typeof form>>());

export const application = [
  call('POST /gw/public/task/reg-dealer', notSignedIn, { body: form }, ({ body, world }) => {
    const to = body.contactEMail.toLowerCase();
    if (dealerByEmail(world, to)) throw refusal(400, 'Пользователь с таким email уже существует');
    // `own` is the list that this kind of applicant must fill and `other` the one that must stay
    // empty: an agent with an outlet code and a dealer ID is refused.
    const [own, other] = body.isAgent
      ? [body.outletCode, body.dealerId]
      : [body.dealerId, body.outletCode];
    if (own.length === 0 || other.length > 0) {
      throw refusal(422, 'Дилер указывает свои ID, агент — коды торговых точек');
    }
    applications(world).set(to, body);
    // Sent after the `set`, so the number in the queue counts this application too.
    send(world, { to, text: `Заявка принята. Заявок в очереди: ${applications(world).size}` });
  }),
];
