/**
 * Makes 48 colleagues by pairing 8 surnames with 6 names, and numbers their ids, addresses and
 * phones by position, so that each call gives the same people.
 */
const SURNAMES = ['Агеев', 'Быков', 'Власов', 'Громов', 'Дроздов', 'Ершов', 'Жуков', 'Зимин'];

/**
 * A patronymic in "на" adds "а" to the surname: Агеев becomes Агеева.
 */
const NAMES = [
  ['Антон', 'Петрович'],
  ['Вера', 'Ивановна'],
  ['Глеб', 'Олегович'],
  ['Дарья', 'Юрьевна'],
  ['Илья', 'Романович'],
  ['Лидия', 'Марковна'],
] as const;

/**
 * Needs six digits: after "79580" they make a phone number of 11.
 */
export const FIRST_COLLEAGUE = 700101;

/**
 * Even positions 0, 2, 4 give portraits 0, 2, 1, so each colour gets used.
 */
export const PHOTO_COLORS = ['#68c0e6', '#64d49e', '#c185ff'];

/** Enough people for three pages; every other one has a photo. */
export const colleagues = () =>
  SURNAMES.flatMap((surname) => NAMES.map((names) => ({ surname, names }))).map(
    ({ surname, names: [firstName, patronymic] }, index) => ({
      userId: FIRST_COLLEAGUE + index,
      email: `colleague${index + 1}@dealer.example`,
      firstName,
      lastName: patronymic.endsWith('на') ? `${surname}а` : surname,
      patronymic,
      position: 'Менеджер',
      phone: `79580${FIRST_COLLEAGUE + index}`,
      profilePhotoUuid: index % 2 === 0 ? `portrait-${index % PHOTO_COLORS.length}` : undefined,
    }),
  );
