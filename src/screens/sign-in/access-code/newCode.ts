import { CODE_LENGTH } from '../shared/access-code/accessCode';

const MOST_REPEATS = 3;

/** A code that is being made up: entered once, then repeated. */
export interface NewCode {
  /** The digits on the pad. */
  code: string;
  /** The first entry, once it is complete and its last digit has been seen: now it is repeated. */
  first?: string;
  /** How many repeats were different, one after the other. */
  mismatches: number;
}

export const NO_CODE: NewCode = { code: '', mismatches: 0 };

/** What came of a digit, beside the entry as it stands now. */
type Outcome = 'confirmed' | 'different' | 'too often different';

export function addDigit(entry: NewCode, digit: string): { entry: NewCode; outcome?: Outcome } {
  if (entry.code.length === CODE_LENGTH) return { entry };
  const next = { ...entry, code: entry.code + digit };
  if (next.code.length < CODE_LENGTH || next.first === undefined) return { entry: next };
  if (next.code === next.first) return { entry: next, outcome: 'confirmed' };
  const mismatches = entry.mismatches + 1;
  return mismatches < MOST_REPEATS
    ? { entry: { ...entry, code: '', mismatches }, outcome: 'different' }
    : { entry: NO_CODE, outcome: 'too often different' };
}

/** A complete entry stays: the way back from the repeat is the arrow. */
export const deleteDigit = (entry: NewCode): NewCode =>
  entry.code.length === CODE_LENGTH ? entry : { ...entry, code: entry.code.slice(0, -1) };

/** The pad has shown the last digit of an entry. */
export const completeEntry = (entry: NewCode): NewCode =>
  entry.first === undefined && entry.code.length === CODE_LENGTH
    ? { ...entry, code: '', first: entry.code }
    : entry;
