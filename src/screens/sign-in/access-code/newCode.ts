import { CODE_LENGTH } from '../shared/access-code/accessCode';

const MOST_REPEATS = 3;

/** A code that is being made up: entered once, then repeated. */
export interface NewCode {
  first: string;
  repeat: string;
  /** The first entry is complete and its last digit has been seen. */
  isRepeated: boolean;
  /** How many repeats were different, one after the other. */
  mismatches: number;
}

export const NO_CODE: NewCode = { first: '', repeat: '', isRepeated: false, mismatches: 0 };

/** What came of a digit, beside the code as it stands now. */
type Outcome = 'confirmed' | 'different' | 'too often different';

export function addDigit(code: NewCode, digit: string): { code: NewCode; outcome?: Outcome } {
  if (!code.isRepeated) {
    const isFull = code.first.length === CODE_LENGTH;
    return { code: isFull ? code : { ...code, first: code.first + digit } };
  }
  if (code.repeat.length === CODE_LENGTH) return { code };
  const repeat = code.repeat + digit;
  if (repeat.length < CODE_LENGTH) return { code: { ...code, repeat } };
  if (repeat === code.first) return { code: { ...code, repeat }, outcome: 'confirmed' };
  const mismatches = code.mismatches + 1;
  return mismatches < MOST_REPEATS
    ? { code: { ...code, repeat: '', mismatches }, outcome: 'different' }
    : { code: NO_CODE, outcome: 'too often different' };
}

/** A complete entry stays: the way back from the repeat is the arrow. */
export function deleteDigit(code: NewCode): NewCode {
  const entry = code.isRepeated ? 'repeat' : 'first';
  return code[entry].length === CODE_LENGTH ? code : { ...code, [entry]: code[entry].slice(0, -1) };
}

/** The pad has shown the last digit of an entry. */
export const completeEntry = (code: NewCode): NewCode => ({
  ...code,
  isRepeated: code.first.length === CODE_LENGTH,
});
