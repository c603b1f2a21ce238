/*
 * Checks the text formatters and validators with tables of inputs and results. Only the phone
 * number test runs in steps, since that formatter compares the text before a key with the text
 * after it.
 */
import * as formatters from './textFormatters';

/**
 * The characters with codes 32 to 126, from the space to the tilde.
 */
const PRINTABLE = Array.from({ length: 95 }, (_, index) => String.fromCharCode(32 + index)).join(
  '',
);
/**
 * Holds neighbours of the kept ranges too: é and ї are letters, yet fall outside both A-z and А-я,
 * and the no-break space is no plain space.
 */
const MIXED = `Ёж №7 + Ab-c_я,'"@ \\ [x] {y} = é\u00a0ї 1.5`;

// Passwords lose just the space and the backslash. The e-mail row keeps its second space, because
// one call takes away only the first.
test.each([
  ['numbers', formatters.formatToNumbers, MIXED, '715'],
  ['phone numbers', formatters.clearPhoneNumber, MIXED, '7+\\15'],
  ['amounts', formatters.leaveOnlyNumbersAndMinus, MIXED, '7-,1.5'],
  ['outlet codes', formatters.formatOutletCode, '12, 34;5', '12, 345'],
  ['names', formatters.formatToCyrillic, 'Анна-Мария O’Нил Ёлкина 2', 'Анна-Мария Нил Ёлкина '],
  ['flats', formatters.formatFlat, "12/3-б 'A'", "123б 'A'"],
  ['texts', formatters.formatToText, MIXED, 'Ёж №7  Ab-cя,\'"@  x y   1.5'],
  ['passwords', formatters.formatPassword, PRINTABLE, PRINTABLE.replace(/[ \\]/g, '')],
  ['any passwords', formatters.formatPasswordWithSpace, `ё${PRINTABLE}\n\u00a0`, PRINTABLE],
  ['e-mail addresses', formatters.formatEmail, 'a b c@d', 'ab c@d'],
])('a field for %s keeps its characters', (_, format, text, kept) => {
  expect(format(text)).toBe(kept);
});

// Each result is the next round's previous text, as in a field. The third 9 gives "+7 999 " with
// its blank at once; the eleventh digit would make 17 characters, so the text before it stays.
test('a phone number takes its separators while it is typed', () => {
  let text = '+7 ';
  for (const digit of '99912345678') text = formatters.formatPhoneNumber(text, text + digit);
  expect(text).toBe('+7 999 123-45-67');
});

// Deleting is told from typing by the previous length: ten characters after eleven get no new
// hyphen, or it could never be deleted.
test.each([
  { previous: '+7 ', next: '+7', result: '+7 ' },
  { previous: '+7 999', next: '+7 9991', result: '+7 999 1' },
  { previous: '+7 999 123-', next: '+7 999 123', result: '+7 999 123' },
  { previous: '+7 999', next: '', result: '' },
])('the typed phone number "$previous" becomes "$next"', ({ previous, next, result }) => {
  expect(formatters.formatPhoneNumber(previous, next)).toBe(result);
});

// What precedes the last ten digits goes in front of the bracket, so without a prefix the result
// starts with a blank. Fewer than ten digits don't match and are only stripped.
test.each([
  ['+7 999 123 45 67', '+7 (999) 123-45-67'],
  ['89991234567', '8 (999) 123-45-67'],
  ['9991234567', ' (999) 123-45-67'],
  ['+7 999 12', '+799912'],
  [undefined, ''],
])('phoneFormat of %s', (text, written) => {
  expect(formatters.phoneFormat(text)).toBe(written);
});

test.each([
  [formatters.formatToPhoneNumber, '9991234567', '+7\u00a0999\u00a0123-45-67'],
  [formatters.formatToPhoneNumber, '79991234567', '+7\u00a0999\u00a0123-45-67'],
  [formatters.formatToICC, '89701234567890123456', '8970123\u00a0456\u00a0789012\u00a0345\u00a06'],
  [formatters.getDocumentSeries, '4510123456', '4510'],
  [formatters.getDocumentNumber, '4510123456', '123456'],
  [formatters.setSpace, 'Раз. Два.', 'Раз.\n Два.\n'],
])('%p of %s', (format, text, written) => {
  expect(format(text)).toBe(written);
});

// A separator and the digits behind it are matched as one piece, which keeps 6789 whole while
// 12345 is split.
test.each([
  [1234567, '1 234 567'],
  ['1234.5', '1 234.5'],
  [-1234, '-1 234'],
  [100, '100'],
  ['12345.6789', '12 345.6789'],
  [12.3456, '12.3456'],
  ['1234,5678 из 5000', '1 234,5678 из 5 000'],
])('the digits of %s stand in threes', (value, written) => {
  expect(formatters.splitNumberByDigitPlace(value)).toBe(written);
});

// The validator answers true for an error, hence false for those that pass.
describe('e-mail addresses', () => {
  test.each(['a@b.ru', 'a.b+c@d..ru', 'a@b.c.de', 'a@b\t.ru'])('%s passes', (text) => {
    expect(formatters.validateEmail(text)).toBe(false);
  });
  test.each(['', 'a@b.r', 'a@.ru', 'a b@c.ru', 'a@b@c.ru', 'а@b.ru', 'a@b.ru ', '@b.ru'])(
    '"%s" is in error',
    (text) => {
      expect(formatters.validateEmail(text)).toBe(true);
    },
  );
});

// The second password has only nine characters. A backslash or a space doesn't count as a mark,
// but other characters, such as Cyrillic ones, do no harm.
test.each([
  ['Abcdefg12!', true],
  ['Abcdef12!', false],
  ['Abcdefg12\\', false],
  ['Abcdefg 12', false],
  ['abcdefg12!', false],
  ['ABCDEFG12!', false],
  ['Abcdefghi!', false],
  ['Пароль Aa1!', true],
])('the password "%s"', (text, isGood) => {
  expect(formatters.validatePassword(text)).toBe(isGood);
});

// True means wrong here. One hyphen or one space is allowed, and an empty name passes.
test.each([
  ['Римский-Корсаков', false],
  ['Оглы Али', false],
  ['', false],
  ['А-Б-В', true],
  ['А Б В', true],
  ['Анна-', true],
])('the name "%s"', (text, isWrong) => {
  expect(formatters.validateNameFields(text)).toBe(isWrong);
});
