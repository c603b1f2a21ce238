/*
 * Converts between the values of the document form and the client's parts of the sale's record.
 * partsOf writes the record and valuesOf starts a form from it, so a change to how one stores a
 * value must be matched in the other. The trip is not complete: citizenship, expiry date and
 * migration card start empty in a new form.
 */
import { digitsOfRecordedDate, recordedDateOf } from '../model/documentDates';
import { type Documents, isRFPassport } from '../model/documents';
import {
  type FieldName,
  getVisibleFieldsForDocumentType,
  hasSeries,
  RFCitizenship,
} from '../model/documentTypes';
import type { SellSimClientData } from '../model/saleRecord';
import type { Gender } from '../shared/document/GenderSelection';

/** What stands in the form of the client's document. Dates are their digits. */
export interface PersonalDataValues {
  typeId: Documents;
  secondName: string;
  firstName: string;
  middleName: string;
  gender?: Gender;
  /**
   * Day, month and year: '01031990' is recorded as 1 March 1990.
   */
  birthdate: string;
  birthplace: string;
  /**
   * Stays empty for a Russian passport; partsOf then writes the fixed Russian citizenship.
   */
  citizenship: string;
  /** It came from the list of countries. */
  citizenshipSelected: boolean;
  /**
   * May hold a leftover from another kind. Read it through documentNumberOf, which ignores it
   * where the kind has no series.
   */
  series: string;
  number: string;
  documentIssuedFrom: string;
  /** Without its dash. */
  documentIssuedFromCode: string;
  documentDate: string;
  documentExpireDate: string;
  migrationCardNumber: string;
  migrationCardDateStart: string;
  migrationCardDateEnd: string;
}

/**
 * With a series, '4510' and '654321' give '4510654321'; without one, '654321' alone.
 */
export const documentNumberOf = ({ typeId, series, number }: PersonalDataValues) =>
  hasSeries(typeId) ? series + number : number;

/** A new form: empty, or with what the record has from an earlier visit of the step. */
export function valuesOf(
  { clientInfo = {}, clientIdentityCard: card = {} }: SellSimClientData,
  typeId: Documents,
): PersonalDataValues {
  // Of any other kind the record holds series and number in one.
  const isSplit = isRFPassport(typeId) && card.typeId === typeId;
  // Matters only when a gender is recorded; with none, the form's gender stays undefined.
  const knownGender = clientInfo.gender === 0 ? 'M' : 'F';
  return {
    typeId,
    secondName: clientInfo.lastName ?? '',
    firstName: clientInfo.firstName ?? '',
    middleName: clientInfo.middleName ?? '',
    gender: clientInfo.gender === undefined ? undefined : knownGender,
    birthdate: digitsOfRecordedDate(clientInfo.birthDate),
    birthplace: clientInfo.birthPlace ?? '',
    citizenship: '',
    citizenshipSelected: false,
    series: (isSplit && card.series) || '',
    number: (isSplit && card.number) || '',
    documentIssuedFrom: card.issuedBy ?? '',
    documentIssuedFromCode: card.issuedId?.replaceAll('-', '') ?? '',
    documentDate: digitsOfRecordedDate(card.issuedDate),
    documentExpireDate: '',
    migrationCardNumber: '',
    migrationCardDateStart: '',
    migrationCardDateEnd: '',
  };
}

const NO_MIGRATION_CARD = { numberMigrationCard: '', validFrom: '', validUntil: '' };

/** The three parts of the sale's record. What was typed for another kind of document stays out. */
export function partsOf(values: PersonalDataValues, email?: string): SellSimClientData {
  const { typeId, gender } = values;
  const fields = getVisibleFieldsForDocumentType(typeId);
  // A field that the kind doesn't show counts as empty, whatever the form still holds.
  const ifShown = (field: FieldName, text: string) => (fields.includes(field) ? text : '');
  const code = ifShown('documentIssuedFromCode', values.documentIssuedFromCode);
  // The dates needn't be tested for visibility: a hidden number is empty, and one empty part is
  // enough to replace the whole card below.
  const migrationCard = {
    numberMigrationCard: ifShown('migrationCardNumber', values.migrationCardNumber),
    validFrom: recordedDateOf(values.migrationCardDateStart),
    validUntil: recordedDateOf(values.migrationCardDateEnd),
  };
  const isPassport = isRFPassport(typeId);
  // An unchosen gender adds no key, since a 0 would read back as 'M'. The code '770001' becomes
  // '770-001' and an empty one '-', from which valuesOf removes the dash again.
  return {
    clientInfo: {
      birthPlace: values.birthplace,
      birthDate: recordedDateOf(values.birthdate),
      ...(gender && { gender: gender === 'F' ? 1 : 0 }),
      firstName: values.firstName,
      lastName: values.secondName,
      middleName: values.middleName,
      ...(email !== undefined && { email }),
    },
    clientIdentityCard: {
      citizenship: isPassport ? RFCitizenship : ifShown('citizenship', values.citizenship),
      issuedId: `${code.slice(0, 3)}-${code.slice(3)}`,
      issuedBy: values.documentIssuedFrom,
      issuedDate: recordedDateOf(values.documentDate),
      series: isPassport ? values.series : '',
      number: isPassport ? values.number : documentNumberOf(values),
      typeId,
    },
    clientMigrationCard: Object.values(migrationCard).every(Boolean)
      ? migrationCard
      : NO_MIGRATION_CARD,
  };
}
