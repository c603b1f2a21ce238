import { deleteValue, getText, getValue, setValue } from '@/api/protectedStore';
import { number } from '@/platform/shapes';

export const CODE_LENGTH = 4;
export const ALL_ATTEMPTS = 3;

const CODE = 'pin';
const ATTEMPTS = 'remainedPinAuthAttemts';

export const storedCode = () => getText(CODE);
export const storeCode = (code: string) => setValue(CODE, code);
export const dropCode = () => deleteValue(CODE);

const storeAttempts = (attempts: number) => setValue(ATTEMPTS, String(attempts));
export const restoreAttempts = () => storeAttempts(ALL_ATTEMPTS);

/** How many wrong codes may still be entered; kept as a number or as a text. */
export async function attemptsLeft(): Promise<number> {
  const attempts = (await getValue(ATTEMPTS, number)) ?? ALL_ATTEMPTS;
  return Number.isNaN(attempts) ? ALL_ATTEMPTS : Math.min(attempts, ALL_ATTEMPTS);
}

/**
 * Compares an entered code with the stored one. A wrong one uses up one of the attempts that the
 * caller knows of, and is answered with the number of those that remain.
 */
export async function tryCode(
  code: string,
  knownAttempts: number,
): Promise<'right' | 'none stored' | number> {
  const [stored, storedAttempts] = await Promise.all([storedCode(), attemptsLeft()]);
  const attempts = Math.min(knownAttempts, storedAttempts);
  if (stored === undefined) return 'none stored';
  if (attempts <= 0) return 0;
  if (stored === code) return 'right';
  // Stored before anybody hears of it, so that ending the app gives no attempt back.
  await storeAttempts(attempts - 1);
  return attempts - 1;
}
