/*
 * Keeps the making up of an access code in a form state and hands that state whole to the pad,
 * which follows it by itself. Every digit goes through addDigit, whose outcome either passes the
 * confirmed code to the caller or shows an error message.
 */
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { useFormPart, useFormState } from '@/components/fields/formState';
import { addDigit, completeEntry, deleteDigit, NO_CODE } from '../../access-code/newCode';

/** The making up of an access code; a repeat that is different is told of. */
export function useNewCodeEntry(onConfirmed: (code: string) => void) {
  const dispatch = useAppDispatch();
  const entry = useFormState(() => NO_CODE);

  const add = (digit: string) => {
    const next = addDigit(entry.get(), digit);
    // The new entry is set before the outcome is acted on, so onConfirmed already finds the state
    // up to date.
    entry.set(() => next.entry);
    if (next.outcome === 'confirmed') onConfirmed(next.entry.code);
    if (next.outcome === 'different') dispatch(showErrorMessageAction('Коды не совпадают'));
    if (next.outcome === 'too often different') {
      dispatch(showErrorMessageAction('Слишком много попыток ввести код'));
    }
  };

  return {
    isRepeated: useFormPart(entry, ({ first }) => first !== undefined),
    startOver: () => entry.set(() => NO_CODE),
    pad: {
      entry,
      onNumButtonPress: add,
      onDeleteButtonPress: () => entry.set(deleteDigit),
      pinInputCompletedAction: () => entry.set(completeEntry),
    },
  };
}
