/*
 * Holds the state of the document form and computes each next state from an event, without
 * changing the state it was given. Typed text passes through filters that depend on the kind of
 * document, while a scan or a change of kind replaces several values together. Editing a field
 * takes away its own error only. Replacements from outside raise the edition, so that masked
 * fields take up the new text.
 */
import { PickDataMethod } from '../model/documentDates';
import {
  documentFieldFormatters,
  type FilteredField,
  getFormattedValue,
} from '../model/documentFilters';
import { Documents, isRFPassport } from '../model/documents';
import {
  DEPARTMENT_CODE_LENGTH,
  type FieldName,
  isAlientDocumentType,
} from '../model/documentTypes';
import type { RecognisedDocument } from '../model/readerResults';
import type { DateName } from '../shared/document/DateFields';
import type { Gender } from '../shared/document/GenderSelection';
import type { PersonalDataValues } from './documentValues';

/** The form of the client's document: its values, and how they came about. */
export interface DocumentForm extends PersonalDataValues {
  /** The fields that the last check refused, until they are edited. */
  errorFields: FieldName[];
  /** A date that nobody typed or picked counts as recognised. */
  pickMethods: Partial<Record<DateName, PickDataMethod>>;
  /** A scanner was opened. */
  isScannerUsed: boolean;
  /**
   * The last scan as it was read. Later edits leave it alone, so the values sold can be compared
   * with it.
   */
  recognised?: RecognisedDocument;
  /**
   * Set by typing in the department field, not by choosing from the list. It keeps the hints away
   * when the seller has emptied that field on purpose.
   */
  isIssuedFromTyped: boolean;
  /**
   * No event sets it back, so a full code keeps offering departments after a later scan too.
   */
  isCodeTyped: boolean;
  /** Grows when values are replaced from outside: a field with a mask keeps a text of its own. */
  edition: number;
}

/**
 * Series and number are typed apart, but share the one error field documentNumber.
 */
export type TextName =
  | FilteredField
  | 'citizenship'
  | 'series'
  | 'number'
  | 'documentIssuedFromCode'
  | 'migrationCardNumber';

/**
 * 'countryChosen' is the seller's act and overwrites; 'countryRecognised' is a late answer and
 * only fills a gap.
 */
export type FormEvent =
  | { type: 'typed'; field: TextName; text: string }
  | { type: 'dateEntered'; field: DateName; digits: string; method: PickDataMethod }
  | { type: 'genderChosen'; gender?: Gender }
  | { type: 'countryChosen' | 'countryRecognised'; name: string }
  | { type: 'departmentChosen'; title: string }
  | { type: 'kindListOpened' }
  | { type: 'kindChosen'; typeId: Documents }
  | { type: 'scanStarted' }
  | { type: 'recognised'; document: RecognisedDocument }
  | { type: 'checked'; errorFields: FieldName[] };

export const formOf = (values: PersonalDataValues): DocumentForm => ({
  ...values,
  errorFields: [],
  pickMethods: {},
  isScannerUsed: false,
  isIssuedFromTyped: false,
  isCodeTyped: false,
  edition: 0,
});

/** After a code was typed, and after a scan that found the code but not the department. */
export const canRenderDepartmentsHints = (form: DocumentForm) =>
  form.documentIssuedFromCode.length === DEPARTMENT_CODE_LENGTH &&
  (form.isCodeTyped || (form.isScannerUsed && !form.documentIssuedFrom && !form.isIssuedFromTyped));

/**
 * The formatters get the held series as well as the new text. A foreign passport's series is taken
 * as typed.
 */
function seriesOf({ typeId, series }: DocumentForm, text: string) {
  const { formatToNameAlient, formatToNameRussian, formatToPassport } = documentFieldFormatters;
  switch (typeId) {
    case Documents.foreignCitizenPassport:
      return text;
    case Documents.identityCardOfTheRussianSeaman:
      return formatToNameAlient(series, text);
    case Documents.identityCardOfAnOfficerRF:
    case Documents.militaryIDRF:
      return formatToNameRussian(series, text);
    default:
      return formatToPassport(series, text);
  }
}

/**
 * The other errors stay until their own fields are edited or the next check replaces the list.
 */
const edited = (form: DocumentForm, field: FieldName, change: Partial<DocumentForm>) => ({
  ...form,
  ...change,
  errorFields: form.errorFields.filter((other) => other !== field),
});

function typed(form: DocumentForm, field: TextName, text: string): DocumentForm {
  const filtered = (name: FilteredField) => getFormattedValue(name, form.typeId, form[name], text);
  switch (field) {
    case 'series':
      return edited(form, 'documentNumber', { series: seriesOf(form, text) });
    case 'number':
      return edited(form, 'documentNumber', { number: text });
    case 'citizenship': {
      // A text shorter than the held one is no longer the chosen country: 'Армени' has 6 letters
      // against the 7 of 'Армения'. Once lost, the mark returns only with a country from the list
      // or the back end, and until then checkFields refuses the field for any kind but the Russian
      // passport.
      const citizenshipSelected =
        form.citizenshipSelected && text.length >= form.citizenship.length;
      return edited(form, field, { citizenship: text, citizenshipSelected });
    }
    case 'documentIssuedFromCode':
      return edited(form, field, { documentIssuedFromCode: text, isCodeTyped: true });
    case 'documentIssuedFrom':
      return edited(form, field, { documentIssuedFrom: filtered(field), isIssuedFromTyped: true });
    case 'migrationCardNumber':
      return edited(form, field, { migrationCardNumber: text });
    default:
      return edited(form, field, { [field]: filtered(field) });
  }
}

const NO_NUMBER = { series: '', number: '' };
const NO_CITIZENSHIP = { citizenship: '', citizenshipSelected: false };
/**
 * Citizenship, department code and dates are not among these, so they outlive a change of kind.
 */
const NO_TEXTS = {
  ...NO_NUMBER,
  secondName: '',
  firstName: '',
  middleName: '',
  birthplace: '',
  documentIssuedFrom: '',
};

function ofKind(form: DocumentForm, typeId: Documents): DocumentForm {
  // Naming the kind already held returns the same object, so its number and its edition survive.
  if (typeId === form.typeId) return form;
  // The foreign seafarer's document shares no text with any other.
  const sharesTexts = isAlientDocumentType(typeId) === isAlientDocumentType(form.typeId);
  // Between two ordinary kinds only series and number go; to or from the seafarer's document the
  // names, birthplace and department go too. A Russian passport also drops the citizenship, which
  // its form doesn't ask for.
  return {
    ...form,
    ...(sharesTexts ? NO_NUMBER : NO_TEXTS),
    ...(isRFPassport(typeId) && NO_CITIZENSHIP),
    typeId,
    edition: form.edition + 1,
  };
}

/** A text that the reader didn't find stays as it was typed; all else is the reader's. */
function filled(before: DocumentForm, document: RecognisedDocument): DocumentForm {
  // A series or number that wasn't found becomes empty instead of staying, so a number typed for
  // another document can't pass as this one's.
  const { typeId, series = '', number = '' } = document;
  // The kind changes first, so that the texts kept below are those the new kind may share, and are
  // filtered by its rules.
  const form = ofKind(before, typeId);
  const text = (field: FilteredField) =>
    getFormattedValue(field, typeId, form[field], document[field] ?? form[field]);
  // The three dates that a scan replaces lose their pick methods and count as recognised again.
  // The methods of the migration card's dates stay, as the scan leaves those dates alone.
  const { birthdate, documentDate, documentExpireDate, ...pickMethods } = form.pickMethods;
  return {
    ...form,
    ...NO_CITIZENSHIP,
    secondName: text('secondName'),
    firstName: text('firstName'),
    middleName: text('middleName'),
    gender: document.gender,
    birthdate: document.birthdate,
    birthplace: text('birthplace'),
    // A Russian passport has its series printed as two pairs of digits.
    series: isRFPassport(typeId) ? series.replaceAll(' ', '') : series,
    number,
    documentIssuedFrom: text('documentIssuedFrom'),
    documentIssuedFromCode: document.documentIssuedFromCode,
    documentDate: document.documentDate,
    documentExpireDate: document.documentExpireDate,
    pickMethods,
    recognised: document,
    isIssuedFromTyped: form.isIssuedFromTyped && !before.documentIssuedFrom,
    edition: form.edition + 1,
  };
}

export function documentFormReducer(form: DocumentForm, event: FormEvent): DocumentForm {
  switch (event.type) {
    case 'typed':
      return typed(form, event.field, event.text);
    case 'dateEntered': {
      // The method is stored along with the digits, so pickMethodOf tells how the date now
      // standing there was entered.
      const pickMethods = { ...form.pickMethods, [event.field]: event.method };
      return edited(form, event.field, { [event.field]: event.digits, pickMethods });
    }
    case 'genderChosen':
      return edited(form, 'sex', { gender: event.gender });
    case 'countryChosen':
      return edited(form, 'citizenship', { citizenship: event.name, citizenshipSelected: true });
    case 'countryRecognised':
      // It comes from the back end, and the seller may have been quicker.
      return isRFPassport(form.typeId) || form.citizenship
        ? form
        : documentFormReducer(form, { type: 'countryChosen', name: event.name });
    case 'departmentChosen':
      return edited(form, 'documentIssuedFrom', { documentIssuedFrom: event.title });
    case 'kindListOpened':
      // The number goes as soon as the list opens, so it is gone even when the seller picks the
      // same kind, for which ofKind would change nothing.
      return { ...form, ...NO_NUMBER, errorFields: [], edition: form.edition + 1 };
    case 'kindChosen':
      return ofKind(form, event.typeId);
    case 'scanStarted':
      return { ...form, errorFields: [], isScannerUsed: true };
    case 'recognised':
      return filled(form, event.document);
    case 'checked':
      return { ...form, errorFields: event.errorFields };
  }
}

export const pickMethodOf = (form: DocumentForm, field: DateName) =>
  form.pickMethods[field] ?? PickDataMethod.Regula;
