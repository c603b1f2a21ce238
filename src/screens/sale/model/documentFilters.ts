import type { Documents } from './documents';
import { isRFDocumentType } from './documentTypes';

const CYRILLIC = 'А-Яа-яЁё';
const LATIN = 'A-Za-z';
const PLACE_SIGNS = `0-9 ()№"'.«»\\-`;
const LONGEST_NAME = 60;
const LONGEST_TEXT = 255;

/** An edit that makes the text too long is refused whole: cut, it would pass for complete. */
function formatText(previous: string, next: string, disallowed: RegExp, longest: number) {
  const kept = next.replace(disallowed, '');
  return kept.length > longest ? previous : kept;
}

function only(characters: string, longest: number) {
  const disallowed = new RegExp(`[^${characters}]`, 'g');
  return (previous: string, next: string) => formatText(previous, next, disallowed, longest);
}

const nameSigns = only(`${CYRILLIC} '’\`\\\\\\-`, LONGEST_NAME);

/** What a field of a document keeps when a new text is typed over the previous one. */
export const documentFieldFormatters = {
  formatName: (previous: string, next: string) => nameSigns(previous, next).replace(/^-/, ''),
  formatToNameRussian: only(`${CYRILLIC} \\-`, LONGEST_NAME),
  formatToNameAlient: only(`${LATIN} \\-`, LONGEST_NAME),
  formatBirthplace: only(CYRILLIC + LATIN + PLACE_SIGNS, LONGEST_TEXT),
  formatRFBirthplace: only(CYRILLIC + PLACE_SIGNS, LONGEST_TEXT),
  formatDocumentIssuedFrom: only(`${CYRILLIC}0-9 "'-./«»№`, LONGEST_TEXT),
  formatToPassport: only('0-9', 11),
  removeLineBreak: (text: string | undefined) => text?.replaceAll('\n', ' '),
};

export type FilteredField =
  'secondName' | 'firstName' | 'middleName' | 'birthplace' | 'documentIssuedFrom';

export function getFormattedValue(
  field: FilteredField,
  documentTypeId: Documents,
  previous: string,
  next: string,
) {
  const { formatName, formatBirthplace, formatRFBirthplace, formatDocumentIssuedFrom } =
    documentFieldFormatters;
  if (field === 'documentIssuedFrom') return formatDocumentIssuedFrom(previous, next);
  // Names are typed in Cyrillic, whatever the document.
  if (field !== 'birthplace') return formatName(previous, next);
  return (isRFDocumentType(documentTypeId) ? formatRFBirthplace : formatBirthplace)(previous, next);
}
