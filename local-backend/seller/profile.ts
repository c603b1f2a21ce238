/*
 * Shows, edits and deletes the signed-in seller's profile, and answers small questions about the
 * app's version and about phone numbers. `profileOf` gives the app its view of the seller, and the
 * edit call compares the returned form with that same view to find forbidden changes.
 */
import { version } from '../../package.json';
import { call } from '../core/call';
import { isKumraNumber, tenDigits, tenDigitsAsNumber } from '../core/phones';
import { nullable, number, record, text, textLike } from '../core/shapes';
import { forgetSeller, type Seller } from '../people/sellers';
import { done, refused } from './answers';
import { app, signedIn } from './doors';
import { isStoredFile } from './fileStore';
import { outletByCode } from './outlets';

/**
 * Numeric collation compares runs of digits as numbers, so 1.9.0 is older than 1.10.0, which plain
 * text order would reverse. Equal versions give 0 and so don't count as older.
 */
const isOlder = (version: string, than: string) =>
  version.localeCompare(than, 'en', { numeric: true }) < 0;

function profileOf(seller: Seller) {
  // The outlet is looked up afresh each time, so address and channel follow a change of outlet. An
  // unknown code leaves both null.
  const outlet = outletByCode(seller.outletCode);
  return {
    userId: seller.userId,
    surname: seller.surname,
    firstName: seller.firstName,
    patronymicName: seller.patronymicName,
    phoneNumber: seller.phoneNumber,
    email: seller.email,
    userPhotoUuid: seller.userPhotoUuid,
    phoneNumberBonus: seller.phoneNumberBonus,
    outletCode: seller.outletCode,
    outletAddress: outlet?.address ?? null,
    salesChanelCode: outlet?.channel.name ?? null,
  };
}

/**
 * Field names must match those of `profileOf`, because the edit call looks each fixed field up
 * there by name.
 */
const editedProfile = record({
  email: nullable(text),
  surname: text,
  firstName: text,
  patronymicName: text,
  phoneNumber: tenDigitsAsNumber,
  userPhotoUuid: nullable(text),
  outletCode: text,
  outletAddress: nullable(text),
  userId: number,
  phoneNumberBonus: nullable(tenDigits),
});

export const profile = [
  call('GET /auth/secured/user', signedIn, {}, ({ caller }) => profileOf(caller.seller)),

  call('PUT /auth/secured/user', signedIn, { body: editedProfile }, ({ body, caller, world }) => {
    const { seller } = caller;
    // Three fields may change; the rest lands in `fixed` and must equal the present profile. A
    // field added to the form is therefore locked until it is named here.
    const { email, userPhotoUuid, phoneNumberBonus, ...fixed } = body;
    const current: Record<string, unknown> = profileOf(seller);
    // The comparison is strict, so a value of another type counts as a change as well.
    if (Object.entries(fixed).some(([name, value]) => current[name] !== value)) {
      throw refused({ resultInfo: 'Эти данные меняет дилер' });
    }
    // Null passes and removes the photo.
    if (userPhotoUuid && !isStoredFile(world, userPhotoUuid)) {
      throw refused({ resultInfo: 'Фото не найдено. Загрузи его снова' });
    }
    // Runs after both checks, so a refused edit leaves the seller as it was.
    Object.assign(seller, { email, userPhotoUuid, phoneNumberBonus });
    return done();
  }),

  call('DELETE /auth/secured/user', signedIn, {}, ({ caller, world }) => {
    // The session lives on until the app signs out, as it does next.
    forgetSeller(world, caller.seller);
    return done();
  }),

  call(
    'PUT /auth/secured/user/pushToken',
    signedIn,
    { body: record({ newPushToken: textLike(/./, 'a push token') }) },
    ({ body, caller }) => {
      // Kept on the session, not the seller, so two sessions of one seller can have different
      // tokens.
      caller.session.pushToken = body.newPushToken;
      return done();
    },
  ),

  call('GET /auth/public/auth/check/version/soft', app, {}, ({ caller }) =>
    done({ updateNeed: isOlder(caller.version, version) }),
  ),

  call('GET /auth/secured/whois/number/kumra/:number', signedIn, {}, ({ path }) => {
    const numberKumra = isKumraNumber(path.number);
    // The spread comes first so that this `resultInfo` wins over one from `done`. The public call
    // below answers with a bare boolean instead.
    return { ...done({ numberKumra }), resultInfo: numberKumra ? null : 'Это не номер Kumra' };
  }),

  call('GET /whois/public/whois/number/kumra/:number', app, {}, ({ path }) =>
    done(isKumraNumber(path.number)),
  ),
];
