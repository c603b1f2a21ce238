/** What a field keeps of a text, and how phone numbers, card numbers and amounts are written. */

const CYRILLIC = 'А-Яа-яЁё';
const PASSWORD_MARKS = '!-/:-@[\\]-`{-~';
const NBSP = '\u00a0';

/** A formatter that drops every character outside the given regular-expression class. */
function keep(characters: string) {
  const others = new RegExp(`[^${characters}]`, 'g');
  return (text: string) => text.replace(others, '');
}

export const formatToNumbers = keep('0-9');
export const formatToNumbersCommon = formatToNumbers;
export const leaveOnlyNumbersAndMinus = keep('0-9.,\\-');
export const formatOutletCode = keep('0-9, ');
export const formatToCyrillic = keep(`${CYRILLIC} \\-`);
export const formatFlat = keep(`${CYRILLIC}A-Za-z0-9' `);
export const formatToText = keep(`${CYRILLIC}A-Za-z0-9 \\-/.№!#$%&*()?,:;@"'`);
export const formatPassword = keep(`A-Za-z0-9${PASSWORD_MARKS}`);
export const formatPasswordWithSpace = keep(' -~');

const phoneCharacters = keep('0-9+\\\\');
export const clearPhoneNumber = (text?: string | null) => phoneCharacters(text ?? '');

/** Takes one space away, which is enough for a text that passes here at every key. */
export const formatEmail = (text: string) => text.replace(' ', '');

/** For a field that takes a phone number: so many digits, after a "+7" that stands there. */
export const PHONE_FIELD_MASK = '+7 [000] [000]-[00]-[00]';
export const PHONE_DIGITS = 10;

/** The separators of "+7 999 123-45-67", each by the length of the text before it. */
const PHONE_SEPARATORS = [
  { at: 6, separator: ' ' },
  { at: 10, separator: '-' },
  { at: 13, separator: '-' },
];
const PHONE_LENGTH = 16;

/** Follows the typing of a phone number in a field that starts with "+7 ". */
export function formatPhoneNumber(previous?: string | null, next?: string | null) {
  const before = previous ?? '';
  const typed = (next ?? '').replace(/[^0-9+ -]/g, '');
  if (!next) return '';
  if (typed.length > PHONE_LENGTH) return before;
  // The start "+7 " can't be eaten into.
  if (typed.length === 2 && before.length === 3) return before;
  for (const { at, separator } of PHONE_SEPARATORS) {
    if (typed.length === at && before.length === at - 1) return typed + separator;
    const lacksSeparator = typed.length === at + 1 && before.length === at;
    if (lacksSeparator && typed[at - 1] !== separator) return before + separator + typed[at];
  }
  return typed;
}

const PHONE_MASK = {
  regExp: /(.*)(\d{3})(\d{3})(\d{2})(\d{2})$/,
  format: '$1 ($2) $3-$4-$5',
};

export const phoneFormat = (text?: string | null, mask = PHONE_MASK) =>
  clearPhoneNumber(text).replace(mask.regExp, mask.format);

/** Writes the ten digits of a phone number, with or without the 7 before them. */
export function formatToPhoneNumber(phone: string) {
  const start = phone.startsWith('7') ? 1 : 0;
  const area = phone.slice(start, start + 3);
  const exchange = phone.slice(start + 3, start + 6);
  const line = `${phone.slice(-4, -2)}-${phone.slice(-2)}`;
  return `+7${NBSP}${area}${NBSP}${exchange}-${line}`;
}

const WORD_JOINER = '\u2060';

/** For a number in the midst of a sentence: a browser would end the line behind one of its hyphens. */
export const unbroken = (number: string) => number.replaceAll('-', `-${WORD_JOINER}`);

/** For a number by itself that large type may make longer than its line: it ends that at a blank. */
export const brokenAtBlanks = (number: string) => unbroken(number).replaceAll(NBSP, ' ');

/** What stands where a number should may be a name, or nothing; that stays as it is. */
export const shownNumber = (msisdn: string) =>
  /^7\d{10}$/.test(msisdn) ? formatToPhoneNumber(msisdn) : msisdn;

/** Writes the 20 characters of a SIM card's ICC in the groups that are printed on it. */
export function formatToICC(icc: string) {
  const start = icc.slice(0, 10);
  const end = icc.slice(-10);
  const groups = [
    start.slice(0, 7),
    start.slice(7),
    end.slice(0, 6),
    end.slice(6, 9),
    end.slice(9),
  ];
  return groups.join(NBSP);
}

/** The series and the number in the ten characters of a Russian passport. */
export const getDocumentSeries = (document: string) => document.slice(0, 4);
export const getDocumentNumber = (document: string) => document.slice(-6);

/** Groups whole numbers by thousands; the digits of a fraction stay together. */
export const splitNumberByDigitPlace = (value: number | string) =>
  String(value).replace(/[.,]\d+|\d(?=(\d{3})+(?!\d))/g, (digits) =>
    digits.length > 1 ? digits : `${digits} `,
  );

/** Gives each sentence a line of its own. */
export const setSpace = (text: string) => text.replaceAll('.', '.\n');

const ADDRESS = `[^ @${CYRILLIC}]`;
const EMAIL = new RegExp(`^${ADDRESS}+@${ADDRESS}+\\.${ADDRESS}{2,}$`);

/** True when the text is NOT an e-mail address. */
export const validateEmail = (text: string) => !EMAIL.test(text);

const PASSWORD_KINDS = [new RegExp(`[${PASSWORD_MARKS}]`), /[A-Z]/, /[0-9]/, /[a-z]/];
const PASSWORD_LENGTH = 10;

/** True when the text is good enough for a password. */
export const validatePassword = (text: string) =>
  text.length >= PASSWORD_LENGTH && PASSWORD_KINDS.every((kind) => kind.test(text));
export const validateQIVPassword = validatePassword;

/** True when the text can NOT be a name: it has more hyphens than a double one. */
export const validateCyrillic = (text: string) => /-.*-/s.test(text);

/** True when the text can NOT be a name: a second space or hyphen, or a hyphen at the end. */
export const validateNameFields = (text: string) =>
  validateCyrillic(text) || / .* /s.test(text) || text.endsWith('-');
