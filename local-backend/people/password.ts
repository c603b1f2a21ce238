/** The password of everybody who has one at the start. */
export const PASSWORD = 'Dolvenik-1';

export const isLongEnough = (password: string) => password.length >= 10;

/** Capital and small letters, digits and signs. */
export const hasEveryKind = (password: string) =>
  [/[A-Z]/, /[a-z]/, /\d/, /[^A-Za-z\d]/].every((kind) => kind.test(password));
