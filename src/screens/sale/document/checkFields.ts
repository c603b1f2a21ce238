import { DAY } from '@/app/config/time';
import { validateNameFields } from '@/components/text/textFormatters';
import { createDate } from '../model/documentDates';
import { isRFPassport } from '../model/documents';
import {
  DEPARTMENT_CODE_LENGTH,
  type FieldName,
  getVisibleFieldsForDocumentType,
} from '../model/documentTypes';
import { documentNumberOf, type PersonalDataValues } from './documentValues';

const LEAST_AGE = 14;
/** Fourteen years, of which three are leap years. */
const LEAST_AGE_IN_DAYS = 5113;
const EARLIEST_BIRTH = Date.UTC(1900, 0, 1);

const isNoName = (name: string) => name.length < 2 || validateNameFields(name);

/** Not a number for a date that is missing or no real day, so that it passes no comparison. */
const timeOf = (digits: string) => createDate(digits).date?.getTime() ?? Number.NaN;

/** The birthday is a day of the calendar, and today is the day on this phone. */
const latestBirth = (now: Date) => {
  const year = now.getFullYear() - LEAST_AGE;
  const lastOfMonth = Date.UTC(year, now.getMonth() + 1, 0);
  return Math.min(Date.UTC(year, now.getMonth(), now.getDate()), lastOfMonth);
};

/** The card may be left out, but not begun only. */
function migrationCardFaults(values: PersonalDataValues, now: Date) {
  const { migrationCardNumber, migrationCardDateStart, migrationCardDateEnd } = values;
  const isBegun = Boolean(migrationCardNumber || migrationCardDateStart || migrationCardDateEnd);
  const today = Math.floor(now.getTime() / DAY) * DAY;
  const [start, end] = [timeOf(migrationCardDateStart), timeOf(migrationCardDateEnd)];
  return {
    migrationCardNumber: isBegun && !migrationCardNumber,
    migrationCardDateStart: isBegun && (!(start <= today) || start >= (end || today)),
    migrationCardDateEnd: isBegun && (!(end > today) || end <= start),
  };
}

/** The fields of the document's kind that can't stay as they are, from the top of the form down. */
export function checkFields(values: PersonalDataValues, now = new Date()): FieldName[] {
  const isPassport = isRFPassport(values.typeId);
  const birth = timeOf(values.birthdate);
  const issue = timeOf(values.documentDate);
  const expiry = timeOf(values.documentExpireDate);
  const isWrong: Record<FieldName, boolean> = {
    secondName: isNoName(values.secondName),
    firstName: isNoName(values.firstName),
    middleName: values.middleName.length >= 2 && validateNameFields(values.middleName),
    sex: !values.gender,
    birthdate: !(birth >= EARLIEST_BIRTH && birth <= latestBirth(now)),
    birthplace: !values.birthplace,
    citizenship: !isPassport && !(values.citizenship && values.citizenshipSelected),
    // Only digits can be typed there, but the reader may take a zero for a letter.
    documentNumber: isPassport
      ? !/^\d{4}$/.test(values.series) || !/^\d{6}$/.test(values.number)
      : !documentNumberOf(values),
    documentIssuedFromCode: values.documentIssuedFromCode.length !== DEPARTMENT_CODE_LENGTH,
    documentIssuedFrom: !values.documentIssuedFrom,
    documentDate: !(issue < now.getTime() && issue - birth >= LEAST_AGE_IN_DAYS * DAY),
    documentExpireDate: !(expiry > now.getTime() && expiry > birth),
    ...migrationCardFaults(values, now),
  };
  return getVisibleFieldsForDocumentType(values.typeId).filter((field) => isWrong[field]);
}
