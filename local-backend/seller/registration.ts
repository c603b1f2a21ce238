/*
 * Registers new sellers and takes applications from people who want to become one. Registration is
 * a chain of refusals, on the sms confirmation, the person's standing, the outlet and the photo,
 * and `registerSeller` runs only when all are passed.
 */
import { call } from '../core/call';
import { tenDigits } from '../core/phones';
import { filled, nullable, record, text } from '../core/shapes';
import { memory } from '../core/world';
import { registerSeller, sellerByPhone } from '../people/sellers';
import { done, refused } from './answers';
import { pngInBase64 } from './client';
import { app } from './doors';
import { isStoredFile } from './fileStore';
import { outletForSeller } from './outlets';
import { isConfirmed } from './smsCodes';

const questionnaire = record({
  firstName: filled,
  surname: filled,
  patronymicName: text,
  outletCode: filled,
  phoneNumber: tenDigits,
  phoneNumberBonus: nullable(tenDigits),
  email: nullable(filled),
  userPhotoUuid: nullable(filled),
  userSignature: pngInBase64,
});

/** Applications of people who are not sellers yet. */
const proposals = memory(() => [] as { fullName: string; email: string; comment: string }[]);

export const registration = [
  call('POST /auth/public/auth/register', app, { body: questionnaire }, ({ body, world }) => {
    // The signature has to pass the form's shape but is left out of what `registerSeller`
    // receives.
    const { userSignature, ...person } = body;
    // Undefined when no seller has this number, which the test below lets through.
    const standing = sellerByPhone(world, body.phoneNumber)?.standing;
    // Tested before the standing, so an unconfirmed number gets this refusal whether or not it
    // belongs to a seller.
    if (!isConfirmed(world, body.phoneNumber, 'ENTER')) {
      throw refused({ resultInfo: 'Номер не был подтверждён по sms' });
    }
    // Two standings may still register: 'invited' and 'not in an outlet'. A standing added later
    // is refused unless it is named here.
    if (standing && standing !== 'not in an outlet' && standing !== 'invited') {
      throw refused({ resultInfo: 'Продавец с таким номером уже зарегистрирован' });
    }
    // Called for its refusals alone; it throws for an outlet that is unknown, closed or closed to
    // new sellers.
    outletForSeller(body.outletCode);
    if (body.userPhotoUuid && !isStoredFile(world, body.userPhotoUuid)) {
      throw refused({ resultInfo: 'Фото не найдено. Загрузи его снова' });
    }
    registerSeller(world, person);
    return done();
  }),

  call(
    'POST /auth/public/auth/proposals',
    app,
    { body: record({ fullName: filled, email: filled, comment: text }) },
    ({ body, world }) => {
      proposals(world).push(body);
      // The text follows the spread so that it replaces any `resultInfo` from `done`.
      return { ...done(), resultInfo: 'Заявка принята. Ответ придет на указанный email.' };
    },
  ),
];
