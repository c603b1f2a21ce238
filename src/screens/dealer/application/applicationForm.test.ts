/*
 * Checks the form rules without rendering anything. Entries are replayed through changeField, as
 * if typed, then checked or turned into a request, and the names of the marked fields are
 * compared.
 */
import {
  changeField,
  EMPTY_FORM,
  type FieldName,
  requestOf,
  validateFields,
} from './applicationForm';

type Typed = [FieldName, string][];

/**
 * Starts from an empty form unless one is given, so a test can go on typing into a form already
 * checked.
 */
const typed = (entries: Typed, form = EMPTY_FORM) =>
  entries.reduce((last, [name, text]) => changeField(last, name, text), form);

/**
 * The names come in the key order of EMPTY_FORM, which the expected lists must follow.
 */
const marked = (form: typeof EMPTY_FORM) =>
  Object.entries(form).flatMap(([name, { isError }]) => (isError ? [name] : []));

/**
 * Holds stray characters on purpose: the digit after the surname, the space after the address and
 * the x among the ids must all be gone from the request. The outlet code is left empty, so this
 * form passes for a dealer and fails for an agent.
 */
const filled = typed([
  ['surname', 'Петров-Водкин1'],
  ['name', 'Кузьма'],
  ['phoneNumber', '9580000017'],
  ['email', 'petrov@dealer.example '],
  ['dealerId', ' 123, 124  x125,'],
  ['position', 'Директор'],
]);

test.each<[Typed, boolean, string[]]>([
  [[], true, []],
  [[], false, ['outletCode']],
  [[['patronymic', 'а-б-в']], true, ['patronymic']],
  [[['name', 'а-б-в']], true, ['name']],
  [[['phoneNumber', '958000001']], true, ['phoneNumber']],
  [[['email', 'петров@dealer.example']], true, ['email']],
])('with %j, as a dealer: %s, the check marks %j', (entries, isDealer, names) => {
  const { isValidFields, result } = validateFields(typed(entries, filled), isDealer);
  expect(marked(result)).toEqual(names);
  expect(isValidFields).toBe(names.length === 0);
});

test('typing takes a mark away, from phone and address only once they are right', () => {
  const begun: Typed = [
    ['name', 'К'],
    ['phoneNumber', '958'],
    ['email', 'p@d'],
  ];
  expect(marked(typed(begun))).toEqual([]);
  const checked = typed(begun, validateFields(EMPTY_FORM, true).result);
  // The name has lost its mark with one letter, the short phone and address keep theirs, and the
  // optional patronymic never had one.
  expect(marked(checked)).toEqual(['surname', 'phoneNumber', 'email', 'dealerId', 'position']);
  expect(marked(typed([['email', 'p@d.ru']], checked))).not.toContain('email');
});

test('only the ids of the applicant’s kind are sent', () => {
  const form = typed([['outletCode', '7']], filled);
  expect(requestOf(form, true)).toEqual({
    firstName: 'Кузьма',
    lastName: 'Петров-Водкин',
    patronymic: '',
    contactPhone: '9580000017',
    contactEMail: 'petrov@dealer.example',
    position: 'Директор',
    isAgent: false,
    dealerId: ['123', '124', '125'],
    outletCode: [],
  });
  expect(requestOf(form, false)).toMatchObject({ isAgent: true, dealerId: [], outletCode: ['7'] });
});
