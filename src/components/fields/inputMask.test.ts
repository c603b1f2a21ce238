/*
 * Drives the mask functions as a user would, key by key or by pasting, with fields written as
 * strings in which a bar marks the caret. read turns such a string into text and selection, press
 * makes the raw change, and edit hands both to editMaskedText and writes the outcome with a bar
 * again. maskText, which knows no caret, is checked directly.
 */
import { editMaskedText, maskText } from './inputMask';

const PHONE = '+7 [000] [000]-[00]-[00]';
const DATE = '[00].[00].[0000]';
const ORDER = '6000000[00000000]';

/** A field's text with a bar at the caret, or one at each end of what is selected. */
function read(field: string) {
  // One bar leaves end undefined and the text behind the caret in selected. A second bar makes end
  // a string, even an empty one, so "|12|" is a selection of two characters.
  const [start = '', selected = '', end] = field.split('|');
  const hasSelection = end !== undefined;
  return {
    text: start + selected + (end ?? ''),
    selection: {
      start: start.length,
      end: start.length + (hasSelection ? selected.length : 0),
    },
  };
}

type Key = 'Backspace' | 'Delete' | { insert: string };

/** What the platform's own input does to its text; it knows nothing of masks. */
function press({ text, selection: { start, end } }: ReturnType<typeof read>, key: Key) {
  const inserted = typeof key === 'object' ? key.insert : '';
  const isRange = start < end;
  // At the very start Backspace removes nothing; without the lower bound slice would count -1 from
  // the end of the text.
  const from = key === 'Backspace' && !isRange ? Math.max(start - 1, 0) : start;
  const to = key === 'Delete' && !isRange ? end + 1 : end;
  return text.slice(0, from) + inserted + text.slice(to);
}

function edit(mask: string, field: string, key: Key) {
  const before = read(field);
  const { text, caret, digits } = editMaskedText(
    mask,
    before.text,
    before.selection,
    press(before, key),
  );
  return { field: `${text.slice(0, caret)}|${text.slice(caret)}`, digits };
}

const insert = (text: string) => ({ insert: text });

// A leading 8 counts as a digit at first: of 89991234567 the field holds 8999123456 until the
// eleventh key shows the 8 to be dialled for +7. After 812 the extra digit is dropped instead.
// Likewise 60 may begin the prefix of an order, until 601 proves it to be input.
test.each([
  [PHONE, '9991234567', '+7 999 123-45-67|', '9991234567'],
  [PHONE, '79991234567', '+7 999 123-45-67|', '9991234567'],
  [PHONE, '+79991234567', '+7 999 123-45-67|', '9991234567'],
  [PHONE, '89991234567', '+7 999 123-45-67|', '9991234567'],
  [PHONE, '8 (495) 123-45-67', '+7 495 123-45-67|', '4951234567'],
  [PHONE, '81212345678', '+7 812 123-45-67|', '8121234567'],
  [PHONE, '99912345678', '+7 999 123-45-67|', '9991234567'],
  [DATE, '010120005', '01.01.2000|', '01012000'],
  [DATE, '5.3.2001', '05.03.2001|', '05032001'],
  [DATE, '05/12/2001', '05.12.2001|', '05122001'],
  [DATE, '5.3.2.', '05.03.2|', '05032'],
  [ORDER, '12345678', '600000012345678|', '12345678'],
  [ORDER, '600000012345678', '600000012345678|', '12345678'],
  [ORDER, '60123456', '600000060123456|', '60123456'],
])('typing under %s: %s', (mask, keys, field, digits) => {
  let typed = { field: '|', digits: '' };
  for (const key of keys) typed = edit(mask, typed.field, insert(key));
  expect(typed).toEqual({ field, digits });
});

// Backspace on a separator takes the digit before it: 999123 and 4567 around the caret become
// 99912 and 4567, which read "+7 999 124-56-7". When the last digit goes, the prefix goes with it.
test.each([
  ['a digit in the middle', '+7 999 |234-5', insert('1'), '+7 999 1|23-45-'],
  ['a digit like its neighbour', '+7 999 1|1', insert('1'), '+7 999 11|1-'],
  ['a digit before a separator', '+7 999| 123', insert('5'), '+7 999 5|12-3'],
  ['a digit into a full number', '+7 999 |123-45-67', insert('5'), '+7 999 |123-45-67'],
  ['a digit inside the prefix', '+|7 ', insert('9'), '+7 9|'],
  ['a letter', '+7 99|9 1', insert('x'), '+7 99|9 1'],
  ['a letter after the prefix', '+7 |', insert('x'), '+7 |'],
  ['back over a digit', '+7 999 12|3-45-67', 'Backspace', '+7 999 1|34-56-7'],
  ['back over one of two equal digits', '+7 999 11|1', 'Backspace', '+7 999 1|1'],
  ['back over a separator', '+7 999 123-|45-67', 'Backspace', '+7 999 12|4-56-7'],
  ['back over the last separator', '+7 999 |', 'Backspace', '+7 99|'],
  ['forward over a separator', '+7 999 123|-45-67', 'Delete', '+7 999 123-|56-7'],
  ['back over the only digit', '+7 9|', 'Backspace', '|'],
  ['back into the prefix', '+7 |999', 'Backspace', '+7 |999 '],
  ['a selection', '+7 9|99 123|-45-67', 'Backspace', '+7 9|45 67'],
  ['a digit over a selection', '+7 9|99 123|-45-67', insert('5'), '+7 95|4 567-'],
  ['the start of a number into an empty field', '|', insert('+7 999 1'), '+7 999 1|'],
  ['a digit over everything', '|+7 999 123-45-67|', insert('9'), '+7 9|'],
] as const)('%s: %s', (_, before, key, after) => {
  expect(edit(PHONE, before, key).field).toBe(after);
});

describe('a whole phone number put in at once', () => {
  const usualForms = [
    '+7 (999) 123-45-67',
    '+7\u00a0999\u00a0123-45-67',
    '8 999 123 45 67',
    '8(999)1234567',
    '79991234567',
    '9991234567',
    ' 999 123-45-67\n',
  ];
  test.each(usualForms)('"%s" fits every field', (number) => {
    // Neither the old digits nor the caret may matter: ten digits that arrive together replace the
    // whole number.
    for (const field of ['|', '+7 |', '+7 916|', '|+7 916 555-44-37|', '+7 91|6 555-44-37']) {
      expect(edit(PHONE, field, insert(number))).toEqual({
        field: '+7 999 123-45-67|',
        digits: '9991234567',
      });
    }
    expect(maskText(PHONE, number).digits).toBe('9991234567');
  });

  test.each(usualForms)('"%s" may come without a word about the caret', (number) => {
    // It ends in 67 like the new number, so the comparison counts those digits as kept: for
    // 9991234567 the inserted stretch is only 99912345, too short to stand for itself.
    const shown = '+7 916 555-44-67';
    const caretAtEnd = { start: shown.length, end: shown.length };
    expect(editMaskedText(PHONE, shown, caretAtEnd, number).digits).toBe('9991234567');
  });
});

// The mask places digits and doesn't check the date: without the 5, the digits 0032001 read
// 00.32.001.
test.each([
  ['a whole date', '|', insert('5.3.2001'), '05.03.2001|'],
  ['a whole date over another', '|31.12.2000|', insert(' 5.3.2001 '), '05.03.2001|'],
  ['the start of a date', '|', insert('5.3.'), '05.03.|'],
  ['a separator in the middle', '05|.03.2001', insert('.'), '05|.03.2001'],
  ['back over a digit beside a separator', '05|.03.2001', 'Backspace', '0|0.32.001'],
] as const)('under the date mask, %s: %s', (_, before, key, after) => {
  expect(edit(DATE, before, key).field).toBe(after);
});

// Ten digits fit the places, so the first 7 of 7771234567 stays, while "+7" alone is the prefix
// and yields no digits. Text behind the last place, such as " %", is written once the places are
// full.
test.each([
  [PHONE, '+7', '+7 ', ''],
  [PHONE, '7771234567', '+7 777 123-45-67', '7771234567'],
  [PHONE, '777', '+7 777 ', '777'],
  [PHONE, '', '', ''],
  [DATE, '01.01.2000', '01.01.2000', '01012000'],
  ['[0000] [000000]', '4510123456', '4510 123456', '4510123456'],
  ['[00] %', '15', '15 %', '15'],
])('under %s the value "%s" reads "%s"', (mask, value, text, digits) => {
  expect(maskText(mask, value)).toEqual({ text, digits });
});
