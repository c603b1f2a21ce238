/*
 * Checks the rules for the answers as plain functions, without rendering a form: which answers are
 * wrong, what a field keeps and what the record contains.
 */
import {
  type Answers,
  formats,
  noAnswers,
  questions,
  registrationOf,
  wrongAnswers,
} from './answers';

/**
 * Valid as it stands, with the three remaining answers empty. The space after the surname is
 * accepted here and has to be gone in the record.
 */
const good: Answers = {
  ...noAnswers,
  surname: 'Римская-Корсакова ',
  firstName: 'Анна',
  outletCode: '1042',
};

test.each<{ changed: Partial<Answers>; wrong: string[]; isBonusNumberAsked?: boolean }>([
  { changed: {}, wrong: [] },
  { changed: { surname: '  ', firstName: '' }, wrong: ['surname', 'firstName'] },
  { changed: { firstName: 'А-н-на' }, wrong: ['firstName'] },
  { changed: { patronymicName: 'Оглы-Заде-Али' }, wrong: ['patronymicName'] },
  { changed: { outletCode: '' }, wrong: ['outletCode'] },
  { changed: { phoneNumberBonus: '958000000' }, wrong: ['phoneNumberBonus'] },
  { changed: { phoneNumberBonus: '9580000001' }, wrong: [] },
  // A field that isn't shown can't be put right.
  { changed: { phoneNumberBonus: '958000000' }, wrong: [], isBonusNumberAsked: false },
  { changed: { email: 'anna@salon.r' }, wrong: ['email'] },
  { changed: { email: 'anna@salon.ru' }, wrong: [] },
])('$changed: wrong are $wrong', ({ changed, wrong, isBonusNumberAsked = true }) => {
  const found = wrongAnswers({ ...good, ...changed }, isBonusNumberAsked);
  // Filtering the questions yields them in the order of the form, so each expected list has to
  // follow that order.
  expect(questions.filter((question) => found[question])).toEqual(wrong);
});

test('fields keep what belongs to them', () => {
  // The Latin letters and the digit go, while the space and the hyphen stay.
  expect(formats.surname('Ivan Ёлкин-2')).toBe(' Ёлкин-');
  expect(formats.outletCode('№ 10-42')).toBe('1042');
  expect(formats.email(' anna@salon.ru ')).toBe('anna@salon.ru');
});

test('the record has its members in their order, and nothing half-typed', () => {
  const record = registrationOf({ ...good, phoneNumberBonus: '958' }, '9161234567');
  // Compared as text because toEqual would ignore the order of the members.
  expect(JSON.stringify(record)).toBe(
    '{"firstName":"Анна","surname":"Римская-Корсакова","patronymicName":"","outletCode":"1042",' +
      '"phoneNumber":"9161234567","phoneNumberBonus":"","email":null,"userPhotoUuid":null}',
  );
});
