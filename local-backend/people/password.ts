/** The password of everybody who has one at the start. */
export const PASSWORD = 'Dolvenik-1';

/** Ten characters and more, with capital and small letters, digits and signs. */
export const isGoodPassword = (password: string) =>
  password.length >= 10 &&
  [/[A-Z]/, /[a-z]/, /\d/, /[^A-Za-z\d]/].every((kind) => kind.test(password));
