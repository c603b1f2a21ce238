import { formatEmail, validateEmail } from '../text/textFormatters';

/** What the field for an e-mail address keeps of a typed text. */
export const emailOf = (text: string) => formatEmail(text).trim();

/** An address may be missing, but not be malformed. */
export const isEmailWrong = (email: string) => email !== '' && validateEmail(email);
