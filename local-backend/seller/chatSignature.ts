/*
 * Signs a seller's details for the support chat and tells the app where the chat is. Both calls
 * need a signed-in seller, and details are signed only for the caller's own id.
 */
import { call } from '../core/call';
import { elevenDigits } from '../core/phones';
import { optional, record, text, textLike } from '../core/shapes';
import { signatureOf } from '../helpDesk/conversations';
import { done, refused } from './answers';
import { signedIn } from './doors';

/**
 * The pattern for info refuses texts with the word "undefined" or "null", which appear when a
 * missing value is pasted into a string.
 */
const visitor = record({
  id: text,
  display_name: text,
  phone: elevenDigits,
  info: textLike(/^(?!.*\b(undefined|null)\b)/, 'the outlet, as far as it is known'),
  email: optional(text),
});

export const chatSignature = [
  call(
    'POST /auth/secured/user/webim/info',
    signedIn,
    { body: visitor },
    ({ body, caller, world }) => {
      // The id arrives as text while userId is a number, hence the conversion.
      if (body.id !== String(caller.seller.userId)) {
        throw refused({ resultInfo: 'Нельзя писать в поддержку от чужого имени' }, 403);
      }
      // Sorting by name makes the signed order independent of the order in which the app sent the
      // fields.
      const sortedFields = Object.fromEntries(
        Object.entries(body).sort(([one], [other]) => one.localeCompare(other)),
      );
      // The fields go back in the order that was signed, together with their hash.
      return done({ sortedFields, hash: signatureOf(world, sortedFields) });
    },
  ),
  call('GET /auth/secured/user/webim/settings', signedIn, {}, ({ origin }) =>
    done({ accountName: `${origin}/help-desk`, location: 'dolvenik' }),
  ),
];
