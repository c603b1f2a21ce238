/** What a screen reader says of a field that is no text input; its error is read with it. */
export const fieldLabel = (name: string, value?: string, isError?: boolean) =>
  [name, value, isError && 'ошибка'].filter(Boolean).join(', ');
