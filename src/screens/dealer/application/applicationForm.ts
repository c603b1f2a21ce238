/*
 * Keeps the rules of the application form apart from its screens. An edit is formatted and stored
 * by changeField, a submit is judged by validateFields, and requestOf turns the values into what
 * the gateway gets. All three return new objects and leave the given form as it was. RULES serves
 * both typing and checking, so a field's rule is changed in one place.
 */
import {
  formatEmail,
  formatOutletCode,
  formatToCyrillic,
  validateCyrillic,
  validateEmail,
} from '@/components/text/textFormatters';
import type { DealerRegistrationRequest } from '../model/dealerRecords';
import { changedField, EMPTY_FIELD } from '../sign-in/inputField';

const phoneNumberLength = 10;

export type ApplicantKind = 'DealerB2C' | 'AgentB2B';

/**
 * The form and field name types are derived from this object, so a new key here also demands an
 * entry in RULES.
 */
export const EMPTY_FORM = {
  surname: EMPTY_FIELD,
  name: EMPTY_FIELD,
  patronymic: EMPTY_FIELD,
  phoneNumber: EMPTY_FIELD,
  email: EMPTY_FIELD,
  dealerId: EMPTY_FIELD,
  outletCode: EMPTY_FIELD,
  position: EMPTY_FIELD,
};

export type ApplicationForm = typeof EMPTY_FORM;
export type FieldName = keyof ApplicationForm;

interface FieldRule {
  /** What the field keeps of a typed text. */
  format?: (text: string) => string;
  isWrong: (text: string) => boolean;
  /** Its mark stays until the text is right; any other goes with the next key. */
  isRechecked?: boolean;
}

const isEmpty = (text: string) => text === '';
const nameRule = {
  format: formatToCyrillic,
  // The validators answer true for a bad text, which is why they can stand as isWrong unchanged.
  isWrong: (text: string) => isEmpty(text) || validateCyrillic(text),
};
const idsRule = { format: formatOutletCode, isWrong: isEmpty };

const RULES: Record<FieldName, FieldRule> = {
  surname: nameRule,
  name: nameRule,
  patronymic: { format: formatToCyrillic, isWrong: validateCyrillic },
  phoneNumber: { isWrong: (digits) => digits.length < phoneNumberLength, isRechecked: true },
  email: { format: formatEmail, isWrong: validateEmail, isRechecked: true },
  dealerId: idsRule,
  outletCode: idsRule,
  position: { isWrong: isEmpty },
};

/**
 * For a field that is not rechecked the last argument is falsy whatever was typed. A phone already
 * marked stays marked at 958000001 and is freed by the tenth digit.
 */
export function changeField(form: ApplicationForm, name: FieldName, text: string) {
  const { format, isWrong, isRechecked } = RULES[name];
  const field = changedField(form[name], format?.(text) ?? text, isRechecked && isWrong(text));
  return { ...form, [name]: field };
}

const COMMON_FIELDS = [
  'surname',
  'name',
  'patronymic',
  'phoneNumber',
  'email',
  'position',
] as const;

/** The form with its marks. The id field of the other kind doesn't count. */
export function validateFields(form: ApplicationForm, isDealer: boolean) {
  const checked: FieldName[] = [...COMMON_FIELDS, isDealer ? 'dealerId' : 'outletCode'];
  const result = { ...form };
  // Only the checked fields get a fresh mark; the id field of the other kind is copied as it is.
  for (const name of checked) {
    result[name] = { ...form[name], isError: RULES[name].isWrong(form[name].value) };
  }
  return { isValidFields: checked.every((name) => !result[name].isError), result };
}

/**
 * Runs of commas and spaces count as one separator, and the empty pieces at the ends are dropped:
 * " 123, 124," gives 123 and 124, and an empty text gives an empty list.
 */
const idsIn = (text: string) => text.split(/[ ,]+/).filter(Boolean);

export const requestOf = (form: ApplicationForm, isDealer: boolean): DealerRegistrationRequest => ({
  firstName: form.name.value,
  lastName: form.surname.value,
  patronymic: form.patronymic.value,
  contactPhone: form.phoneNumber.value,
  contactEMail: form.email.value,
  position: form.position.value,
  isAgent: !isDealer,
  dealerId: isDealer ? idsIn(form.dealerId.value) : [],
  outletCode: isDealer ? [] : idsIn(form.outletCode.value),
});
