/**
 * Input masks: plain text with places in square brackets, where every 0 takes one digit. Under
 * "+7 [000] [000]-[00]-[00]" the digits 9991234567 read "+7 999 123-45-67".
 */

/** The caret when both ends are the same. */
export interface Selection {
  start: number;
  end: number;
}

export interface MaskedText {
  text: string;
  /** What the user put into the places, without the characters that the mask writes. */
  digits: string;
}

const PLACE = '\0';

/** The mask with one character for each character of a filled field. */
const layoutOf = (mask: string) =>
  mask.replace(/\[(0+)\]/g, (_, places: string) => PLACE.repeat(places.length));

const onlyDigits = (text: string) => text.replace(/\D/g, '');
const onlyPlaces = (layout: string) => layout.split(PLACE).length - 1;
const prefixOf = (layout: string) => layout.split(PLACE, 1)[0] ?? '';

/** Fills the places in order and goes on to the next free one, so that typing finds it ready. */
function fill(layout: string, digits: string) {
  let used = 0;
  let text = '';
  for (const character of layout) {
    if (character === PLACE && used === digits.length) break;
    text += character === PLACE ? digits[used++] : character;
  }
  return text;
}

/** Where the place of that number lies in the layout. */
function placeAt(layout: string, number: number) {
  let index = layout.indexOf(PLACE);
  for (let passed = 0; passed < number; passed += 1) index = layout.indexOf(PLACE, index + 1);
  return index;
}

/** In a date a separator closes the place before it: "5.3.2001" means "05.03.2001". */
const closePlaces = (layout: string, text: string) =>
  layout.includes('.') ? text.replace(/\b\d(?=[ ,./-])/g, '0$&') : text;

/** Within the country a number is dialled with 8 in place of +7. */
const isDialled = (layout: string, digits: string) =>
  onlyDigits(prefixOf(layout)) === '7' && digits.startsWith('8');

/**
 * The digits for the places in a text written in any usual way: "+7 (999) 123-45-67",
 * "8 999 123 45 67" and "9991234567" are the same number.
 */
function digitsFor(layout: string, text: string) {
  const prefix = prefixOf(layout).replace(/\s/g, '');
  const compact = text.replace(/\s/g, '');
  if (/\D/.test(prefix) && compact.startsWith(prefix)) {
    return onlyDigits(compact.slice(prefix.length));
  }
  const digits = onlyDigits(closePlaces(layout, text));
  if (digits.length <= onlyPlaces(layout)) return digits;
  const code = onlyDigits(prefix);
  const hasCode = digits.startsWith(code) || isDialled(layout, digits);
  return hasCode ? digits.slice(code.length) : digits;
}

/** A text that comes from outside the field, as the mask shows it. */
export function maskText(mask: string, text: string): MaskedText {
  if (!text) return { text: '', digits: '' };
  const layout = layoutOf(mask);
  const digits = digitsFor(layout, text).slice(0, onlyPlaces(layout));
  return { text: fill(layout, digits), digits };
}

function commonStart(one: string, other: string) {
  let length = 0;
  while (length < one.length && one[length] === other[length]) length += 1;
  return length;
}

function commonEnd(one: string, other: string) {
  let length = 0;
  while (length < one.length && one.at(-1 - length) === other.at(-1 - length)) length += 1;
  return length;
}

/** Which stretch of the shown text the user replaced, and with what. */
function findChange(shown: string, selection: Selection, typed: string) {
  let keptEnd = commonEnd(shown.slice(selection.end), typed);
  let keptStart = commonStart(
    shown.slice(0, selection.start),
    typed.slice(0, typed.length - keptEnd),
  );
  const between = (text: string) => text.slice(keptStart, text.length - keptEnd);
  // A phone may tell of the caret late; then the change lies further off.
  if (selection.start === selection.end) {
    keptEnd += commonEnd(between(shown), between(typed));
    keptStart += commonStart(between(shown), between(typed));
  }
  return { start: keptStart, end: shown.length - keptEnd, inserted: between(typed) };
}

/**
 * What a masked field shows after the user changed its text in the platform's input.
 *
 * @param shown what the field showed before
 * @param selection what was selected in it before
 * @param typed what the platform's input holds now
 */
export function editMaskedText(
  mask: string,
  shown: string,
  selection: Selection,
  typed: string,
): MaskedText & { caret: number } {
  const layout = layoutOf(mask);
  const places = onlyPlaces(layout);
  const prefix = prefixOf(layout);
  const { start, end, inserted } = findChange(shown, selection, typed);

  const result = (digits: string, digitsBeforeCaret: number) => {
    const text = digits && fill(layout, digits);
    const isAtEnd = digitsBeforeCaret >= digits.length;
    return { text, digits, caret: isAtEnd ? text.length : placeAt(layout, digitsBeforeCaret) };
  };

  if (inserted.length > 1) {
    // A complete number that is pasted or filled in stands for itself, wherever the caret was.
    const pasted = digitsFor(layout, inserted).slice(0, places);
    if (pasted.length === places) return result(pasted, places);
    const whole = start < prefix.length ? digitsFor(layout, typed) : '';
    if (whole.length === places) return result(whole, places);
  }

  const digitsBetween = (from: number, to: number) =>
    [...shown.slice(from, to)].filter((_, index) => layout[from + index] === PLACE).join('');
  let before = digitsBetween(0, start);
  let after = digitsBetween(end, shown.length);
  let added = onlyDigits(closePlaces(layout, inserted));

  const isDeletion = inserted === '' && start < end;
  if (isDeletion && selection.start === selection.end && !digitsBetween(start, end)) {
    // Only a character of the mask went, which comes back at once: the digit next to it is meant.
    if (start === selection.start && after) after = after.slice(1);
    else before = before.slice(0, -1);
  }

  if (start === end && !added) {
    const closed = onlyDigits(closePlaces(layout, shown.slice(0, start) + inserted));
    if (!after && layout.includes('.', start)) return result(closed, closed.length);
    return { text: shown, digits: before + after, caret: start };
  }

  const lacksPrefix = shown.length < prefix.length || (start < end && start < prefix.length);
  if (lacksPrefix && !before && !after) {
    // Some type the beginning by hand; it counts as digits only when it turns out to be none.
    const typedDigits = onlyDigits(typed);
    const beginning = typedDigits && beginningOf(prefix, typedDigits);
    if (beginning) return { text: beginning, digits: '', caret: beginning.length };
    added = digitsFor(layout, typed);
  }
  // That a number was begun with the 8 shows only in its last digit. Codes begin with 3, 4, 8 or 9,
  // so one digit too many after the code 812 is a slip.
  const isOneTooMany = !after && before.length + added.length > places;
  if (isOneTooMany && isDialled(layout, before) && /^8[3489]/.test(before)) {
    before = before.slice(1);
  }
  added = added.slice(0, places - before.length - after.length);
  return result(before + added + after, before.length + added.length);
}

/** The prefix up to the last of the digits, when these are its first ones. */
function beginningOf(prefix: string, digits: string) {
  const code = onlyDigits(prefix);
  if (digits === code) return prefix;
  if (!code.startsWith(digits)) return '';
  return new RegExp(`^(\\D*\\d){${digits.length}}`).exec(prefix)?.[0] ?? '';
}
