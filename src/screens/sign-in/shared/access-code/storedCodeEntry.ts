import { useEffect, useEffectEvent, useState } from 'react';
import { whileWanted } from '@/api/latestOnly';
import { useSingleStep } from '@/api/singleStep';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { store } from '@/app/store/store';
import { useFormState } from '@/components/fields/formState';
import { signInAnew } from '../../access-code/entrance';
import { ALL_ATTEMPTS, attemptsLeft, CODE_LENGTH, storedCode, tryCode } from './accessCode';

interface WaysOn {
  /** The code was right. */
  goOn: () => unknown;
  openPassword: () => void;
  /** What is said when the attempts are used up. */
  lastWords: string;
}

/** The entering of the stored access code. Wherever it is asked for, wrong ones add up. */
export function useStoredCodeEntry({ goOn, openPassword, lastWords }: WaysOn) {
  const entry = useFormState(() => ({ code: '', isWrong: false }));
  /** Not known until the stored code has been looked up: there may be none. */
  const [attempts, setAttempts] = useState<number>();
  const entering = useSingleStep();

  const giveUp = async () => {
    await signInAnew(openPassword);
    store.dispatch(showErrorMessageAction(lastWords));
  };

  const open = useEffectEvent(async (isShown: () => boolean) => {
    const [stored, remaining] = await Promise.all([storedCode(), attemptsLeft()]);
    if (!isShown()) return;
    if (stored === undefined) return signInAnew(openPassword);
    if (remaining <= 0) return giveUp();
    setAttempts(remaining);
  });
  useEffect(() => whileWanted((isWanted) => open(isWanted)), []);

  const check = async (entered: string) => {
    const verdict = await tryCode(entered, attempts ?? ALL_ATTEMPTS);
    if (verdict === 'right') {
      await goOn();
      // Without an answer nothing has come of it, and the next entry begins.
      return entry.set((held) => ({ ...held, code: '' }));
    }
    if (verdict === 'none stored') return signInAnew(openPassword);
    entry.set((held) => ({ ...held, isWrong: true }));
    setAttempts(verdict);
    if (verdict === 0) await giveUp();
  };

  return {
    attempts,
    entering,
    pad: {
      entry,
      /** While a code is being checked no other is taken; after a wrong one the next begins anew. */
      onNumButtonPress: (digit: string) => {
        if (entering.isRunning()) return;
        const { code } = entry.get();
        const entered = code.length < CODE_LENGTH ? code + digit : digit;
        entry.set(() => ({ code: entered, isWrong: false }));
        if (entered.length === CODE_LENGTH) entering.run(() => check(entered));
      },
      onDeleteButtonPress: () => {
        const { code, isWrong } = entry.get();
        if (isWrong || entering.isRunning()) return;
        entry.set((held) => ({ ...held, code: code.slice(0, -1) }));
      },
    },
  };
}
