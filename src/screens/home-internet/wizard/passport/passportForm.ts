import { createDate, digitsOfRecordedDate } from '@/screens/sale/model/documentDates';
import { type FilteredField, getFormattedValue } from '@/screens/sale/model/documentFilters';
import { Documents } from '@/screens/sale/model/documents';
import { DEPARTMENT_CODE_LENGTH, isAlientDocumentType } from '@/screens/sale/model/documentTypes';
import type { RecognisedDocument } from '@/screens/sale/model/readerResults';
import type { OrderRecord } from '../../model/order';
import type { PersonalFormChange } from '../../store/rules/document';
import type { MainFormChange } from '../../store/rules/mainForm';

const SERIES_LENGTH = 4;
const SERIES_AND_NUMBER_LENGTH = 10;
const SEXES: Record<string, string> = { M: '1', F: '2' };

/** All as texts: dates as "DDMMYYYY", the gender as "M", "F" or empty. */
export const formOf = ({ Person, Document }: OrderRecord) => ({
  secondName: Person.LastName ?? '',
  firstName: Person.FirstName ?? '',
  middleName: Person.MiddleName ?? '',
  gender: Object.keys(SEXES).find((gender) => SEXES[gender] === Person.Sex) ?? '',
  birthdate: digitsOfRecordedDate(Person.Birthday ?? ''),
  birthplace: Person.BirthPlace ?? '',
  documentNumber: `${Document?.Series ?? ''}${Document?.Number ?? ''}`,
  documentIssuedFromCode: Document?.UnitCode ?? '',
  documentIssuedFrom: Document?.IssueBy ?? '',
  documentDate: digitsOfRecordedDate(Document?.IssueDate ?? ''),
});

export type PassportForm = ReturnType<typeof formOf>;

/** The form on its page, with why the departments of its code are offered. */
export interface FilledPassport extends PassportForm {
  wantsHints?: 'for a typed code' | 'for a scanned code';
}

export const canRenderDepartmentsHints = (form: FilledPassport) =>
  form.documentIssuedFromCode.length === DEPARTMENT_CODE_LENGTH &&
  (form.wantsHints === 'for a typed code' ||
    (form.wantsHints === 'for a scanned code' && !form.documentIssuedFrom));

function preparePassport(digits: string) {
  const whole = digits.length >= SERIES_AND_NUMBER_LENGTH ? digits : '';
  return {
    DocumentTypeId: Documents.passportFR,
    Series: whole.slice(0, SERIES_LENGTH),
    Number: whole.slice(SERIES_LENGTH),
  };
}

/** What is no real day is absent. */
const prepareDate = (digits: string) => createDate(digits).date?.toISOString();

const ofField = <Change>(value: string | undefined, write: (value: string) => Change) =>
  value === undefined ? undefined : write(value);

/** What a change of the form writes into the order's person. */
export const personChangeOf = (change: Partial<PassportForm>): MainFormChange => ({
  ...ofField(change.secondName, (LastName) => ({ LastName, IsCitizen: true })),
  ...ofField(change.firstName, (FirstName) => ({ FirstName })),
  ...ofField(change.middleName, (MiddleName) => ({ MiddleName })),
  ...ofField(change.gender, (gender) => ({ Sex: SEXES[gender] })),
  ...ofField(change.birthdate, (digits) => ({ Birthday: prepareDate(digits) })),
  ...ofField(change.birthplace, (BirthPlace) => ({ BirthPlace })),
});

/** What a change of the form writes into the order's document. */
export const documentChangeOf = (change: Partial<PassportForm>): PersonalFormChange => ({
  ...ofField(change.documentNumber, preparePassport),
  ...ofField(change.documentIssuedFromCode, (UnitCode) => ({ UnitCode })),
  ...ofField(change.documentIssuedFrom, (IssueBy) => ({ IssueBy })),
  ...ofField(change.documentDate, (digits) => ({ IssueDate: prepareDate(digits) })),
});

const TEXTS: FilteredField[] = [
  'secondName',
  'firstName',
  'middleName',
  'birthplace',
  'documentIssuedFrom',
];

/** A text that the reader has not found stays as it was typed; all else is the reader's word. */
export function changeByScan(scanned: RecognisedDocument): Partial<PassportForm> {
  const whereNoneFound = isAlientDocumentType(scanned.typeId) ? '' : undefined;
  const texts = TEXTS.flatMap((field) => {
    const text = scanned[field] ?? whereNoneFound;
    return text === undefined ? [] : [[field, getFormattedValue(field, scanned.typeId, '', text)]];
  });
  const digits = scanned.documentNumber?.replace(/\D/g, '') ?? '';
  return {
    ...Object.fromEntries(texts),
    gender: scanned.gender ?? '',
    birthdate: scanned.birthdate,
    // No more than the field shows.
    documentNumber: digits.slice(0, SERIES_AND_NUMBER_LENGTH),
    documentIssuedFromCode: scanned.documentIssuedFromCode,
    documentDate: scanned.documentDate,
  };
}
