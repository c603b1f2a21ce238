import { emailOf, isEmailWrong } from '@/components/fields/email';
import {
  formatToCyrillic,
  formatToNumbers,
  PHONE_DIGITS,
  validateCyrillic,
} from '@/components/text/textFormatters';
import type { SellerRegistrationData } from '../routes';

/** What a new seller types, in the order of the form. */
export const noAnswers = {
  surname: '',
  firstName: '',
  patronymicName: '',
  outletCode: '',
  phoneNumberBonus: '',
  email: '',
};

export type Answers = typeof noAnswers;
export type Question = keyof Answers;

export const questions = Object.keys(noAnswers) as Question[];

/** What each field keeps of a typed text. */
export const formats: Record<Question, (text: string) => string> = {
  surname: formatToCyrillic,
  firstName: formatToCyrillic,
  patronymicName: formatToCyrillic,
  outletCode: formatToNumbers,
  phoneNumberBonus: formatToNumbers,
  email: emailOf,
};

const isNoName = (text: string) => text.trim() === '' || validateCyrillic(text);

export const isUnfinished = (number: string) => number !== '' && number.length !== PHONE_DIGITS;

/** The answers with which nobody can be registered; an outlet that is unknown shows only later. */
export const wrongAnswers = (
  { surname, firstName, patronymicName, outletCode, phoneNumberBonus, email }: Answers,
  isBonusNumberAsked: boolean,
): Record<Question, boolean> => ({
  surname: isNoName(surname),
  firstName: isNoName(firstName),
  patronymicName: validateCyrillic(patronymicName),
  outletCode: outletCode === '',
  phoneNumberBonus: isBonusNumberAsked && isUnfinished(phoneNumberBonus),
  email: isEmailWrong(email),
});

/** The record that the signature is put under. */
export const registrationOf = (
  answers: Answers,
  phoneNumber: string,
  photo?: string,
): SellerRegistrationData => ({
  firstName: answers.firstName.trimEnd(),
  surname: answers.surname.trimEnd(),
  patronymicName: answers.patronymicName.trimEnd(),
  outletCode: answers.outletCode,
  phoneNumber,
  // Half a number may stand in a field that another outlet took away.
  phoneNumberBonus: isUnfinished(answers.phoneNumberBonus) ? '' : answers.phoneNumberBonus,
  email: answers.email || null,
  userPhotoUuid: photo || null,
});
