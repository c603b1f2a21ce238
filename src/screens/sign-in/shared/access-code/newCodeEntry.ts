import { useState } from 'react';
import { showErrorMessageAction } from '@/app/store/appSlice';
import { useAppDispatch } from '@/app/store/store';
import { addDigit, completeEntry, deleteDigit, NO_CODE } from '../../access-code/newCode';

/** The making up of an access code; a repeat that is different is told of. */
export function useNewCodeEntry(onConfirmed: (code: string) => void) {
  const dispatch = useAppDispatch();
  const [code, setCode] = useState(NO_CODE);

  const add = (digit: string) => {
    const next = addDigit(code, digit);
    setCode(next.code);
    if (next.outcome === 'confirmed') onConfirmed(next.code.first);
    if (next.outcome === 'different') dispatch(showErrorMessageAction('Коды не совпадают'));
    if (next.outcome === 'too often different') {
      dispatch(showErrorMessageAction('Слишком много попыток ввести код'));
    }
  };

  return {
    isRepeated: code.isRepeated,
    startOver: () => setCode(NO_CODE),
    pad: {
      code: code.isRepeated ? code.repeat : code.first,
      onNumButtonPress: add,
      onDeleteButtonPress: () => setCode(deleteDigit(code)),
      pinInputCompletedAction: () => setCode(completeEntry(code)),
    },
  };
}
