/*
 * Checks the rules of the document form without rendering anything: which fields are refused, what
 * goes into the sale's record and comes back, and how events change the form. The cases start from
 * one complete passport and vary it. Scans pass through the real recognisedDocumentOf, so the
 * reader's answer and the reducer are tested together.
 */
import { inTimeZone } from '@/testing/timeZone';
import { Documents } from '../model/documents';
import { recognisedDocumentOf } from '../model/readerResults';
import { checkFields } from './checkFields';
import {
  canRenderDepartmentsHints,
  documentFormReducer,
  type FormEvent,
  formOf,
} from './documentForm';
import { type PersonalDataValues, partsOf, valuesOf } from './documentValues';

/**
 * In Los Angeles, where the checks run, this is 05:00 on the same 15 June. Dates such as
 * '15062026' therefore mean today, and '16062026' tomorrow.
 */
const NOW = new Date('2026-06-15T12:00:00Z');

/**
 * Valid in every field that a passport shows, so a refusal in a case comes from that case's
 * changes alone.
 */
const passport: PersonalDataValues = {
  ...valuesOf({}, Documents.passportFR),
  secondName: 'Иванова',
  firstName: 'Мария',
  gender: 'F',
  birthdate: '01031990',
  birthplace: 'Тверь',
  series: '4510',
  number: '654321',
  documentIssuedFrom: 'ОВД',
  documentIssuedFromCode: '770001',
  documentDate: '15092015',
};

/**
 * Laid over the passport, whose series, number and department code stay underneath. The expiry is
 * tomorrow, the earliest day that passes.
 */
const foreign = {
  typeId: Documents.foreignCitizenPassport,
  citizenship: 'Армения',
  citizenshipSelected: true,
  documentExpireDate: '16062026',
};

/**
 * The tightest card that passes: it starts today and ends tomorrow.
 */
const card = {
  migrationCardNumber: '1',
  migrationCardDateStart: '15062026',
  migrationCardDateEnd: '16062026',
};

// The expected names stand in the order of the form, which the comparison checks too. From
// 01.03.1990 to 29.02.2004 there are exactly 5,113 days, so that issue date passes and the day
// before fails. Someone born on 16.06.2012 is refused twice on 15.06.2026: the birthday is a day
// too late, and the issue comes 5,112 days after it.
test.each<[string, Partial<PersonalDataValues>, string[]]>([
  ['a whole passport', {}, []],
  ['a letter that was read in place of a digit', { number: '65432O' }, ['documentNumber']],
  [
    'names',
    { secondName: 'И', firstName: 'Анна-', middleName: 'а б в' },
    ['secondName', 'firstName', 'middleName'],
  ],
  ['14 today', { birthdate: '15062012', documentDate: '15062026' }, []],
  [
    '14 tomorrow',
    { birthdate: '16062012', documentDate: '15062026' },
    ['birthdate', 'documentDate'],
  ],
  ['born before 1900', { birthdate: '31121899' }, ['birthdate']],
  ['issued 5,113 days after the birth', { documentDate: '29022004' }, []],
  ['issued a day before that', { documentDate: '28022004' }, ['documentDate']],
  ['issued tomorrow', { documentDate: '16062026' }, ['documentDate']],
  ['issued on no real day', { documentDate: '31042015' }, ['documentDate']],
  ['nine digits', { number: '65432' }, ['documentNumber']],
  [
    'hidden fields',
    { typeId: 4, gender: undefined, documentIssuedFromCode: '', migrationCardNumber: '1' },
    [],
  ],
  [
    'only a hidden series',
    { typeId: 2, number: '', citizenship: 'Х', citizenshipSelected: true },
    ['documentNumber'],
  ],
  ['a foreigner', foreign, []],
  ['a typed citizenship', { ...foreign, citizenshipSelected: false }, ['citizenship']],
  ['expiring today', { ...foreign, documentExpireDate: '15062026' }, ['documentExpireDate']],
  ['a whole migration card', { ...foreign, ...card }, []],
  [
    'one without its start',
    { ...foreign, ...card, migrationCardDateStart: '' },
    ['migrationCardDateStart'],
  ],
  [
    'one that starts on no day',
    { ...foreign, ...card, migrationCardDateStart: '3102' },
    ['migrationCardDateStart'],
  ],
  [
    'one that is only begun',
    { ...foreign, migrationCardNumber: '1' },
    ['migrationCardDateStart', 'migrationCardDateEnd'],
  ],
])('the check of %s', (_, changes, refused) => {
  // NOW is passed in, so the cases don't age with the real clock.
  const check = () => checkFields({ ...passport, ...changes }, NOW);
  expect(inTimeZone('America/Los_Angeles', check)).toEqual(refused);
});

test('the record gets what the kind shows, and nothing that was typed for another', () => {
  // Values of a passport, a foreigner and a migration card at once, as after switching kinds. Only
  // typeId decides which of them reach the record.
  const typed = { ...passport, ...foreign, ...card };
  expect(partsOf(typed)).toMatchObject({
    clientIdentityCard: { series: '', number: '4510654321', issuedId: '-', citizenship: 'Армения' },
    clientMigrationCard: { numberMigrationCard: '1', validFrom: '2026-06-15T00:00:00.000Z' },
  });
  // The migration card's dates are still in the values, but its hidden number counts as empty, and
  // that blanks the whole card.
  expect(partsOf({ ...typed, typeId: Documents.passportFR }, 'a@b.ru')).toMatchObject({
    clientInfo: { gender: 1, birthDate: '1990-03-01T00:00:00.000Z', email: 'a@b.ru' },
    clientIdentityCard: {
      series: '4510',
      issuedId: '770-001',
      citizenship: 'Российская Федерация',
    },
    clientMigrationCard: { numberMigrationCard: '', validFrom: '', validUntil: '' },
  });
  // This kind has no series, so the '4510' left from the passport must not be put before the
  // number.
  const temporary = partsOf({ ...typed, typeId: Documents.identityCardRF2P });
  expect(temporary.clientIdentityCard?.number).toBe('654321');
});

test('a new form takes up an unfinished passport as it was, and no other kind’s number', () => {
  // The short code is recorded as '77-' and must come back as '77'.
  const unfinished = { ...passport, series: '45', number: '654', documentIssuedFromCode: '77' };
  expect(valuesOf(partsOf(unfinished), Documents.passportFR)).toEqual(unfinished);
  expect(valuesOf(partsOf({ ...passport, ...foreign }), Documents.passportFR)).toMatchObject({
    secondName: 'Иванова',
    series: '',
    number: '',
  });
});

/**
 * Plays the events in order on a fresh form of the passport.
 */
const after = (...events: FormEvent[]) => events.reduce(documentFormReducer, formOf(passport));

/**
 * Each triple gives fieldType, lcid and value, in that order.
 */
const scanOf = (dType: number, ...found: [number, number, string][]): FormEvent => ({
  type: 'recognised',
  document: recognisedDocumentOf({
    documentType: [{ dType }],
    textResult: { fields: found.map(([fieldType, lcid, value]) => ({ fieldType, lcid, value })) },
  }),
});

test('a scan prefers Russian, keeps the texts that it did not find, and empties the rest', () => {
  const scan = scanOf(
    222,
    [8, 0, 'PETROVA'],
    [8, 1049, 'ПЕТРОВА'],
    [6, 1049, 'ГОР.\nТУЛА'],
    [5, 0, '31.02.1990'],
    [12, 0, 'X'],
    [56, 0, '45 11'],
  );
  // The first name wasn't read and stays, while the unread number is emptied. 31 February is no
  // day, so the birthdate is empty, and 'X' gives no gender. The line break in the birthplace
  // becomes a space.
  expect(after(scan)).toMatchObject({
    secondName: 'ПЕТРОВА',
    firstName: 'Мария',
    birthplace: 'ГОР. ТУЛА',
    birthdate: '',
    gender: undefined,
    series: '4511',
    number: '',
  });
});

test('a second scan gives up the country that was chosen after the first', () => {
  const chosen: FormEvent = { type: 'countryChosen', name: 'Армения' };
  // Both scans give the same kind, so the country is cleared by the scan itself. If it stayed, the
  // back end's answer for the second document would be ignored.
  expect(after(scanOf(15), chosen, scanOf(15)).citizenship).toBe('');
});

test('the foreign seafarer’s document shares no text with another', () => {
  const empty = { typeId: 12, secondName: '', documentIssuedFrom: '', birthplace: '' };
  expect(after(scanOf(15))).toMatchObject(empty);
  expect(after({ type: 'kindChosen', typeId: 12 })).toMatchObject(empty);
  // Between two ordinary kinds the name is kept.
  expect(after({ type: 'kindChosen', typeId: 5 }).secondName).toBe('Иванова');
});

test('departments are offered for a typed code, and for a scanned one without its department', () => {
  const code = scanOf(222, [73, 0, '770-093']);
  const emptied: FormEvent = { type: 'kindChosen', typeId: 12 };
  const typed: FormEvent = { type: 'typed', field: 'documentIssuedFromCode', text: '770093' };
  // The third form gets no hints because the passport's 'ОВД' still fills the department. In the
  // fourth, the change of kind had emptied it before the scan.
  expect(
    [
      after(),
      after(typed),
      after({ type: 'scanStarted' }, code),
      after({ type: 'scanStarted' }, emptied, code),
    ].map(canRenderDepartmentsHints),
  ).toEqual([false, true, false, true]);
});
