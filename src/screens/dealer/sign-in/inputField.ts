/** One field of a form. Only the form's check marks it; typing can only take the mark away. */
export interface InputFieldState {
  value: string;
  isError: boolean;
}

export const EMPTY_FIELD: InputFieldState = { value: '', isError: false };

/** A marked field is checked again with its new text. */
export const changedField = (
  { isError }: InputFieldState,
  value: string,
  isStillWrong = false,
): InputFieldState => ({ value, isError: isError && isStillWrong });
