/*
 * Answers what the portal asks about its users: the pages they may open, the caller's own profile,
 * and the name and photo of any dealer by id. The caller's data comes from the session, while
 * other dealers are looked up in the world.
 */
import { call } from '../core/call';
import { type Dealer, dealerById, fullNameOf } from '../people/dealers';
import { notSignedIn, refusal, signedIn } from './doors';

const allowedPages = (kind: keyof Dealer['pages']) =>
  call(`GET /gw/secured/auth/user/:id/page/allowed/${kind}`, signedIn, {}, ({ path, caller }) => {
    // The id in the path must be the caller's own; it is text, hence the String.
    if (path.id !== String(caller.dealer.userId)) throw refusal(403, 'Недостаточно прав');
    return caller.dealer.pages[kind].map((uniqueName) => ({ uniqueName }));
  });

export const profile = [
  allowedPages('main'),
  allowedPages('visibility'),

  call('GET /gw/secured/profile/profile/', signedIn, {}, ({ caller }) => {
    // Fields are picked by name because the dealer object also holds the password.
    const { userId, firstName, lastName, patronymic, position, phone, email } = caller.dealer;
    return { userId, firstName, lastName, patronymic, position, phone, email };
  }),

  call('GET /gw/secured/auth/user/:id', signedIn, {}, ({ path, world }) => {
    const dealer = dealerById(world, Number(path.id));
    if (!dealer) throw refusal(404, 'Пользователь не найден');
    return { fullName: fullNameOf(dealer), profilePhotoUuid: dealer.profilePhotoUuid ?? null };
  }),

  // This back end knows of no version but the one that calls it.
  call('GET /gw/public/auth/check/version/soft', notSignedIn, {}, () => ({ updateNeed: false })),
];
