import { answer, list, number, type Read, record, text } from '@/platform/shapes';
import { createDate } from './documentDates';
import { documentFieldFormatters } from './documentFilters';
import { findDocIdAfterScan } from './documentTypes';

/** What the app reads of all that the document reader has found. */
export const readerResults = answer({
  documentType: list(record({ dType: number, name: text })),
  textResult: record({ fields: list(record({ fieldType: number, lcid: number, value: text })) }),
});

export type ReaderResults = Read<typeof readerResults>;

const FT_DOCUMENT_NUMBER = 2;
const FT_DATE_OF_EXPIRY = 3;
const FT_DATE_OF_ISSUE = 4;
const FT_DATE_OF_BIRTH = 5;
const FT_PLACE_OF_BIRTH = 6;
const FT_SURNAME = 8;
const FT_GIVEN_NAMES = 9;
const FT_SEX = 12;
const FT_AUTHORITY = 24;
const FT_NATIONALITY_CODE = 26;
const FT_DOCUMENT_SERIES = 56;
const FT_ADDRESS_AREA = 64;
const FT_ADDRESS_BUILDING = 66;
const FT_ADDRESS_HOUSE = 67;
const FT_ADDRESS_FLAT = 68;
const FT_AUTHORITY_CODE = 73;
const FT_ADDRESS_STREET = 76;
const FT_ADDRESS_CITY = 77;
const FT_FATHERS_NAME = 129;
const FT_BOOKLET_NUMBER = 165;

const DEFAULT_LANGUAGE = 0;
const RUSSIAN = 1049;

const getTextFieldValueByType = ({ textResult }: ReaderResults, fieldType: number, lcid: number) =>
  textResult?.fields?.find((field) => field.fieldType === fieldType && field.lcid === lcid)
    ?.value || undefined;

/**
 * An identity document as the reader saw it. Texts are as it gave them, but on one line, and absent
 * where it found none; dates are the form's digits, and empty where it found no real day.
 */
export function recognisedDocumentOf(results: ReaderResults) {
  const plain = (type: number) => getTextFieldValueByType(results, type, DEFAULT_LANGUAGE);
  const russian = (type: number) => getTextFieldValueByType(results, type, RUSSIAN) ?? plain(type);
  const digits = (type: number) => plain(type)?.replace(/\D/g, '') ?? '';
  const date = (type: number) => (createDate(digits(type)).date ? digits(type) : '');
  const { removeLineBreak } = documentFieldFormatters;
  return {
    typeId: findDocIdAfterScan(results),
    secondName: russian(FT_SURNAME),
    firstName: russian(FT_GIVEN_NAMES),
    middleName: russian(FT_FATHERS_NAME),
    // Any other sign would be recorded as a man's, with neither choice marked in the form.
    gender: (['M', 'F'] as const).find((gender) => gender === plain(FT_SEX)),
    birthdate: date(FT_DATE_OF_BIRTH),
    birthplace: removeLineBreak(russian(FT_PLACE_OF_BIRTH)),
    nationalityCode: plain(FT_NATIONALITY_CODE),
    series: plain(FT_DOCUMENT_SERIES),
    number: plain(FT_BOOKLET_NUMBER),
    /** Series and number in one. */
    documentNumber: plain(FT_DOCUMENT_NUMBER),
    documentIssuedFrom: removeLineBreak(russian(FT_AUTHORITY)),
    documentIssuedFromCode: digits(FT_AUTHORITY_CODE),
    documentDate: date(FT_DATE_OF_ISSUE),
    documentExpireDate: date(FT_DATE_OF_EXPIRY),
  };
}

export type RecognisedDocument = ReturnType<typeof recognisedDocumentOf>;

/** The stamp of a client's registration. Its `area` is the region, its `building` the "Корпус". */
export function stampAddressOf(results: ReaderResults) {
  const russian = (type: number) => getTextFieldValueByType(results, type, RUSSIAN);
  return {
    city: russian(FT_ADDRESS_CITY),
    area: russian(FT_ADDRESS_AREA),
    street: russian(FT_ADDRESS_STREET),
    building: russian(FT_ADDRESS_BUILDING),
    house: russian(FT_ADDRESS_HOUSE),
    flat: russian(FT_ADDRESS_FLAT),
  };
}

export type StampAddress = Partial<ReturnType<typeof stampAddressOf>>;
