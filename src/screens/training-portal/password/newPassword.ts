/** What a letter's link carries, by its place and as it stands there. */
export function requestOfLink(url: string) {
  // For '…/token?request_id=A&token=B' this gives 'token?request_id=A' and 'token=B'. Without
  // '/token', indexOf returns -1 and the whole url is split.
  const [first, second] = url.slice(url.indexOf('/token') + 1).split('&');
  const valueIn = (piece = '') => piece.split('=')[1] ?? '';
  return { request_id: valueIn(first), token: valueIn(second) };
}

const BROKEN_RULES = new Map([
  ['password_length_less_than_10', 'Минимальная длина пароля должна быть 10 символов'],
  [
    'password_does_not_match_format',
    'Обязательно использовать символы верхнего и нижнего регистров, цифр (0 – 9) и спецсимволов',
  ],
  ['password_same_as_one_of_previous', 'Пароль не должен совпадать с предыдущими тремя паролями'],
]);

export function passwordRefusalText(message: string | string[] | undefined) {
  const codes = Array.isArray(message) ? message : [];
  // Unknown codes turn into an empty list, which flatMap drops; if no text remains, the general
  // one is used.
  const texts = codes.flatMap((code) => BROKEN_RULES.get(code) ?? []);
  return texts.join('. ') || 'Пароль не отвечает требованиям';
}

/** The portal judges the password itself. */
export function entryFault(password: string, confirmation: string) {
  // Must come first, since two empty entries are equal and would pass the comparison.
  if (!password || !confirmation) return 'Задай пароль';
  return password === confirmation ? undefined : 'Пароли не совпадают';
}
